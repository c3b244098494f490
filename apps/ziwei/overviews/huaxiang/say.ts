import { ROLES } from '../../core/palaces.ts';
import { entryOf } from '../../core/table.ts';
import type { Role } from '../../core/types.ts';
import type { FormulaItem, ZWFORM } from '../../formula/index.ts';
import { LV_NAME, ROLE_FULL, roleLabel } from '../../formula/roles.ts';
import { SCENES, type Scene } from './scenes.ts';

/** One plain sentence for a formula that holds, and its clauses written out in words. */

const scenes: Readonly<Record<string, readonly Scene[]>> = SCENES;

export const sceneOf = (topicKey: string, text: string): string | null =>
  entryOf(scenes, topicKey)?.find(({ m }) => m.test(text))?.t ?? null;

/** Scenes go by name and clause alone: the reading of a formula speaks of 孩子 and 房子 without being about them. */
export const sayOf = (
  topic: { k: string },
  { n, key, rawX: x }: Pick<FormulaItem, 'n' | 'key' | 'rawX'>,
): string =>
  sceneOf(topic.k, `${n} ${key}`) ??
  (x ? `${x.split(/[。；]/)[0]?.trim()}——今年这一条出象，就会照这个方向走。` : `${n} 在这一层出象。`);

const ANY_ROLE = ROLES.join('');
const WORDS = new RegExp(
  [
    `星方?@(?<holders>[${ANY_ROLE}]+)[:：](?<stars>[^&\\s]+)`,
    // The branch 子 is no palace.
    '本命|大限|流年|@支.',
    `(?<layer>[本大流])?(?<role>[${ANY_ROLE}])`,
    '化?(?<type>[禄权科忌])',
  ].join('|'),
  'g',
);

type Parts = Readonly<Partial<Record<'holders' | 'stars' | 'role' | 'type', string>>> & {
  layer?: keyof typeof ZWFORM.LV_NAME;
};

function wordOf(written: string, { holders, stars = '', layer, role, type }: Parts): string {
  if (holders) {
    const palace = holders.length === 1 ? roleLabel(holders) : holders;
    return `${palace}有${stars.replaceAll('|', '／')}`;
  }
  if (role) return (layer ? LV_NAME[layer] : '') + ROLE_FULL[role as Role];
  return type ? `化${type}` : written;
}

/** 夫禄入命 is 夫妻化禄入命宫. */
export const huaText = (clause: string): string =>
  clause.trim().replace(WORDS, (written: string, ...rest) => wordOf(written, rest.at(-1) as Parts));
