/** Five tabs below the cards: the long reading, the timing, and what both rest on. */
import { html, type TemplateResult } from 'lit-html';
import type { LrChart } from '../../types.ts';
import { showTab } from '../shared/actions.ts';
import { pick } from '../shared/pick.ts';
import type { PageState, Tab } from '../shared/state.ts';
import { comboPane } from './combo-pane.ts';
import { readPane } from './read-pane.ts';
import { refPane } from './ref-pane.ts';
import { rulePane } from './rule-pane.ts';
import { timingPane } from './timing-pane.ts';

/**
 * `key` is the value held in `state.tab`, while `id` only names the wrapper drawn around the pane.
 */
interface TabInfo {
  key: Tab;
  id: string;
  name: string;
  pane: (chart: LrChart, state: PageState) => TemplateResult;
}

/**
 * Buttons and panes are both mapped from this list, so its order is the order on the page and a
 * new tab needs just one entry here.
 */
const TABS: readonly TabInfo[] = [
  { key: 'read', id: 'paneRead', name: '本课解读', pane: readPane },
  { key: 'yingqi', id: 'paneYingqi', name: '应期转宫', pane: timingPane },
  { key: 'combo', id: 'paneCombo', name: '六神 × 地支', pane: comboPane },
  { key: 'ref', id: 'paneRef', name: '资料速查', pane: refPane },
  { key: 'rule', id: 'paneRule', name: '排盘规则', pane: rulePane },
];

/**
 * The hidden panes are built at each draw too; switching tabs only moves the `hidden` attribute.
 * With `state.tab` at `combo`, only `paneCombo` goes without it, and the others keep their
 * elements in the page.
 */
export const tabBox = (chart: LrChart, state: PageState) => html`
  <section class="card backstage">
    <div id="tabs" class="picks modes">
      ${TABS.map(({ key, name }) => pick(name, key === state.tab, () => showTab(key)))}
    </div>
    ${TABS.map(({ key, id, pane }) => html`<div id=${id} ?hidden=${key !== state.tab}>${pane(chart, state)}</div>`)}
  </section>
`;
