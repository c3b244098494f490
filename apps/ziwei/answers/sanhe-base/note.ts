/*
 * Describes a palace by its stars, both as one text and as the parts it is made of. pick finds the
 * palace and collects its stars, with main stars borrowed from the opposite palace when it has
 * none. of builds the sentences from that, and brief makes a shorter one from the note that of
 * returns. A missing chart, a palace that is not found, or no main star on either side makes of
 * and brief return null.
 */
import { isMainStar, type MainStar } from '../../core/main-stars.ts';
import { opposite, palaceAt } from '../../core/palaces.ts';
import type { Branch, Brightness, Chart, Palace, PalaceName } from '../../core/types.ts';
import { FRAME } from './palaces.ts';
import { AUX, FORM, PRESS, SHORT } from './stars.ts';

/** What a palace is like by the stars that sit in it. */

export interface StarItem<Name extends string = string> {
  name: Name;
  bright: Brightness;
}

export interface StarPick {
  palace: Palace;
  branch: Branch;
  name: PalaceName;
  /** The main stars are those of the opposite palace. */
  borrowed: boolean;
  main: StarItem<MainStar>[];
  aux: StarItem[];
}

export interface FormNote {
  ok: true;
  /** The palace's name in the layer being read. */
  palace: string;
  branch: Branch;
  borrowed: boolean;
  frame: string;
  stars: string[];
  main: StarItem<MainStar>[];
  aux: StarItem[];
  line: string;
  press: string;
  dim: string;
  auxLine: string;
  borrowNote: string;
  text: string;
}

export interface FormOptions {
  /** The palace's name in the layer being read; it chooses the frame. */
  lnName?: string;
  /** Replaces the frame. */
  frame?: string;
}

/** A branch, or a palace's natal name. */
export type PalaceKey = Branch | PalaceName;
export type MaybeChart = Chart | null | undefined;

const MOST_AUX = 3;

/**
 * The list of one or none filters and at the same time narrows name to MainStar, which the star
 * tables need as a key.
 */
const mainStarsOf = (palace: Palace): StarItem<MainStar>[] =>
  palace.stars.flatMap(({ name, brightness }) => (isMainStar(name) ? [{ name, bright: brightness }] : []));

/**
 * The stars keep the order of the palace's own list, not that of AUX, and this order decides which
 * ones survive the cut to MOST_AUX.
 */
const auxStarsOf = (palace: Palace): StarItem[] =>
  palace.stars
    .filter(({ name }) => Object.hasOwn(AUX, name))
    .map(({ name, brightness }) => ({ name, bright: brightness }));

/**
 * The smaller stars come from the palace itself even when the main ones are borrowed. A palace
 * that is found gives a pick even if main stays empty; callers have to check for that, as of does.
 */
export function pick(chart: Chart, which: PalaceKey): StarPick | null {
  const palace =
    typeof which === 'number' ? palaceAt(chart, which) : chart.palaces.find(({ name }) => name === which);
  if (!palace) return null;
  const own = mainStarsOf(palace);
  // Stars are lent only when the palace has none of its own, so own and lent are never both filled
  // and the joined list does not mix two palaces.
  const lent = own.length === 0 ? mainStarsOf(palaceAt(chart, opposite(palace.branch))) : [];
  return {
    palace,
    branch: palace.branch,
    name: palace.name,
    borrowed: lent.length > 0,
    main: [...own, ...lent].slice(0, 2),
    aux: auxStarsOf(palace).slice(0, MOST_AUX),
  };
}

/**
 * FRAME has an entry for each palace name, so its keys serve as the list of valid ones.
 */
const isPalaceName = (name: string): name is PalaceName => Object.hasOwn(FRAME, name);

/** 平, 陷, and stars without a brightness. */
const isDim = ({ bright }: StarItem): boolean => bright === '平' || bright === '陷' || bright === '';

/** The same star sentence serves every palace; the palace speaks through the frame alone. */
export function of(chart: MaybeChart, which: PalaceKey, opt: FormOptions = {}): FormNote | null {
  const found = chart?.palaces ? pick(chart, which) : null;
  const [first, second] = found?.main ?? [];
  if (!found || !first) return null;

  const { name, branch, borrowed, main, aux } = found;
  // An lnName that is no palace name is passed over, and the natal name stands. With lnName 命宫 and
  // frame 今年的状态, the line opens with 今年的状态 while palace is still 命宫.
  const head = opt.lnName && isPalaceName(opt.lnName) ? opt.lnName : name;
  const frame = opt.frame || FRAME[head];
  const more = second ? `；还带${second.name}，${FORM[second.name]}` : '';
  const line = `${frame}，底子是${first.name}——${FORM[first.name]}${more}。`;
  // Only the leading star speaks here, even when two share the palace.
  const press = `紧的时候，${PRESS[first.name]}。`;
  // One brighter star is enough to drop the sentence: 平 with 陷 gives it, 平 with 利 does not. main
  // has at least one star by now; on an empty list every would be true.
  const dim = main.every(isDim) ? '这个位置不张扬，多半是自己往里收着，不摆到台面上。' : '';
  const listed = aux.map((star) => `${star.name}（${AUX[star.name]}）`).join('，');
  // Without smaller stars this passes the empty string on, so the text below can be joined without
  // a check.
  const auxLine = listed && `旁边还有${listed}。`;
  const borrowNote = borrowed ? '这一宫没坐主星，借对宫的说。' : '';
  return {
    ok: true,
    palace: head,
    branch,
    borrowed,
    frame,
    stars: [...main, ...aux].map((star) => star.name),
    main,
    aux,
    line,
    press,
    dim,
    auxLine,
    borrowNote,
    text: borrowNote + line + press + dim + auxLine,
  };
}

export interface FormBrief {
  star: MainStar;
  text: string;
  press: string;
  borrowed: boolean;
}

export function brief(chart: MaybeChart, which: PalaceKey, opt?: FormOptions): FormBrief | null {
  const note = of(chart, which, opt);
  const [first, second] = note?.main ?? [];
  if (!note || !first) return null;
  // Uses the SHORT wording, where the line in the note uses FORM.
  const more = second ? `；带${second.name}，${SHORT[second.name]}` : '';
  return {
    star: first.name,
    text: `${first.name}——${SHORT[first.name]}${more}。`,
    press: note.press,
    borrowed: note.borrowed,
  };
}
