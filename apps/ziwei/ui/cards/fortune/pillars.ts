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
import {
  DECADE_TALK,
  OTHER_WORDS,
  STEM_SAY,
  STRENGTH_SAY,
  STRONG_SAY,
  USE_SAY,
  VARIANT_SAY,
  YEAR_TALK,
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

export const bzMarkOf = (
  { god, note, variant }: Pick<PlainDecadeCard, 'god' | 'note' | 'variant'>,
  ganzhi: string,
): string => [`大运${ganzhi}`, god && `引动${god}`, note].filter(Boolean).join('，') + MARKS[variant];

/** Most people are helped by the same gods: the one that a birth itself holds most of is the person's own. */
export function useOf({ xiyong, tenGods: { count } }: BaziChart): string {
  const [most] = xiyong.xiyong
    .flatMap(({ gods }) => gods)
    .toSorted((a, b) => (count[b] ?? 0) - (count[a] ?? 0));
  return most ? `；${USE_SAY[most]}` : '';
}

function strengthOf({ wang: { level, ling, shi } }: BaziChart): string {
  if (level === '偏强') return STRONG_SAY.middling;
  if (level !== '身强') return STRENGTH_SAY[level];
  if (ling >= 3) return STRONG_SAY.season;
  return shi >= 2 ? STRONG_SAY.company : STRONG_SAY.roots;
}

function baseSection({ pillars }: Reader): PillarSection {
  const { dayMaster } = pillars;
  return {
    title: '八字底子',
    sub: '',
    span: null,
    now: '',
    lead: `你是${dayMaster.wxName}命，${STEM_SAY[dayMaster.gan]}。${strengthOf(pillars)}${useOf(pillars)}。`,
    groups: [],
    note: '上面讲会碰上什么事，这里讲你接不接得住。上面说顺、这里说费力，就慢慢来；上面说要留意、这里说接得住，就不用怕。',
  };
}

const wordOf = ({ k, plain }: Pick<PlainCard, 'k' | 'plain'>, age: number): string =>
  OTHER_WORDS.find((row) => row.k === k && row.from <= age && age <= row.to)?.word ?? plain;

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

/** What the decade itself brings: health stands as it was born, and a shop is told with money. */
const isOfDecade = ({ k, god, variant }: PlainDecadeCard): boolean =>
  k !== '开店' && (god !== '' || variant === 'weak');

const MOST_CARDS = 6;
type Started = Extract<PlainDecadeVerdict, { started: true }>;

function decadeSection(decade: Started, reader: Reader): PillarSection {
  const { ganzhi, age, ageTo, meta } = decade;
  const cards = fitting(decade.cards, reader.age).filter(isOfDecade).slice(0, MOST_CARDS);
  const groups = (['strong', 'none', 'weak'] as const).map((variant) => ({
    title: VARIANT_SAY[variant],
    cards: cards
      .filter((card) => card.variant === variant)
      .map((card) => ({
        key: wordOf(card, reader.age),
        tone: TONES[variant],
        title: card.title,
        reason: card.reason,
        mark: `八字｜${bzMarkOf(card, ganzhi)}。`,
      })),
  }));
  return {
    title: '八字 · 这十年',
    sub: '',
    span: 'dx',
    now: `大运 ${ganzhi} · ${age}–${ageTo} 岁`,
    lead: DECADE_TALK[meta.ganGod],
    groups: groups.filter((group) => group.cards.length > 0),
    note: '',
  };
}

const asOfDecade = (text: string): string => text.replace(/今年|这个阶段/g, '这十年');

function yearSection({ chart, pillars, year, age }: Reader, decade: PillarSection | null): PillarSection {
  const { gender } = chart.input;
  const { meta, focus, rest } = ZWPLAIN.plainAll(chart, pillars, { year, age, gender });
  const told = new Set(decade?.groups.flatMap(({ cards }) => cards.map(({ title }) => title)));
  const news = (cards: readonly PlainCard[]): PillarCard[] =>
    fitting(cards, age)
      .filter(({ title }) => !told.has(asOfDecade(title)))
      .map((card) => ({
        key: wordOf(card, age),
        tone: TONES[card.variant],
        title: card.title,
        reason: card.reason,
        mark: '',
      }));
  const groups = [news(focus), news(rest)]
    .filter((cards) => cards.length > 0)
    .map((cards, i) => ({ title: i === 0 ? '先看这几样' : '也有动静的', cards }));
  return {
    title: '八字 · 这一年',
    sub: '',
    span: 'ln',
    now: [year, meta.liunian?.ganzhi].filter(Boolean).join(' '),
    lead: meta.liu ? YEAR_TALK[meta.liu.ganGod] : '',
    groups,
    note: groups.length > 0 ? '' : '别的事照这十年的步子走就好。',
  };
}

const FAILED: PillarSection = {
  title: '八字',
  sub: '',
  span: null,
  now: '',
  lead: '八字这一步没算出来，先看紫微这段。',
  groups: [],
  note: '',
};

function sectionsOf(chart: Chart, year: number, withYear: boolean): PillarSection[] {
  const pillars = bzChartOf(chart);
  const age = Math.max(year - chart.solar.y + 1, 1);
  const reader = { chart, pillars, year, age };
  const found = ZWPLAIN.plainDayun(chart, pillars, { age, gender: chart.input.gender });
  const decade = found?.started && found.cards.length > 0 ? decadeSection(found, reader) : null;
  const ofYear = withYear ? attempt(() => yearSection(reader, decade), FAILED) : null;
  return [baseSection(reader), decade, ofYear].filter((section) => section !== null);
}

/** The year decides which decade is shown; its own section only comes where a year is read. */
export const pillarSections = (chart: Chart, year: number, withYear: boolean): PillarSection[] =>
  attempt(() => sectionsOf(chart, year, withYear), [FAILED]);
