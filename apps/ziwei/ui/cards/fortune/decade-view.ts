/*
 * Renders a decade's section: pager, base line and topic cards, with further topics folded into a
 * details element whose summary counts and names them. Each card goes through matter, which gets
 * tone, mark and text first and the timing, shape and grounds as the rest.
 */
import { html, nothing } from 'lit-html';
import type { DecadeSection } from './decade.ts';
import { baseLineView, matter, section } from './section.ts';
import type { TopicCard } from './topic.ts';

/**
 * Optional parts are tested for truth, so an empty string leaves no empty paragraph behind.
 */
const topic = ({ name, from, tone, say, other, when, why, shape }: TopicCard) =>
  matter({
    key: name,
    tone: `tone-${tone}`,
    mark: from,
    say: html`${say}${other ? html`<p class="tip">${other}</p>` : nothing}`,
    rest: html`
      ${when ? html`<p>${when}</p>` : nothing}
      ${shape ? html`<p><b>这一块的样子</b> ${shape}</p>` : nothing}
      ${why ? html`<p class="tip">依据：${why}</p>` : nothing}`,
  });

export const decadeView = (decade: DecadeSection, pager: unknown) =>
  section(
    decade,
    html`
      ${pager} ${baseLineView(decade.base)}
      ${decade.topics.map(topic)}
      ${
        decade.more.length > 0
          ? html`
            <details class="fz-others">
              <summary>还有 ${decade.more.length} 块：${decade.more.map(({ name }) => name).join('、')}</summary>
              ${decade.more.map(topic)}
            </details>`
          : nothing
      }
      ${decade.empty ? html`<p>${decade.empty}</p>` : nothing}`,
  );
