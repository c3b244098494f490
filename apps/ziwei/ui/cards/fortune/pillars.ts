/*
 * Tells a decade and a year by the four pillars, as sections whose cards share the Matter form.
 * The way in is pillarSections: it derives the pillars from the chart, then adds the base section,
 * the decade section if there is one, and the year section if a year is read. Topics for which
 * `say` gives nothing are left out before cards are made. An error ends the run, but sections
 * already built are kept and a notice follows them.
 */
import type { Say } from '../../../core/minors.ts';
import type { Chart } from '../../../core/types.ts';
import type { BaziChart } from '../../../pillars/bazi-fusion/index.ts';
import { liunian } from '../../../pillars/bazi-fusion/pillars.ts';
import { plainDayun } from '../../../pillars/plain/decade.ts';
import type { PlainCard, PlainDecadeCard } from '../../../pillars/plain/index.ts';
import { plainAll } from '../../../pillars/plain/year.ts';
import { bzChartOf } from '../shared/birth-pillars.ts';
import type { Matter } from './matter.ts';
import { BZ_VARIANT, GOD_TALK, STRENGTH, XI_WORD } from './pillar-texts.ts';

/** The same decade and year by the four pillars. */

export interface PillarSection {
  title: string;
  sub: string;
  /** Which pager belongs to it. */
  span: 'dx' | 'ln' | null;
  cards: Matter[];
  /** All of it in one sentence. */
  punch: string;
  lines: string[];
}

/**
 * What tires or blocks comes out as 'high' and what goes well as 'low'; the two neutral variants
 * share 'mid'.
 */
const TONES = { weak: 'high', block: 'high', strong: 'low', none: 'mid', flat: 'mid' } as const;

type Told = Pick<PlainCard | PlainDecadeCard, 'k' | 'title' | 'reason' | 'variant'>;

/**
 * Title and reason may bring their own stops, so '稳住。' and '别急。' first join to '稳住。。别急。' and the
 * doubled stop is then reduced to one. An empty part is dropped before joining. The topic itself
 * is not checked here: callers filter on say(k) first.
 */
const cardOf = ({ k, title, reason, variant }: Told, say: Say): Matter => ({
  tag: k,
  tone: TONES[variant],
  text: say(
    [title, reason]
      .filter(Boolean)
      .join('。')
      .replace(/。{2,}/g, '。'),
  ),
  why: '',
  shape: '',
  mark: '',
  end: '',
});

/**
 * Missing parts leave no stray comma: for 丙午 with god 正财, no note and variant strong this gives
 * '大运丙午，引动正财（走喜用）'.
 */
export const bzMarkOf = (
  { god, note, variant }: Pick<PlainDecadeCard, 'god' | 'note' | 'variant'>,
  ganzhi: string,
): string =>
  [`大运${ganzhi}`, god && `引动${god}`, note].filter(Boolean).join('，') + BZ_VARIANT[variant].mark;

function decadeCard(card: PlainDecadeCard, ganzhi: string, say: Say): Matter {
  const { tone } = BZ_VARIANT[card.variant];
  // The variant 'none' has an empty tone, and `tone &&` keeps the end empty, too; a lone '。' would
  // count as text and be drawn.
  return { ...cardOf(card, say), mark: `八字｜${bzMarkOf(card, ganzhi)}。`, end: tone && `${tone}。` };
}

/** What the decade comes to: what tires most, else what goes best. */
export function bzPunch(cards: readonly Pick<PlainDecadeCard, 'k' | 'title' | 'variant'>[]): string {
  // A comma follows the quoted title, so its own final stop has to go.
  const said = ({ title }: { title: string }): string => title.replace(/。$/, '');
  // Up to two weak topics are named, but the title quoted is that of the first. Weak ones are
  // looked at before strong ones, so a single weak card decides the sentence.
  const weak = cards.filter(({ variant }) => variant === 'weak').slice(0, 2);
  const strong = cards.find(({ variant }) => variant === 'strong');
  if (weak[0]) {
    return `这十年八字最吃力的是${weak.map(({ k }) => k).join('、')}——${said(weak[0])}，先稳住这块。`;
  }
  if (strong) return `这十年八字最顺的是${strong.k}——${said(strong)}，该借的力在这块。`;
  return cards.length > 0 ? '这十年八字没有明显的偏枯，按命局平着走，机会看你怎么接。' : '';
}

