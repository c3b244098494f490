/** How well the person can take it: the day master's strength and the topic's ten gods. */
import { type TenGod, tenGodOf } from '../../core/wuxing.ts';
import type { BaziChart } from '../bazi-fusion/index.ts';
import { CANG } from '../bazi-fusion/ten-gods.ts';
import { wxBalance } from '../bazi-rules/elements.ts';
import type { PlainLayer } from './layers.ts';
import type { Topic } from './topics.ts';

export interface BzTone {
  tone: 'strong' | 'weak' | 'mid' | 'none';
  /** How many of the topic's ten gods the chart holds. */
  n: number;
  note: string;
  /** The one that the layer brings. */
  god: TenGod | '';
}

/**
 * Shared with the decade cards, so that both give the same reason.
 */
export const LOPSIDED = '五行有偏重';

/**
 * A level outside the four named here and in isWeak, such as 中和, is neither strong nor weak.
 */
export const isStrong = ({ wang: { level } }: BaziChart) => level === '身强' || level === '偏强';
const isWeak = ({ wang: { level } }: BaziChart) => level === '身弱' || level === '偏弱';
export const isLopsided = (b: BaziChart) => wxBalance(b).length > 0;

/**
 * Counts occurrences, not kinds: two 正财 make 2. A god missing from the chart adds 0.
 */
export const countOf = ({ tenGods: { count } }: BaziChart, { gods }: Topic): number =>
  gods.reduce((sum, god) => sum + (count[god] ?? 0), 0);

/**
 * The layer's stem is tried before the stems listed for its branch, so its god wins when several
 * fit.
 */
function broughtBy({ dayMaster }: BaziChart, { gan, branch }: PlainLayer, { gods }: Topic): TenGod | '' {
  const brought = [gan, ...CANG[branch]].map((stem) => tenGodOf(dayMaster.gan, stem));
  return brought.find((god) => gods.includes(god)) ?? '';
}

export function bzTone(b: BaziChart, topic: Topic, layer: PlainLayer | null): BzTone {
  const n = countOf(b, topic);
  // Health returns early and never gives "none"; the layer has no influence on it.
  if (topic.special === 'health') {
    if (isLopsided(b)) return { tone: 'weak', n, note: LOPSIDED, god: '' };
    return { tone: isStrong(b) ? 'strong' : 'mid', n, note: '', god: '' };
  }
  const god = layer ? broughtBy(b, layer, topic) : '';
  // Absence is tested before strength, since a topic without gods says nothing even for a weak
  // person. A strong person needs two gods in the chart or one from the layer: a single one in the
  // chart gives "mid".
  const toneOf = () => {
    if (n === 0 && !god) return 'none';
    if (isWeak(b)) return 'weak';
    return isStrong(b) && (n >= 2 || god) ? 'strong' : 'mid';
  };
  return { tone: toneOf(), n, note: '', god };
}
