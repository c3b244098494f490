/*
 * Forms one clause on what a named palace revolves around, from the phrases tabled for its main
 * stars; the clause has no closing stop, and an unknown palace or one without phrases gives an
 * empty text.
 */
import { mainStars } from '../../core/palaces.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart } from '../../core/types.ts';
import { ZWPX } from '../../flights/palhua/index.ts';

type ByStar = Readonly<Record<string, string>>;

const events: Readonly<Record<string, ByStar>> = ZWPX.EVENT_BY_PAL;

/** What the matter of a palace revolves around, by its main stars. */
export function palaceLine(name: string, chart: Chart | null | undefined, subject = name): string {
  const palace = chart?.palaces?.find((one) => one.name === name);
  if (!palace) return '';
  const stars = mainStars(palace);
  if (stars.length === 0) return `${subject}这边没有主星，要看对宫借过来的星`;
  const isBody = name === '疾厄';
  // 疾厄 reads BODY_EVENT alone; another palace takes its own phrases for a star before the general
  // STAR_EVENT.
  const phrases = stars.flatMap(
    (star) =>
      (isBody
        ? entryOf(ZWPX.BODY_EVENT, star)
        : (entryOf(entryOf(events, name), star) ?? entryOf(ZWPX.STAR_EVENT, star))) ?? [],
  );
  if (phrases.length === 0) return '';
  return `${subject}，${isBody ? '重点落在' : '多半绕不开'}${phrases.slice(0, 2).join('、')}`;
}
