import type { Branch, Chart } from '../../../../core/types.ts';
import type { TopicAnswer } from '../../../../topics/infer.ts';
import { lnYearsInDaxian } from '../../../shared/layers.ts';
import type { XianContext } from '../../../shared/state.ts';

/** Single years of a decade: which one a palace stands for, and what one brings in a sentence. */

/** The first year of the chosen decade whose life palace is the branch. */
export const lnYearOfBranch = (chart: Chart, ctx: Pick<XianContext, 'dx'>, branch: Branch): number | null =>
  lnYearsInDaxian(chart, ctx).get(branch)?.[0] ?? null;

type FlowYear = Extract<TopicAnswer, { kind: 'flow' }>;

export function flowPunch({
  rows,
  lnLife,
}: Pick<FlowYear, 'lnLife'> & { rows: readonly Pick<FlowYear['rows'][number], 'type' | 'say'>[] }): string {
  const says = (['禄', '权', '科', '忌'] as const).flatMap(
    (type) => rows.find((row) => row.type === type)?.say ?? [],
  );
  return says.length > 0 ? `这一年，${says.join('；')}。${lnLife && `这一年重心在${lnLife}这一块。`}` : '';
}
