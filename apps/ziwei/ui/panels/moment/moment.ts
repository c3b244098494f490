import { ZW } from '../../../chart/engine/index.ts';
import type { Branch, Chart } from '../../../core/types.ts';
import type { FormulaResult } from '../../../formula/index.ts';
import { type YunKey, type YunTopicResult, ZWINF } from '../../../topics/infer.ts';
import { yunThemeHasContent } from '../../cards/fortune/clean.ts';
import { clauseOf, inOwnWords } from '../../cards/fortune/topic.ts';
import { monthText } from '../../cards/shared/months.ts';
import { finestLayer } from '../../layer-choice.ts';
import type { UiState, XianContext } from '../../state.ts';
import { dayOfMonth } from '../../year-months.ts';

/** What a chosen month, day or hour brings, in a few everyday words. */

export interface Moment {
  title: string;
  lines: { name: string; text: string }[];
  /** Said when it brings nothing of its own. */
  empty: string;
}

/** The fortune module's block of each layer, and how people call it. */
const BLOCKS = { ls: ['shi', '这个时辰'], lr: ['ri', '这一天'], ly: ['yue', '这个月'] } as const;

const MOST = 3;

/** What anybody can read of themselves: its everyday name, and the nominal ages at which it speaks to them. */
const TOLD: Readonly<Partial<Record<YunKey, readonly [name: string, from: number, to: number]>>> = {
  自身: ['自己', 0, 120],
  福德: ['心情', 0, 120],
  健康: ['身体', 0, 120],
  朋友: ['朋友', 0, 120],
  出外: ['出门', 0, 120],
  学业: ['读书', 0, 21],
  考运: ['考试', 0, 21],
  父母: ['父母', 6, 60],
  双亲: ['爸妈之间', 6, 18],
  感情: ['感情', 18, 70],
  事业: ['工作', 22, 60],
  财运: ['钱', 22, 60],
  田宅: ['家里', 22, 120],
};

interface Wording {
  age: number;
  called: string;
  seed: number;
}

function lineOf(topic: YunTopicResult, { age, called, seed }: Wording): Moment['lines'] {
  const { k, mainPoint } = topic;
  const [name, from, to] = TOLD[k] ?? ['', 1, 0];
  if (!mainPoint || age < from || age > to) return [];
  return [{ name, text: `${inOwnWords(topic, clauseOf(k, mainPoint.t, called), seed)}。` }];
}

/** People know the days on their wall calendar, so these come first. */
function titleOf({ year, ly, lr }: XianContext, hour: Branch | null): string {
  if (!ly) return '';
  const month = monthText(ZW.monthSpan(year, ly.month - 1).text);
  if (!lr) return `${year} 年 ${month}`;
  const date = dayOfMonth(year, ly.month, lr.day);
  const name = `农历${ZW.lunarMonthName(ly.month, false)}${ZW.lunarDayName(lr.day)}`;
  const day = date ? `${date.y} 年 ${date.m}/${date.d}（${name}）` : `${year} 年 ${month}，第 ${lr.day} 天`;
  return hour === null ? day : `${day} ${ZW.SHICHEN[hour].label}`;
}

export function momentOf(
  chart: Chart,
  ctx: XianContext,
  formulas: () => FormulaResult,
  chosen: UiState,
): Moment | null {
  const { lyMonth, lrDay, lsHour } = chosen;
  const layer = finestLayer(chosen);
  if (layer === 'ben' || layer === 'dx' || layer === 'ln') return null;
  const [block, called] = BLOCKS[layer];
  const told = ZWINF.yunOf(chart, formulas(), { lnYear: ctx.year, lyMonth, lrDay, lsHour })?.[block];
  const seed = chart.input.lunarDay + (lyMonth ?? 0) + (lrDay ?? 0) + (lsHour ?? 0);
  const lines = (told?.topics ?? [])
    .filter(yunThemeHasContent)
    .toSorted((a, b) => b.weight - a.weight)
    .flatMap((topic) => lineOf(topic, { age: ctx.ln.age, called, seed }))
    .slice(0, MOST);
  return {
    title: titleOf(ctx, lsHour),
    lines,
    empty: lines.length > 0 ? '' : `${called}没有特别的动静，照平常的步子走。`,
  };
}
