/** Questions that are read from another person's palace: a partnership, a partner's treatment, the parents. */

import { fullName, palaceOf } from '../../core/palaces.ts';
import { landings } from '../../core/sihua.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart, PalaceName } from '../../core/types.ts';
import { type Question, type QuestionView, ZWPX } from '../../flights/palhua/index.ts';
import { LABEL_SAY, PARTNERSHIP } from './pivot-texts.ts';

type Asked = readonly Question['q'][];

const viewsOf = (chart: Chart, asked: Asked): QuestionView[] =>
  ZWPX.questionViews(chart).filter(({ q }) => asked.includes(q));

/** What comes from closest to you speaks for each question; empty when nothing moves them. */
export function partnership(chart: Chart): string {
  const told = (['合伙能不能赚到钱', '合伙的事业做得怎样'] as const).flatMap((question) => {
    const first = viewsOf(chart, [question])[0]?.hua[0];
    return first ? [PARTNERSHIP[question][first.type]] : [];
  });
  return told.length > 0 ? `真要拉人合伙，${told.join('；')}。` : '';
}

/** How the questions' palaces are found, and what flies into them. */
export const pivotPaths = (chart: Chart, asked: Asked, limit = 2): string[] =>
  viewsOf(chart, asked)
    .flatMap(({ base, role, pal, label, hua }) => {
      const words = entryOf(LABEL_SAY, label) ?? `${base}的${role}位`;
      const opening = `以${base}立太极，${pal}宫就是「${words}」；`;
      return hua.map(
        ({ fromWho, fromLabel, type, star }, i) =>
          `${i === 0 ? opening : ''}${fromWho}（${fromLabel}）宫干化${type}带${star}，飞进这一位`,
      );
    })
    .slice(0, limit);

/** Where a palace's stem sends its 禄 and 权. */
export function palaceFly(chart: Chart, name: PalaceName): string {
  const palace = palaceOf(chart, name);
  const flights = landings(chart, palace, 'standard')
    .slice(0, 2)
    .map(({ type, star, home }) => `化${type}带${star}${home ? `，飞进${fullName(home.name)}` : ''}`);
  return `本命${fullName(name)}（${palace.ganzhi}）的宫干${flights.join('；')}`;
}
