/** Questions that are read from another person's palace: a partnership, a partner's treatment, the parents. */

import { fullName, palaceOf } from '../../core/palaces.ts';
import { landings } from '../../core/sihua.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart, Hua, PalaceName } from '../../core/types.ts';
import { REL_ACT, TOWARD_ACT } from '../../flights/palhua/flight-words.ts';
import type { Question, QuestionFlight, QuestionView } from '../../flights/palhua/index.ts';
import { questionViews } from '../../flights/palhua/questions.ts';
import { plainish } from './gates.ts';
import { ACTOR_SAY, ACTORS, LABEL_SAY, PIVOT_MONEY } from './pivot-texts.ts';

type Asked = readonly Question['q'][];

const viewsOf = (chart: Chart, asked: Asked): QuestionView[] =>
  questionViews(chart).filter(({ q }) => asked.includes(q));

const towardActs: Readonly<Record<string, Readonly<Record<Hua, string>>>> = TOWARD_ACT;

/** Empty for a flight that the question isn't about. */
function pivotSay({ q, base, pal }: QuestionView, { from, fromWho, type }: QuestionFlight): string {
  const money = entryOf(PIVOT_MONEY, q);
  if (money) {
    return ACTORS.includes(fromWho)
      ? `在${money.key}上，${fromWho}${ACTOR_SAY[type]}`
      : `${money.key}，${money[type]}`;
  }
  if (from !== base) return '';
  if (q === '配偶怎么待我') return `另一半${entryOf(towardActs, pal)?.[type] ?? ''}`;
  return q === '父亲与母亲之间' ? `父亲${REL_ACT[type].replaceAll('{0}', '母亲')}` : '';
}

const WEIGHT: Readonly<Record<Hua, number>> = { 忌: 4, 禄: 3, 权: 2, 科: 1 };

/** What a clause speaks of; two of the same head sound like one said twice. */
const headOf = (text: string): string => text.replace(/^合伙人那边/, '').split(/[，。；]/)[0] ?? '';

/** The questions' weightiest clauses, each head and each transformation of a question once. */
export function pivotHuaLines(chart: Chart, asked: Asked, limit = 2): string[] {
  const kept: { q: Question['q']; type: Hua; isActor: boolean; text: string }[] = [];
  for (const view of viewsOf(chart, asked)) {
    for (const flight of view.hua) {
      const text = plainish(pivotSay(view, flight));
      const { q } = view;
      const { type } = flight;
      const isTold = kept.some(
        (one) => one.text === text || (one.q === q && one.type === type) || headOf(one.text) === headOf(text),
      );
      if (text && !isTold) kept.push({ q, type, isActor: ACTORS.includes(flight.fromWho), text });
    }
  }
  return kept
    .sort((a, b) => WEIGHT[b.type] - WEIGHT[a.type] || Number(b.isActor) - Number(a.isActor))
    .slice(0, limit)
    .map(({ text }) => text);
}

/** How the questions' palaces are found, and what flies into them. */
export const pivotPaths = (chart: Chart, asked: Asked): string[] =>
  viewsOf(chart, asked)
    .flatMap(({ base, role, pal, label, hua }) => {
      const words = entryOf(LABEL_SAY, label) ?? `${base}的${role}位`;
      const opening = `以${base}立太极，${pal}宫就是「${words}」；`;
      return hua.map(
        ({ fromWho, fromLabel, type, star }, i) =>
          `${i === 0 ? opening : ''}${fromWho}（${fromLabel}）宫干化${type}带${star}，飞进这一位`,
      );
    })
    .slice(0, 2);

/** Where a palace's stem sends its 禄 and 权. */
export function palaceFly(chart: Chart, name: PalaceName): string {
  const palace = palaceOf(chart, name);
  const flights = landings(chart, palace, 'standard')
    .slice(0, 2)
    .map(({ type, star, home }) => `化${type}带${star}${home ? `，飞进${fullName(home.name)}` : ''}`);
  return `本命${fullName(name)}（${palace.ganzhi}）的宫干${flights.join('；')}`;
}
