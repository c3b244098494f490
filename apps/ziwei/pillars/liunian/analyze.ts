/*
 * Judges one year against a chart by joining two sources: a written record for that year and day
 * master, and general texts by the ten god of the year's stem. `analyze` gathers what the person
 * carries, tests the record's formulas against it and fills the gaps from the general texts, so a
 * verdict comes out even without a record. `themes` then passes the events through `safeEvents`
 * for the reader and lays them out by theme.
 */
import type { Stem } from '../../core/types.ts';
import { type TenGod, tenGodOf } from '../../core/wuxing.ts';
import { dayunAt } from '../bazi-fusion/decades.ts';
import type { BaziChart, DayunStep } from '../bazi-fusion/index.ts';
import { liunian } from '../bazi-fusion/pillars.ts';
import { CANG, godName } from '../bazi-fusion/ten-gods.ts';
import { evalFormula, findRule, type Present } from './rules.ts';
import { type EventReader, safeEvents } from './safe-events.ts';
import { GOD_BASE, type GodBase } from './texts.ts';
import { THEME_KEYS, type ThemeKey, type YearEvents, type YearFormula, type YearTone } from './types.ts';

/** The verdict on one solar year for four pillars. */

export interface FiredFormula
  extends Required<Pick<YearFormula, 'name' | 'level' | 'effect' | 'cond' | 'src'>> {
  /** What the person carries of the condition. */
  matched: string[];
}

export interface BaziYearVerdict {
  year: number;
  ganzhi: string;
  ganGod: TenGod;
  zhiGod: TenGod | '';
  hasRule: boolean;
  ruleId: string | null;
  tone: YearTone;
  /** Empty without a record. */
  verdict: string;
  plain: string;
  /** The strongest formula that fired, in a sentence; may be empty. */
  extra: string;
  /** Not yet fit for every reader: see `safeEvents`. */
  events: YearEvents;
  /**
   * Strongest first; `extra` speaks only of the first one.
   */
  fired: FiredFormula[];
  base: GodBase;
  evidence: { flow: string; ruleId: string; tone: YearTone; fired: string[]; caveats: string };
  dayun: string | null;
}

/**
 * Numbers for sorting only; they are not added up.
 */
const LEVEL = { high: 3, mid: 2, low: 1 };

/** The themes that can speak for the whole year. */
const SPEAKERS: readonly ThemeKey[] = [
  '事业',
  '财运',
  '感情',
  '创业',
  '合伙',
  '居宅',
  '名声',
  '贵人',
  '学业',
];

/**
 * Stem and element together, such as 甲木, the form in which the year records name their day master.
 */
export const fullDayName = ({ dayMaster }: Pick<BaziChart, 'dayMaster'>): string =>
  dayMaster.name + dayMaster.wxName;

/** The ten god of a branch's main stem; the empty text for a number that is no branch. */
export const zhiGodOf = (dayGan: Stem, zhi: number): TenGod | '' => godName(dayGan, CANG[zhi]?.[0]);

/**
 * Stems and branches are kept apart as sets of characters, so a repeated one counts once. The
 * decade's pair joins the natal ones, which lets a formula fire on what the person carries only
 * for these ten years.
 */
function presentIn({ pillars }: BaziChart, decade: DayunStep | null): Present {
  const gans = new Set<string>();
  const zhis = new Set<string>();
  for (const { ganzhi } of [
    ...pillars.filter((pillar) => pillar !== undefined),
    ...(decade ? [decade] : []),
  ]) {
    // A pair is a text of two characters, the stem first and the branch second.
    const [gan = '', zhi = ''] = ganzhi;
    gans.add(gan);
    zhis.add(zhi);
  }
  return { gans, zhis };
}

export function analyze(chart: BaziChart, year: number, age: number | null = null): BaziYearVerdict {
  const { ganzhi, gan, zhi } = liunian(year);
  const day = chart.dayMaster;
  const ganGod = tenGodOf(day.gan, gan);
  const zhiGod = zhiGodOf(day.gan, zhi);
  // Without an age the formulas are tested against the natal pillars alone.
  const decade = age === null ? null : dayunAt(chart, age);
  const present = presentIn(chart, decade);

  const rule = findRule(ganzhi, fullDayName(chart));
  // No record means no formulas and an empty list. The sort is stable, so formulas of the same
  // level stay in the order of the record.
  const fired = (rule?.formulas ?? [])
    .flatMap((formula): FiredFormula[] => {
      // The level comes from the evaluation and not from the formula itself, and that is the one
      // sorted by and shown.
      const { hit, matched, level } = evalFormula(formula, present);
      const { name, effect, cond, src } = formula;
      return hit ? [{ name, level, matched, effect, cond, src }] : [];
    })
    .toSorted((a, b) => LEVEL[b.level] - LEVEL[a.level]);

  // Chosen by the stem's god alone; the branch's god does not enter the general texts.
  const base = GOD_BASE[ganGod];
  const tone = rule?.tone ?? base.dir;
  const events = rule?.events ?? {};
  // Undefined when nothing fired, which leaves `extra` empty.
  const [strongest] = fired;
  return {
    year,
    ganzhi,
    ganGod,
    zhiGod,
    hasRule: rule !== null,
    ruleId: rule?.id ?? null,
    tone,
    verdict: rule?.verdict ?? '',
    plain: SPEAKERS.map((theme) => events[theme]).find(Boolean) || rule?.verdict || base.plain,
    extra: strongest ? `另有「${strongest.name}」的信号，${strongest.effect || '要多留意'}` : '',
    events,
    fired,
    base,
    evidence: {
      flow: `${ganzhi} 年 · 日主${day.name} · 天干${ganGod} / 地支${zhiGod}`,
      ruleId: rule?.id ?? '(无对应集，用十神通用)',
      tone,
      fired: fired.map(
        ({ name, level, matched, effect, src }) =>
          `${name}(${level},命中${matched.join('/')}):${effect} [${src}]`,
      ),
      caveats: rule?.caveats ?? '',
    },
    dayun: decade?.ganzhi ?? null,
  };
}

/** A year's verdict with its texts theme by theme, fit for the reader. */
export function themes(chart: BaziChart, year: number, age: number | null = null, reader: EventReader = {}) {
  const verdict = analyze(chart, year, age);
  // The reader is spread last, so an age given there replaces the argument.
  const events = safeEvents(verdict.events, { age, ...reader });
  // Each theme gets a key, with the empty text where nothing was said, so callers can read any
  // theme without a check.
  const topics = Object.fromEntries(THEME_KEYS.map((theme) => [theme, events[theme] ?? ''])) as Record<
    ThemeKey,
    string
  >;
  return { analyze: verdict, topics, safeEvents: events };
}
