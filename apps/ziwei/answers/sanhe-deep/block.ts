/*
 * Builds the course's account of the star behind a year's trouble, as titled sections and as one
 * text. The form note of the palace gives the leading main star, and placeOf gathers the stars
 * around the branch; from these each section is written by its own function. The note may hold
 * stars borrowed from the opposite palace, while placeOf lists those that really stand there, so
 * the leading star can be missing from own. Without a chart, a crux or a main star the result is
 * null.
 */
import { isMainStar, type MainStar } from '../../core/main-stars.ts';
import { opposite, palaceAt, trines } from '../../core/palaces.ts';
import { entryOf } from '../../core/table.ts';
import type { Branch, Brightness, Chart, Palace, PalaceName } from '../../core/types.ts';
import type { CruxRecord } from '../crux/index.ts';
import type { FormNote } from '../sanhe-base/index.ts';
import { of as formOf } from '../sanhe-base/note.ts';
import { PAIR } from './pairs.ts';
import { type StarPlace, sayingsOf } from './sayings.ts';
import { AUX_BODY, DEEP, HEALTH_RULE, SELF } from './stars.ts';

/** What the course tells about the star in which a year's trouble gathers, section by section. */

export type CruxOfYear = Pick<CruxRecord, 'branch' | 'kid' | 'self' | 'jiStar'> & { lnName?: PalaceName };

export interface CourseSection {
  h: string;
  lines: string[];
}

/**
 * risk and health only tell whether those sections have lines; the lines themselves are in blocks.
 */
export interface CruxCourseBlock {
  ok: true;
  main: MainStar;
  palace: PalaceName;
  blocks: CourseSection[];
  risk: boolean;
  health: boolean;
  text: string;
}

const SHA: readonly string[] = ['擎羊', '陀罗', '火星', '铃星', '地空', '地劫', '天刑'];
/**
 * Only in these palaces are the body part and the health rule told. A 忌 that turns on itself adds
 * health lines in any palace.
 */
const OF_HEALTH: readonly PalaceName[] = ['命宫', '福德', '疾厄'];

const namesIn = (palace: Palace): string[] => palace.stars.map(({ name }) => name);
const together = (main: FormNote['main']): string => main.map(({ name }) => name).join('＋');

function portrait(star: MainStar, main: FormNote['main']): string[] {
  const { nature, look, gift, over } = DEEP[star];
  // The picture below is of one star, so a shared palace needs this note lest it be taken for
  // both.
  const more = main.length > 1 ? `（这一宫不是单星：${together(main)}同宫，下面只讲${star}这一颗）` : '';
  return [nature + more, `样子：${look}`, `强项：${gift}过头：${over}`];
}

/** The place of a star in its series is settled by the life palace, as long as that holds a single star. */
function whyHere(
  chart: Chart,
  palace: PalaceName,
  { kid, lnName = palace }: CruxOfYear,
  main: FormNote['main'],
): string[] {
  // With no main star in the life palace, or with two, the place is not settled and the section
  // stays away.
  const [life, ...others] = namesIn(chart.palaces[0]).filter(isMainStar);
  if (!life || others.length > 0) return [];
  // A minor gets no quotation, only the sentence on the order of the stars.
  const reading = kid ? null : pair(life, palace);
  const settled = `${main.length > 1 ? '这一组是' : '就一定是'}${together(main)}`;
  // lnName falls back to the natal palace, so a crux without one goes this way. Where the names
  // differ, the order is told first and the quotation is marked with the natal name.
  if (lnName === palace) {
    return [
      reading
        ? `原话：${reading}`
        : `命宫坐${life}，本命${palace}${settled}；位置是星序定死的，不是随便落的。`,
    ];
  }
  const order = `这一宫本命是${palace}、今年走${lnName}；星序定死——命宫坐${life}，本命${palace}${settled}。`;
  return reading ? [order, `原话（本命${palace}宫）：${reading}`] : [order];
}

