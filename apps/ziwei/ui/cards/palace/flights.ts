/*
 * Turns one row of the flight chart into the sections on a palace's own transformations. The
 * landings are sorted by kind: those that stay home, those that fall opposite, and the 忌 that may
 * travel on. Chains that meet at this palace are looked up by its branch. Sections with nothing to
 * tell are returned all the same, and the card drops them.
 */
import { ZHI } from '../../../core/ganzhi.ts';
import { chaseJi, chaseLu, zhuanji, zifeiText } from '../../../flights/feixing/chains.ts';
import type { FlyChart, FlyLanding, FlyRow } from '../../../flights/feixing/index.ts';
import type { Section } from './section.ts';

/** Where the stem of a palace sends its four transformations, and what follows from that. */

function target({ kind, to, toName }: FlyLanding): string {
  // The kind is asked before the place, so a landing at home or opposite never shows its branch.
  // Only the other kinds reach the last line, where a null place becomes a dash.
  if (kind === 'self') return '本宫 · 自化';
  if (kind === 'opposite') return `${toName} · 视同自化`;
  return to === null ? '—' : `${toName}（${ZHI[to]}）`;
}

const SELF_NOTE =
  '以下象义属飞星四化体系，与本教材口径不同：本教材自化忌是「提桶跑路、想放手」，自化权是「更有主见、更强势」，二者都不以「消散、少原则」解。';
const SELF_JI =
  '本宫自化忌，忌出而消散，飞星体系中止，不再转忌——此宫之于忌，来则化无。（此条属飞星体系口径，非本教材：本教材说自化忌气往外射、会冲对宫，且生年忌不因自化忌而消失。）';

const opposed = (toName: string): string =>
  `化出之星恰落对宫（${toName}）。飞星视同自化与自化同义，惟另含「不断缘起、随时更替」之意。另有一说从对宫方向称「向心自化」，所指为同一组箭头。`;

/** The 忌 goes on from the palace in which it landed. */
function turn(fx: FlyChart, ji: FlyLanding): string {
  // A 忌 that stays at home is spent there, so no second step is looked up.
  if (ji.kind === 'self') return SELF_JI;
  const next = ji.to === null ? null : zhuanji(fx, ji.to);
  const first = `本宫化忌为${ji.star}，入${ji.toName}。`;
  if (!next) return first;
  // A stop names the palace where the chain ends and why; otherwise the star and the palace of the
  // second step are told.
  return next.stop
    ? `${first}${next.from}宫${next.reason}，转忌至此而止。`
    : `${first}再以${next.from}宫干转忌：${next.star} → ${next.toName}，为追忌的第二环。`;
}

export function flightSections(fx: FlyChart, { branch, name, ganzhi, items, jie }: FlyRow): Section[] {
  const self = items.filter(({ kind }) => kind === 'self');
  const facing = items.filter((landing) => landing.kind === 'opposite');
  // A 忌 without a landing place is passed over, which leaves its section without rows.
  const ji = items.find(({ type, to }) => type === '忌' && to !== null);
  const met = [
    ...chaseLu(fx, branch).map((other) => `交禄 ${other.name} · 同星${other.star}`),
    ...chaseJi(fx, branch).map(
      (other) => `交忌 ${other.name} · ${other.direct ? '同入' : '冲'}${other.toName}`,
    ),
  ];
  // The note on self-transformation doesn't count as content, so it goes when that section has no
  // rows.
  return [
    {
      title: `宫 干 四 化 · ${ganzhi}`,
      rows: items.map((landing) => ({ hua: landing.type, text: `${landing.star} → ${target(landing)}` })),
    },
    {
      title: '离 心 自 化',
      notes: [SELF_NOTE],
      rows: self.map(({ type, star }) => ({ text: `${star}自化${type}`, note: zifeiText(name, type) })),
    },
    {
      title: '视 同 自 化',
      rows: facing.map(({ type, star, toName }) => ({ text: `${star}化${type}`, note: opposed(toName) })),
    },
    { title: '忌 之 转 折', rows: ji ? [{ text: turn(fx, ji) }] : [] },
    {
      title: '禄 遭 忌 劫',
      rows: jie.map(({ star, from }) => ({
        tag: '同星曜',
        text: `${from}以${star}飞忌来入，与本宫${star}自化禄同星相战，禄被劫走，得而复失，易生怨结。`,
      })),
    },
    { title: '交 禄 · 交 忌', chips: met.map((text) => ({ text })) },
  ];
}
