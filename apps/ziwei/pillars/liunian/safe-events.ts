/** Keeps from a reader what a year's texts say to people of another age or sex. */
import type { ThemeKey, YearEvents } from './types.ts';

/**
 * With no field set nothing is hidden, since both age and gender count as unknown.
 */
export interface EventReader {
  age?: number | null | undefined;
  /** "f" or "女", "m" or "男"; anything else leaves it open. */
  gender?: string | undefined;
  g?: string | undefined;
  /**
   * Read only when gender and g are both null or undefined.
   */
  female?: boolean | undefined;
}

/**
 * The wide list, applied by age. It includes the wish for children, which concerns men too.
 */
const PREGNANCY =
  /怀孕|堕胎|安胎|保胎|流产|打胎|小产|临盆|产厄|生育|生小孩|生孩子|要孩子|怀上|备孕|坐月子|胎儿|小孩易掉|孩子不稳/;
/**
 * The bodily part of the list, which is hidden from men at whatever age.
 */
const PREGNANT_BODY = /怀孕|堕胎|安胎|保胎|流产|打胎|小产|临盆|产厄/;
const WOMEN = /女命|妇女|妇科|月经|子宫|乳房|经血|孕妇|产妇/;
const ADULT = /性行为|逾矩|性关系|外遇|小三|为性而来|正缘/;

/**
 * The first field that is given decides, even if its value isn't recognised: a gender of "x"
 * beside female: true yields null.
 */
function genderOf({ gender, g, female }: EventReader): 'f' | 'm' | null {
  const given = gender ?? g ?? (female === undefined ? '' : female ? 'f' : 'm');
  if (given === 'f' || given === '女') return 'f';
  return given === 'm' || given === '男' ? 'm' : null;
}

function fits(clause: string, age: number | null, gender: 'f' | 'm' | null): boolean {
  if (gender === 'm' && (WOMEN.test(clause) || PREGNANT_BODY.test(clause))) return false;
  if (age === null) return true;
  if (age < 18) return !PREGNANCY.test(clause) && !ADULT.test(clause);
  // Needs a known gender, because the limit differs: 50 for women, 60 for men.
  const pastFamilyPlanning = gender !== null && age >= (gender === 'f' ? 50 : 60);
  return !(pastFamilyPlanning && PREGNANCY.test(clause));
}

/**
 * Clauses are tested before their opening 女命 is cut, as that word is what marks them as women's.
 * Null or fully filtered text gives an empty string.
 */
export function safeEventText(text: string | null | undefined, reader: EventReader = {}): string {
  const gender = genderOf(reader);
  return (text ?? '')
    .split(/[。；;]/)
    .map((clause) => clause.trim())
    .filter((clause) => clause !== '' && fits(clause, reader.age ?? null, gender))
    .map((clause) => clause.replace(/^[男女]命[，、]?/, ''))
    .join('；');
}

/**
 * A theme whose text is filtered away keeps its key with an empty string.
 */
export const safeEvents = (events: YearEvents | null | undefined, reader: EventReader = {}): YearEvents =>
  Object.fromEntries(
    Object.entries(events ?? {}).map(([theme, text]) => [theme as ThemeKey, safeEventText(text, reader)]),
  );
