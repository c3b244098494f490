import type { Chart } from '../../../core/types.ts';
import type { BaziChart } from '../../../pillars/bazi-fusion/index.ts';
import {
  type PlainCard,
  type PlainDecadeCard,
  type PlainDecadeVerdict,
  type TopicKey,
  ZWPLAIN,
} from '../../../pillars/plain/index.ts';
import { attempt } from '../shared/attempt.ts';
import { bzChartOf } from '../shared/birth-pillars.ts';
import { topicName } from '../shared/topic-names.ts';
import { bzPunch, goodWords, selfScene } from './pillar-person.ts';
import {
  BZ_VARIANT,
  DECADE_HELP,
  GOD_TALK,
  MINOR_TALK,
  NOT_FOR_MINORS,
  STRENGTH,
  YEAR_HELP,
} from './pillar-texts.ts';

/** The same decade and year by the four pillars. */

export interface PillarCard {
  key: string;
  tone: 'high' | 'mid' | 'low';
  title: string;
  reason: string;
  /** What moves it, for the craft. */
  mark: string;
}

export interface PillarSection {
  title: string;
  sub: string;
  /** Which pager belongs to it. */
  span: 'dx' | 'ln' | null;
  /** What that pager stands at. */
  now: string;
  /** All of it in one sentence. */
  lead: string;
  /** A picture of it, or what helps. */
  more: string;
  groups: { title: string; cards: PillarCard[] }[];
  note: string;
}

interface Reader {
  chart: Chart;
  pillars: BaziChart;
  year: number;
  /** Whole years, and one more. */
  age: number;
}

const TONES = { weak: 'high', block: 'high', strong: 'low', none: 'mid', flat: 'mid' } as const;
const MARKS = { strong: '（走喜用）', weak: '（走忌神）', none: '' };
const GROWN_UP = 18;

export const bzMarkOf = (
  { god, note, variant }: Pick<PlainDecadeCard, 'god' | 'note' | 'variant'>,
  ganzhi: string,
): string => [`大运${ganzhi}`, god && `引动${god}`, note].filter(Boolean).join('，') + MARKS[variant];

function strengthOf({ wang: { level } }: BaziChart) {
  if (level.includes('强')) return STRENGTH.strong;
  return level.includes('弱') ? STRENGTH.weak : STRENGTH.even;
}

const MOST_GOOD = 2;

function baseSection({ pillars, age }: Reader, spans: string): PillarSection {
  const element = pillars.dayMaster.wxName;
  const { word, say } = strengthOf(pillars);
  const good = goodWords(pillars).filter((each) => age >= GROWN_UP || !NOT_FOR_MINORS.includes(each));
  const easy = good.length > 0 ? `；${good.slice(0, MOST_GOOD).join('、')}这几块更顺` : '';
  return {
    title: '八字底子',
    sub: `${element}命 · 底子${word}`,
    span: null,
    now: '',
    lead: `你是${element}命，底子${say}${easy}${spans && `——下面按同一套生活主题，看八字${spans}`}。`,
    more: selfScene(pillars),
    groups: [],
    note: '上面讲会碰上什么事，这里讲你接不接得住。上面说顺、这里说费力，就慢慢来；上面说要留意、这里说接得住，就不用怕。',
  };
}

/** Students and the very old run no business, and few have children right after school. */
const TOLD_AT: Readonly<Partial<Record<TopicKey, readonly [from: number, to: number]>>> = {
  开店: [23, 75],
  合伙: [23, 75],
  子女: [28, Infinity],
};

const fitting = <Card extends { k: TopicKey }>(cards: readonly Card[], age: number): Card[] =>
  cards.filter(({ k }) => {
    const [from, to] = TOLD_AT[k] ?? [0, Infinity];
    return from <= age && age <= to;
  });

const MOST_CARDS = 6;
type Started = Extract<PlainDecadeVerdict, { started: true }>;

