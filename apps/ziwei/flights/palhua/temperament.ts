/** What a main or minor star makes of a person. */

import { MAIN_STARS } from '../../core/main-stars.ts';
import { lookup } from '../../core/registry.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart } from '../../core/types.ts';
import { STAR_PERSON } from './star-texts.ts';

/** What the course says of a star or of judging it, and what is unkind without the condition beside it. */
const NOT_OF_PERSON = new RegExp(
  [
    ...MAIN_STARS,
    '星曜|四化|教材|课堂|古书|污名|不等于|别当成|别按|死断|不是|要删|被冲|冲到|才显|破耗',
    '桃花多|后天养成|对另一半反而硬|多疑|聪明反被|对外的|任性|受压会闹|未必脾气好|擦边球|会装|只管自家|带点孤',
  ].join('|'),
);

/** The course speaks for every star once it is there, also by saying nothing. */
export function temperamentOf(star: string, chart: Chart | null = null): string {
  const own = entryOf(STAR_PERSON, star) ?? '';
  const course = lookup('ZWJC')?.starPerson(star, chart, { level: 'short', plain: true, subject: false });
  if (!course) return course ?? own;
  const [opening = '', ...others] = course.replaceAll('、波折多', '').split(/(?=[，；])/);
  // Without its opening the rest says too little.
  if (NOT_OF_PERSON.test(opening)) return own;
  return opening + others.filter((clause) => !NOT_OF_PERSON.test(clause)).join('');
}
