/*
 * Finds a palace by role or name and gathers its stars, transformations and aliases into one
 * record. The text lists stars by group, while sha and hua pick from the same stars by name.
 */
import { ZHI } from '../../core/ganzhi.ts';
import { fullName, indexOfPalace, indexOfRole } from '../../core/palaces.ts';
import type { Chart, PalaceName, StarEntry, StarType, Zhi } from '../../core/types.ts';
import { aliasBrief } from '../../flights/zhuan/rotation.ts';

/** What stands in a palace, without a verdict. */

export interface PalaceFact {
  role: PalaceName;
  name: string;
  ganzhi: string;
  branch: Zhi;
  text: string;
  sha: string[];
  /** The birth year's transformations in the palace, such as 太阳化禄. */
  hua: string[];
  alias: { rel: string; sense: string }[];
  daxian: [from: number, to: number];
}

const SHA: readonly string[] = ['擎羊', '陀罗', '火星', '铃星', '地空', '地劫'];

/**
 * The order here is the order in the text; a star of a type not listed is left out of it.
 */
const GROUPS: readonly (readonly [StarType, string])[] = [
  ['main', '主星'],
  ['soft', '吉星'],
  ['tough', '煞星'],
  ['adj', '杂曜'],
];

function starsText(stars: readonly StarEntry[]): string {
  const groups = GROUPS.flatMap(([type, label]) => {
    const own = stars.filter((star) => star.type === type);
    return own.length > 0 ? `${label} ${own.map((star) => star.name + star.brightness).join('、')}` : [];
  });
  // Groups without stars vanish, so a palace with none in these four reads 空宫.
  return groups.join('；') || '空宫';
}

/** The palace under a role such as 夫, or under its name. */
export function palaceFact(
  chart: Partial<Pick<Chart, 'palaces' | 'sihua'>>,
  role: string,
): PalaceFact | null {
  // The role is tried first. Index 0 is a real palace, so only null may count as not found, here
  // and in the checks below.
  const index = indexOfRole(role) ?? indexOfPalace(role);
  const found = index === null ? null : chart.palaces?.[index];
  if (index === null || !found) return null;
  const { name: palace, ganzhi, branch, stars, daxian } = found;
  const name = fullName(palace);
  const names = stars.map((star) => star.name);
  return {
    role: palace,
    name,
    ganzhi,
    branch: ZHI[branch],
    text: `${name}（${ganzhi}）：${starsText(stars)}`,
    sha: names.filter((star) => SHA.includes(star)),
    hua: (chart.sihua ?? [])
      .filter(({ star }) => names.includes(star))
      .map(({ star, type }) => `${star}化${type}`),
    alias: aliasBrief(index, 2),
    daxian,
  };
}
