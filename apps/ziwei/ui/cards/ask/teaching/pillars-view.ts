import { html, nothing } from 'lit-html';
import type { AskBazi } from '../pillars.ts';

const ASKED: Readonly<Record<string, 'father' | 'mother'>> = { 父亲: 'father', 母亲: 'mother' };

/** What the four pillars say of the parents, or of the one parent that the question names, and of the matter. */
export function askBaziBlock({ parents, dx, ln, decade, year, age }: AskBazi, kinWho: string) {
  const only = ASKED[kinWho];
  const family = parents
    ? [
        only !== 'mother' && `父亲：${parents.father}`,
        only !== 'father' && `母亲：${parents.mother}`,
        !only && `相处：${parents.bond}`,
      ].filter(Boolean)
    : [];
  const matter = [
    dx && `这十年${decade && `（${decade}）`}：${dx.title}`,
    ln && `这一年（${year} ${age} 岁）：${ln.title}`,
  ].filter(Boolean);
  if (family.length + matter.length === 0) return nothing;
  return html`
    <div class="ask-pillars">
      ${family.length > 0 ? html`<p><b>八字看父母</b>\u3000${family.join('；')}</p>` : nothing}
      ${matter.length > 0 ? html`<p><b>八字看成色</b>\u3000${matter.join('；')}</p>` : nothing}
    </div>`;
}
