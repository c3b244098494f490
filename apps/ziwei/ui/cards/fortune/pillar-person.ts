import type { BaziChart } from '../../../pillars/bazi-fusion/index.ts';
import { type PlainDecadeCard, type TopicKey, ZWPLAIN } from '../../../pillars/plain/index.ts';
import { STEM_SAY, STRENGTH_SAY, STRONG_SAY, USE_SAY, XI_WORD } from './pillar-texts.ts';

/** What the four pillars say of one person rather than of everybody. */

const withoutStop = (text: string): string => text.replace(/。$/, '');

/** Health speaks in every decade, and not everybody has children, exams or a shop. */
const LAST_NAMED: readonly string[] = ['健康', '子女', '考运', '开店'];

/** How much of a topic's ten gods somebody is born with, so that not everybody hears of the same one. */
function innate(key: string, { tenGods: { count } }: BaziChart): number {
  const gods = ZWPLAIN.TOPICS.find(({ k }) => k === key)?.gods ?? [];
  if (LAST_NAMED.includes(key)) return -1;
  return gods.reduce((sum, god) => sum + (count[god] ?? 0), 0) / gods.length;
}

/** What the decade comes to: what tires most, else what goes best. */
export function bzPunch(
  cards: readonly Pick<PlainDecadeCard, 'k' | 'title' | 'variant'>[],
  pillars: BaziChart,
  nameOf: (k: TopicKey) => string = (k) => k,
): string {
  const [weak, alsoWeak] = cards.filter(({ variant }) => variant === 'weak');
  const [strong] = cards
    .filter(({ variant }) => variant === 'strong')
    .toSorted((a, b) => innate(b.k, pillars) - innate(a.k, pillars));
  const said = ({ title }: { title: string }): string => withoutStop(title).replace(/^这十年的?/, '');
  if (weak) {
    const keys = [weak, ...(alsoWeak ? [alsoWeak] : [])].map(({ k }) => nameOf(k)).join('、');
    return `这十年八字最吃力的是${keys}——${said(weak)}，先稳住这块。`;
  }
  if (strong) return `这十年八字最顺的是${nameOf(strong.k)}——${said(strong)}，该借的力在这块。`;
  return cards.length > 0 ? '这十年八字没有明显的偏枯，按命局平着走，机会看你怎么接。' : '';
}

/** Most charts are helped by the same gods: those that the birth itself holds are the person's own. */
export function goodWords({ xiyong, tenGods: { count } }: BaziChart): string[] {
  const held = new Map<string, number>();
  for (const god of xiyong.xiyong.flatMap(({ gods }) => gods)) {
    held.set(XI_WORD[god], (held.get(XI_WORD[god]) ?? 0) + (count[god] ?? 0));
  }
  return [...held].toSorted(([, a], [, b]) => b - a).map(([word]) => word);
}

function strengthScene({ wang: { level, ling, shi } }: BaziChart): string {
  if (level === '偏强') return STRONG_SAY.middling;
  if (level !== '身强') return STRENGTH_SAY[level];
  if (ling >= 3) return STRONG_SAY.season;
  return shi >= 2 ? STRONG_SAY.company : STRONG_SAY.roots;
}

/** Somebody in a picture, and where their strength is well spent. */
export function selfScene(pillars: BaziChart): string {
  const { dayMaster, xiyong, tenGods } = pillars;
  const [most] = xiyong.xiyong
    .flatMap(({ gods }) => gods)
    .toSorted((a, b) => (tenGods.count[b] ?? 0) - (tenGods.count[a] ?? 0));
  const use = most ? `；${USE_SAY[most]}` : '';
  return `你${STEM_SAY[dayMaster.gan]}。${strengthScene(pillars)}${use}。`;
}