function decadeSection(decade: Started, reader: Reader): PillarSection {
  const { ganzhi, age, ageTo, meta } = decade;
  const nameOf = (k: TopicKey): string => topicName(k, reader.age);
  const cards = fitting(decade.cards, reader.age)
    .slice(0, MOST_CARDS)
    .map((card) => ZWPLAIN.broughtBy(card, reader.age));
  const groups = (['strong', 'none', 'weak'] as const).map((variant) => {
    const alike = cards.filter((card) => card.variant === variant);
    const several = alike.length > 1 ? BZ_VARIANT[variant].replace('这块', '这几块') : BZ_VARIANT[variant];
    return {
      title: several || (alike.length < cards.length ? '其他' : ''),
      cards: alike.map((card) => ({
        key: nameOf(card.k),
        tone: TONES[variant],
        title: card.title,
        reason: card.reason,
        mark: `八字｜${bzMarkOf(card, ganzhi)}。`,
      })),
    };
  });
  return {
    title: '八字 · 这十年',
    sub: '',
    span: 'dx',
    now: `大运 ${ganzhi} · ${age}–${ageTo} 岁`,
    lead: bzPunch(cards, reader.pillars, nameOf),
    more: DECADE_HELP[meta.ganGod],
    groups: groups.filter((group) => group.cards.length > 0),
    note: '',
  };
}

const asOfDecade = (text: string): string => text.replace(/今年|这个阶段/g, '这十年');

function yearSection({ chart, pillars, year, age }: Reader, decade: PillarSection | null): PillarSection {
  const { gender } = chart.input;
  const nameOf = (k: TopicKey): string => topicName(k, age);
  const yearCard = ({ k, variant, title, reason }: PlainCard): PillarCard => ({
    key: nameOf(k),
    tone: TONES[variant],
    title,
    reason,
    mark: '',
  });
  const about = (cards: readonly PlainCard[], said: string): string =>
    cards.length > 0 ? `${cards.map(({ k }) => nameOf(k)).join('、')}：${said}` : '';
  const { meta, ...moved } = ZWPLAIN.plainAll(chart, pillars, { year, age, gender });
  const focus = fitting(moved.focus, age);
  const rest = fitting(moved.rest, age);
  const told = new Set(decade?.groups.flatMap(({ cards }) => cards.map(({ title }) => title)));
  const isTold = ({ title }: PlainCard): boolean => told.has(asOfDecade(title));
  const groups = [
    { title: '重点', cards: focus },
    { title: '其他', cards: rest },
  ].map(({ title, cards }) => ({ title, cards: cards.filter((card) => !isTold(card)).map(yearCard) }));
  const again = [...focus, ...rest].filter(isTold);
  const drive = meta.liu && (age < GROWN_UP ? MINOR_TALK : GOD_TALK)[meta.liu.ganGod];
  // What is always there and doesn't move has nothing to say; 钱上没什么大起落 would even contradict the other view.
  const isQuiet = focus.length + rest.length === 0;
  return {
    title: '八字 · 这一年',
    sub: '',
    span: 'ln',
    now: [year, meta.liunian?.ganzhi].filter(Boolean).join(' '),
    lead: drive ? `今年这股劲是${drive}——和上面的紫微主题一起看，两边同向的那块更值得盯。` : '',
    more: meta.liu ? YEAR_HELP[meta.liu.ganGod] : '',
    groups: groups.filter(({ cards }) => cards.length > 0),
    note: isQuiet
      ? '这一年八字流年没有明显的重点动静，顺着大运走就好。'
      : about(again, '和上面这十年说的一样。'),
  };
}

const FAILED: PillarSection = {
  title: '八字',
  sub: '',
  span: null,
  now: '',
  lead: '八字这一步没算出来，先看紫微这段。',
  more: '',
  groups: [],
  note: '',
};

function sectionsOf(chart: Chart, year: number, withYear: boolean): PillarSection[] {
  const pillars = bzChartOf(chart);
  const age = Math.max(year - chart.solar.y + 1, 1);
  const reader = { chart, pillars, year, age };
  const found = ZWPLAIN.plainDayun(chart, pillars, { age, gender: chart.input.gender });
  const decade = found?.started && found.cards.length > 0 ? decadeSection(found, reader) : null;
  const spans = [decade ? '这十年' : '', withYear ? '这一年' : ''].filter(Boolean).join('和');
  const ofYear = withYear ? attempt(() => yearSection(reader, decade), FAILED) : null;
  return [baseSection(reader, spans), decade, ofYear].filter((section) => section !== null);
}

/** The year decides which decade is shown; its own section only comes where a year is read. */
export const pillarSections = (chart: Chart, year: number, withYear: boolean): PillarSection[] =>
  attempt(() => sectionsOf(chart, year, withYear), [FAILED]);
