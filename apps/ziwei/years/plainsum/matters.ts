/** Work, money and body, each from its palace. */

import type { MainStar } from '../../core/main-stars.ts';
import { mainStars } from '../../core/palaces.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart, PalaceName } from '../../core/types.ts';
import { BODY_EVENT, EVENT_BY_PAL, STAR_EVENT } from '../../flights/palhua/star-texts.ts';
import { BODY_AUX, BODY_SAY, MONEY_AUX, MONEY_SAY, WORK_AUX, WORK_SAY } from './matter-texts.ts';
import { mainsAt, minorsAt } from './palaces.ts';

/**
 * The texts for one matter; `tell` puts `head` before the main stars' phrases and at most one
 * minor star's detail.
 */
interface Matter {
  palace: PalaceName;
  head: string;
  main: Readonly<Record<MainStar, string>>;
  minor: Readonly<Record<string, string>>;
  /** When no main star stands in the palace or across. */
  none: string;
}

const WORK: Matter = {
  palace: '官禄',
  head: '你这份工作，',
  main: WORK_SAY,
  minor: WORK_AUX,
  none: '你这份工作的底色，盘上不特别明显，按实际做的行业看。',
};
const MONEY: Matter = {
  palace: '财帛',
  head: '钱上，',
  main: MONEY_SAY,
  minor: MONEY_AUX,
  none: '钱上的底色，盘上不特别明显，按实际收支看。',
};
const BODY: Matter = {
  palace: '疾厄',
  head: '身体上，',
  main: BODY_SAY,
  minor: BODY_AUX,
  none: '身体上没有特别偏的一处，作息和情绪稳住最要紧。',
};

function tell(chart: Chart, { palace, head, main, minor, none }: Matter): string {
  // A star without an entry adds nothing. If no phrase is left, `none` is the whole answer and the
  // minor stars aren't consulted.
  const phrases = mainsAt(chart, palace).flatMap((star) => entryOf(main, star) ?? []);
  if (phrases.length === 0) return none;
  // Keeps two phrases from opening alike: from the second on, one that starts with 绕不开 becomes
  // 也绕不开.
  const told = phrases.map((phrase, i) => (i > 0 && phrase.startsWith('绕不开') ? `也${phrase}` : phrase));
  const detail = minorsAt(chart, palace).flatMap((star) => entryOf(minor, star) ?? []);
  return `${head}${[...told, ...detail.slice(0, 1)].join('；')}。`;
}

export const workSelf = (chart: Chart): string => tell(chart, WORK);
export const moneySelf = (chart: Chart): string => tell(chart, MONEY);
export const bodySelf = (chart: Chart): string => tell(chart, BODY);

/**
 * Widened to string keys, since `palaceLine` takes any name.
 */
const events: Readonly<Record<string, Readonly<Record<string, string>>>> = EVENT_BY_PAL;

/** What the matter of a palace revolves around, by its main stars. */
export function palaceLine(name: string, chart: Chart | null | undefined, subject = name): string {
  // A missing chart or an unknown palace name ends in an empty string.
  const palace = chart?.palaces?.find((one) => one.name === name);
  if (!palace) return '';
  const stars = mainStars(palace);
  // Here only the palace's own main stars count; an empty palace is reported as such.
  if (stars.length === 0) return `${subject}这边没有主星，要看对宫借过来的星`;
  const isBody = name === '疾厄';
  // The body palace uses its own table with no fallback. Elsewhere the text for this palace and
  // star comes first, then the star's general one.
  const phrases = stars.flatMap(
    (star) =>
      (isBody
        ? entryOf(BODY_EVENT, star)
        : (entryOf(entryOf(events, name), star) ?? entryOf(STAR_EVENT, star))) ?? [],
  );
  // Stars without any text give an empty string. Otherwise at most two phrases are joined, and the
  // closing full stop is left to the caller.
  if (phrases.length === 0) return '';
  return `${subject}，${isBody ? '重点落在' : '多半绕不开'}${phrases.slice(0, 2).join('、')}`;
}
