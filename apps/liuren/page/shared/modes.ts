/** The four ways to cast. */
import type { Mode } from '../../types.ts';

export const MODES = {
  ritime: { name: '日时起课', rule: '日时起课：从大安起农历日，再自日落宫起时辰。' },
  shike: { name: '时刻起课', rule: '时刻起课：从大安起时辰，再自时辰落宫起刻；时辰代表日，刻代表时辰。' },
  number: { name: '数字起课', rule: '数字起课：报数除以六取余，自大安起余数落宫，再起时辰。' },
  zeji: { name: '月日时择吉', rule: '月日时择吉：大安起月 → 月上起日 → 日上起时辰，以时辰落吉宫为吉。' },
} satisfies Record<Mode, { name: string; rule: string }>;

/**
 * Object.keys is typed as string[]; the cast holds because satisfies rejects a missing or an extra
 * mode above.
 */
export const MODE_KEYS = Object.keys(MODES) as Mode[];