function selfJi({ self, jiStar }: CruxOfYear): string[] {
  if (!self) return [];
  const turned = entryOf(SELF, jiStar);
  // A star that the table lacks still gets a line that says so, and an empty name shows as 未标.
  return turned
    ? [`自化忌（${turned.cond}，由${jiStar}承担）：${turned.face}`, `健康：${turned.body}`]
    : [`这一宫自化忌，但承担的那颗星不在自化忌表里（${jiStar || '未标'}），只作「自己卡住」看。`];
}

/**
 * Asked only when the leading star is 武曲, so the text can name it. Both 文曲 and the star of the 忌
 * must be in the palace, opposite it or in its trine.
 */
const clogged = ({ palace, met, jiStar }: StarPlace): string[] =>
  palace === '疾厄' && met.includes('文曲') && met.includes(jiStar)
    ? ['武曲在疾厄会文曲，忌也会进来：课上说鼻子、呼吸和肺容易出毛病，文曲是缠住、堵住的意思。']
    : [];

function bodyLines(star: MainStar, place: StarPlace, crux: CruxOfYear): string[] {
  const lines = [...selfJi(crux), ...(star === '武曲' ? clogged(place) : [])];
  if (OF_HEALTH.includes(place.palace)) {
    // An entry in SELF has brought its own health line already, so the star's body part is told
    // only without one. Testing crux.self alone would lose it for a star that SELF lacks.
    const isTurned = crux.self && entryOf(SELF, crux.jiStar) !== undefined;
    if (!isTurned) lines.push(`这颗星对应的身体部位：${DEEP[star].body}`);
    const extras =
      place.palace === '疾厄' ? place.own.flatMap((name) => entryOf(AUX_BODY, name) ?? []).join('') : '';
    // With no extras the bracket gives an empty string, and the rule stands alone.
    lines.push(HEALTH_RULE + (extras && `这一宫的煞星：${extras}`));
  }
  // The closing remark is added only to lines that exist; otherwise the section would never be
  // empty and would always show.
  return lines.length > 0 ? [...lines, '以上是说法，不是诊断。'] : [];
}

/**
 * Three widening circles: own is the palace itself, near adds the opposite one, met adds the trine
 * as well. The brightness is passed in because the leading star may be a borrowed one.
 */
function placeOf(chart: Chart, { branch, jiStar }: CruxOfYear, bright: Brightness): StarPlace {
  const starsAt = (branches: readonly Branch[]) => branches.flatMap((at) => namesIn(palaceAt(chart, at)));
  const own = starsAt([branch]);
  const near = [...own, ...starsAt([opposite(branch)])];
  return {
    palace: palaceAt(chart, branch).name,
    bright,
    own,
    evil: own.filter((name) => SHA.includes(name)),
    near,
    met: [...near, ...starsAt(trines(branch))],
    jiStar,
  };
}

export function of(chart: Chart | null, crux: CruxOfYear | null): CruxCourseBlock | null {
  // Compared with null because a branch is a number and 0 is a valid one.
  const note = crux?.branch == null ? null : formOf(chart, crux.branch);
  const [main] = note?.main ?? [];
  if (!chart || !crux || !note || !main) return null;

  const star = main.name;
  const place = placeOf(chart, crux, main.bright);
  const health = bodyLines(star, place, crux);
  const risk = sayingsOf(star, place);
  // The order here is the order shown, and sections without lines drop out of both blocks and
  // text.
  const blocks = [
    { h: '这颗星本来的样子', lines: portrait(star, note.main) },
    { h: '为什么这一宫是它', lines: whyHere(chart, place.palace, crux, note.main) },
    { h: '现象与健康', lines: health },
    { h: '原话·条件成立的断语', lines: risk },
  ].filter(({ lines }) => lines.length > 0);
  return {
    ok: true,
    main: star,
    palace: place.palace,
    blocks,
    risk: risk.length > 0,
    health: health.length > 0,
    text: blocks.map(({ h, lines }) => `${h}｜${lines.join('')}`).join('\n'),
  };
}

export const star = (name: string) => (isMainStar(name) ? DEEP[name] : null);

/** What the course reads in a natal palace for a life palace with this one star. */
export const pair = (ming: string, palace: string): string | null =>
  entryOf(entryOf(PAIR, ming), palace) ?? null;
