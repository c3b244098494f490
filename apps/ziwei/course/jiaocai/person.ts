import type { MainStar } from '../../core/main-stars.ts';
import { mainStars } from '../../core/palaces.ts';
import type { Chart } from '../../core/types.ts';
import { NATURE } from './natures.ts';
import { INLINE_DEEP, INLINE_SEX } from './person-texts.ts';
import { starByName } from './stars/index.ts';
import type { CourseStar } from './types.ts';

/** The sentence on what kind of person a main star makes, at three depths. */

export interface PersonOptions {
  /** "mid" unless given. */
  level?: 'short' | 'mid' | 'deep';
  /** Plain words instead of the course's, and no correction. */
  plain?: boolean;
  /** False leaves out the star's name. */
  subject?: boolean;
}

/** Remarks on a placement rather than on the person. */
const STRUCTURAL = /单星坐命|同宫于|或对照|一定是|对照$/;

/** The first clause; one that is too long is cut at the limit. */
export function clipSay(text: string, limit: number): string {
  const whole = text.trim();
  const clause = /^[^。！？；]*[。！？；]?/.exec(whole)?.[0] ?? '';
  const clipped = clause.length > limit ? `${whole.slice(0, limit).replace(/[，、；：:]$/, '')}…` : clause;
  return clipped.replace(/[。！？]+$/, '');
}

export const withoutOneWord = (nature: string): string => nature.replace(/课堂定一字[^。；]*/g, '');

/** How the star gets on with the others in the life palace. */
function company({ name, combos }: CourseStar, chart: Chart | null | undefined): string {
  const mains = chart?.palaces ? mainStars(chart.palaces[0]) : [];
  if (mains.length < 2 || !mains.includes(name)) return '';
  const combo = combos.find(
    (entry) =>
      !/独坐|对宫/.test(entry.name) &&
      entry.stars.length === mains.length &&
      entry.stars.every((star) => mains.includes(star)),
  );
  const point = combo?.points.find((text) => !STRUCTURAL.test(text));
  const others = mains.filter((main) => main !== name).join('、');
  return point ? `和${others}同宫，${clipSay(point, 64)}` : '';
}

/** How the star is when it is weak, as the reading library tells it. */
const turning = (star: MainStar): string =>
  `走到化忌或走弱时，${clipSay(NATURE[star].j.replace(/^[^：]*：/, ''), 56)}`;

/** Empty for a star that isn't one of the fourteen. */
export function starPerson(star: string, chart?: Chart | null, options: PersonOptions = {}): string {
  const course = starByName[star];
  if (!course) return '';
  const { level, plain = false, subject = true } = options;
  const head = subject ? `${star}${plain ? '这颗星' : ''}，` : '';
  if (course.name === '太阴') {
    const sentence = INLINE_SEX.太阴[chart?.input.gender === 'm' ? 'm' : 'f'];
    return level === 'short' ? sentence : head + sentence;
  }
  const inline = INLINE_DEEP[course.name];
  if (level === 'short') return inline;

  const isDeep = level === 'deep';
  const pieces = plain
    ? [inline]
    : [clipSay(withoutOneWord(course.nature.q), isDeep ? 72 : 52), clipSay(course.corrections, 60)];
  if (isDeep) pieces.push(company(course, chart));
  if (isDeep && !plain) pieces.push(turning(course.name));
  const said = pieces.map((piece) => piece.replace(/[；;]+$/, '')).filter((piece) => piece !== '');
  return head + said.join('；');
}
