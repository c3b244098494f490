/**
 * The twelve palaces: what they are called, how they face each other, and the ways to one of them.
 *
 * A role (life, siblings, partner …) is a place in the order of `PALACES`; a branch is a place on the board.
 * In every layer of time the roles run backward from the branch that serves as its life palace.
 */
import { branchOf } from './ganzhi.ts';
import { perChart } from './memory.ts';
import type { Branch, Chart, Palace, PalaceName, Role, RoleIndex, Twelve } from './types.ts';

/** Only the life palace carries 宫 in its name. */
export const PALACES: Twelve<PalaceName> = [
  '命宫',
  '兄弟',
  '夫妻',
  '子女',
  '财帛',
  '疾厄',
  '迁移',
  '交友',
  '官禄',
  '田宅',
  '福德',
  '父母',
];

/** Plain words for people who know no chart. */
export const PAL_LIFE = {
  命宫: '自己',
  兄弟: '兄弟姐妹',
  夫妻: '感情和伴侣',
  子女: '孩子',
  财帛: '收入和钱',
  疾厄: '身体',
  迁移: '在外跑动',
  交友: '朋友和同事',
  官禄: '工作和事业',
  田宅: '房子和家',
  福德: '心情和享受',
  父母: '长辈和文书',
} satisfies Record<PalaceName, string>;

export const ROLES: Twelve<Role> = ['命', '兄', '夫', '子', '财', '疾', '迁', '奴', '官', '田', '福', '父'];

/** Where each branch lies by the compass. */
export const DIR12: Twelve<string> = [
  '正北',
  '北偏东',
  '东北偏东',
  '正东',
  '东南偏东',
  '东南偏南',
  '正南',
  '南偏西',
  '西南偏西',
  '正西',
  '西偏北',
  '西北偏北',
];

/** The board in reading order, around its centre. */
export const BOARD_ORDER: Twelve<Branch> = [5, 6, 7, 8, 4, 9, 3, 10, 2, 1, 0, 11];

const names: readonly string[] = PALACES;
const roles: readonly string[] = ROLES;

const indexIn = (list: readonly string[], text: string): RoleIndex | null => {
  const index = list.indexOf(text);
  return index < 0 ? null : branchOf(index);
};
/** 财 → 4. */
export const indexOfRole = (text: string): RoleIndex | null => indexIn(roles, text);
/** 财帛 → 4. */
export const indexOfPalace = (text: string): RoleIndex | null => indexIn(names, text);

/** A之B, the B of A: 兄之财 (4 on from 1) falls on 疾. */
export const relative = (...steps: readonly number[]): RoleIndex =>
  branchOf(steps.reduce((sum, step) => sum + step, 0));

/** Where a role stands once a layer has its life palace, and which role stands on a branch. */
export const branchOfRole = (life: Branch, role: number): Branch => branchOf(life - role);
export const roleOn = (life: Branch, branch: number): RoleIndex => branchOf(life - branch);

/** Across the board, for a branch as for a role. */
export const opposite = (place: Branch): Branch => branchOf(place + 6);

/** 三方: the two places that stand in a triangle with this one. */
export const trines = (place: Branch): [Branch, Branch] => [branchOf(place + 4), branchOf(place - 4)];

/** How a star's landing touches a palace: inside it, from the palace opposite, or from a triangle. */
export function relation(landing: Branch, palace: Branch): '入' | '冲' | '照' | '' {
  if (landing === palace) return '入';
  if (opposite(landing) === palace) return '冲';
  return trines(landing).includes(palace) ? '照' : '';
}

export const palaceAt = (chart: Pick<Chart, 'palaces' | 'mingBranch'>, branch: Branch): Palace =>
  chart.palaces[roleOn(chart.mingBranch, branch)];

export const palaceOf = ({ palaces }: Pick<Chart, 'palaces'>, name: PalaceName): Palace =>
  palaces[branchOf(PALACES.indexOf(name))];

export type FullName = '命宫' | `${Exclude<PalaceName, '命宫'>}宫`;

/** 官禄 → 官禄宫; 命宫 stays. */
export const fullName = (name: PalaceName): FullName => (name === '命宫' ? name : `${name}宫`);

export const mainStars = ({ stars }: Pick<Palace, 'stars'>): string[] =>
  stars.filter(({ type }) => type === 'main').map(({ name }) => name);

/** The main stars by which a palace is read: an empty one borrows those that face it. */
export function starsSeen(chart: Pick<Chart, 'palaces' | 'mingBranch'>, name: PalaceName): string[] {
  const palace = palaceOf(chart, name);
  const own = mainStars(palace);
  return own.length > 0 ? own : mainStars(palaceAt(chart, opposite(palace.branch)));
}

/** Which of these stars stand in one of the palaces, in the order of the list. */
export const starsAmong = <Name extends string>(
  palaces: readonly Pick<Palace, 'stars'>[],
  names: readonly Name[],
): Name[] => names.filter((name) => palaces.some(({ stars }) => stars.some((star) => star.name === name)));

/** The palace that each star of the chart stands in, by the star's name. */
export const starHomes = perChart(
  (chart: Pick<Chart, 'palaces'>): ReadonlyMap<string, Palace> =>
    new Map(chart.palaces.flatMap((palace) => palace.stars.map((star) => [star.name, palace] as const))),
);