function strengthOf({ wang: { level } }: BaziChart) {
  // Matched by character, so 身强 and 偏强 both count as strong; a level with neither 强 nor 弱 counts
  // as even.
  if (level.includes('强')) return STRENGTH.strong;
  return level.includes('弱') ? STRENGTH.weak : STRENGTH.even;
}

function baseSection(pillars: BaziChart): PillarSection {
  const element = pillars.dayMaster.wxName;
  const { word, say } = strengthOf(pillars);
  // A set, because several gods share a word: 正财 and 偏财 both give 钱, which should be named once.
  const good = new Set(pillars.xiyong.xiyong.flatMap(({ gods }) => gods.map((god) => XI_WORD[god])));
  const easy = good.size > 0 ? `；${[...good].join('、')}这几块更顺` : '';
  return {
    title: '八字底子',
    sub: `${element}命 · 底子${word}`,
    span: null,
    cards: [],
    punch: '',
    lines: [`你是${element}命，底子${say}${easy}——下面按同一套生活主题，看八字这十年和这一年。`],
  };
}

const MOST_CARDS = 6;

interface Asked {
  year: number;
  age: number;
  gender: string;
}

function decadeSection(pillars: BaziChart, asked: Asked, say: Say): PillarSection | null {
  const decade = plainDayun(pillars, asked);
  // No decade, or one that has not started, gives null, which pillarSections filters out.
  if (!decade?.started) return null;
  const { ganzhi, age, ageTo } = decade;
  // Filtering comes before the cut, so that unsayable topics don't use up the six places. The
  // punch is made from the same cut list and can't name a topic that has no card.
  const cards = decade.cards.filter(({ k }) => say(k)).slice(0, MOST_CARDS);
  if (cards.length === 0) return null;
  return {
    title: '八字 · 这十年',
    sub: `大运 ${ganzhi} · ${age}–${ageTo} 岁`,
    span: 'dx',
    cards: cards.map((card) => decadeCard(card, ganzhi, say)),
    punch: bzPunch(cards),
    lines: [],
  };
}

function yearSection(chart: Chart, pillars: BaziChart, asked: Asked, say: Say): PillarSection {
  const { focus, rest, core, meta } = plainAll(chart, pillars, asked);
  const cards = [...focus, ...rest, ...core].filter(({ k }) => say(k));
  // Without a god for the year this stays falsy, and the sentence about what drives the year is
  // filtered out below.
  const drive = meta.liu && GOD_TALK[meta.liu.ganGod];
  return {
    title: '八字 · 这一年',
    sub: `${asked.year} ${liunian(asked.year).ganzhi} · 重点 / 其他 / 常看`,
    span: 'ln',
    cards: cards.map((card) => cardOf(card, say)),
    punch: '',
    lines: [
      cards.length > 0 ? '' : '这一年八字流年没有明显的重点动静，顺着大运走就好。',
      drive ? `今年这股劲是${drive}——和上面的紫微主题一起看，两边同向的那块更值得盯。` : '',
    ].filter(Boolean),
  };
}

const FAILED: PillarSection = {
  title: '八字',
  sub: '',
  span: null,
  cards: [],
  punch: '',
  lines: ['八字这一步没算出来，先看紫微这段。'],
};

/** The year decides which decade is shown; its own section only comes where a year is read. */
export function pillarSections(chart: Chart, year: number, withYear: boolean, say: Say): PillarSection[] {
  const sections: (PillarSection | null)[] = [];
  try {
    const pillars = bzChartOf(chart);
    // Age counts the birth year as 1: born in 1990, the year 2026 gives 2026 - 1990 + 1 = 37. A
    // year before birth is held at 1.
    const asked = { year, age: Math.max(year - chart.solar.y + 1, 1), gender: chart.input.gender };
    sections.push(baseSection(pillars));
    sections.push(decadeSection(pillars, asked, say));
    if (withYear) sections.push(yearSection(chart, pillars, asked, say));
  } catch (error) {
    // Caught here rather than in fortuneSteps, so the chart's own decade and year are still shown
    // without an error text.
    console.warn(error);
    sections.push(FAILED);
  }
  return sections.filter((section) => section !== null);
}
