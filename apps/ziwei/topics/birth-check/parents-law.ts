/** How the six layers of transformations fall on the two parents' palaces. */

import { fullName, opposite, palaceAt, palaceOf } from '../../core/palaces.ts';
import type { Chart } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { type TradeEntry, tradeEntry } from '../kin/trade.ts';
import { lawOf } from '../law/law.ts';
import { LAYER_KEYS } from '../law/layers.ts';
import type { LawLayer, LawRecord } from '../law/record.ts';
import { LAYER_LABEL, LAYER_TAG } from '../law/texts.ts';

export interface BirthLawRow {
  tag: string;
  label: string;
  fa: string;
  mo: string;
  /**
   * Transformations in both palaces together for this layer: two for the father and one for the
   * mother make 3.
   */
  any: number;
}

export interface BirthLawTable extends Pick<LawRecord, 'tone' | 'score'> {
  rows: BirthLawRow[];
  focus: { k: string; t: string }[];
  head: string;
  faTrade: TradeEntry | null;
  moTrade: TradeEntry | null;
}

/**
 * Also a marker: told writes it for an empty cell, and birthLaw later compares cells with it to
 * see which layers hold something.
 */
const NONE = '—';

/**
 * The father's entry must stay first, because birthLaw unpacks the filtered items by position as
 * [fa, mo].
 */
const PARENTS = [
  {
    pal: '父母',
    inside: '化忌坐父母宫：父亲这一边一生心事重，健康也要留意',
    struck: '，冲父母宫：父亲这一边一生多压，家里的事常压到他身上',
  },
  {
    pal: '兄弟',
    inside: '化忌坐兄弟宫（母宫）：母亲这一边操劳多',
    struck: '，冲兄弟宫（母宫）：母亲这一边多操劳，也容易为家里的事张罗',
  },
] as const;

/**
 * Gives one line at most, and none when the layer has no 忌 or it touches neither palace. A 忌
 * inside the palace is told with its star, one in the opposite palace as striking it, under the
 * name of the palace it sits in. PARENTS is walked in order and the first hit ends the search.
 */
function birthJi(chart: Chart, { items, ji }: LawLayer): BirthLawTable['focus'] {
  if (ji === null) return [];
  const star = items.find(({ type }) => type === '忌')?.star;
  for (const { pal, inside, struck } of PARENTS) {
    const { branch } = palaceOf(chart, pal);
    if (ji === branch) return [{ k: '天盘', t: `生年${star}${inside}` }];
    if (opposite(ji) === branch) {
      return [{ k: '天盘', t: `生年忌在${fullName(palaceAt(chart, ji).name)}${struck}` }];
    }
  }
  return [];
}

export function birthLaw(
  chart: Chart,
  result?: Pick<FormulaResult, 'anchor' | 'liunianYear'> | null,
  law?: LawRecord | null,
): BirthLawTable | null {
  // Without a formula result only the natal layer is anchored; the decade and the year stay null.
  // A law record passed in takes precedence, and then neither this nor result is used.
  const noTime = { anchor: { 本: chart.mingBranch, 大: null, 流: null } };
  const record = law ?? lawOf(chart, result ?? noTime);
  if (!record) return null;

  const rows = LAYER_KEYS.flatMap((key): BirthLawRow[] => {
    // A layer that the record lacks yields no row at all, which differs from a row of dashes: that
    // layer exists but puts nothing in either palace.
    const layer = record[key];
    if (!layer) return [];
    const [fa, mo] = PARENTS.map(({ pal }) => layer.items.filter((item) => item.pal === pal));
    const told = (items: LawLayer['items'] = []) =>
      items.map(({ star, type }) => star + type).join('、') || NONE;
    const label = key === 'tian' ? '生年' : LAYER_LABEL[key];
    const any = (fa?.length ?? 0) + (mo?.length ?? 0);
    return [{ tag: LAYER_TAG[key], label, fa: told(fa), mo: told(mo), any }];
  });
  // The birth 忌 comes first, then the crossings whose text names one of the two palaces. The
  // choice goes by wording, so rephrasing those texts elsewhere can change what is listed here.
  const focus = [
    ...birthJi(chart, record.tian),
    ...record.cross.filter(({ t }) => /父母|兄弟/.test(t)).map(({ k, t }) => ({ k, t })),
  ];
  // From here on both counts are per layer, since each row stands for one layer.
  const [fN, mN] = [rows.filter(({ fa }) => fa !== NONE).length, rows.filter(({ mo }) => mo !== NONE).length];
  const also = focus.length > 0 ? `，另有 ${focus.length} 处冲／压或越层牵动，列在下面` : '';
  const closing =
    fN + mN > 0
      ? '哪一层落得最多，那一层对时辰的影响最直接。'
      : '这两宫都没有四化坐进来，冲或压的另计，没有的只能按星性与宫位核。';
  return {
    rows,
    focus,
    head: `六层对下来：父母宫见 ${fN} 笔四化、兄弟宫（母宫）见 ${mN} 笔（本宫自化另计）${also}；${closing}`,
    faTrade: tradeEntry(chart, '父母'),
    moTrade: tradeEntry(chart, '兄弟'),
    tone: record.tone,
    score: record.score,
  };
}
