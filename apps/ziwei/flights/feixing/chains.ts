import { GAN } from '../../core/ganzhi.ts';
import { entryOf } from '../../core/table.ts';
import type { Branch, Hua, PalaceName } from '../../core/types.ts';
import { type FlyChart, type FlyLanding, type FlyRow, pairKey } from './flights.ts';
import { SELF_EXPLAINED, XIANG_PAIR, ZIFEI_TEXT } from './texts.ts';

/** One palace's flights followed further: where its 忌 goes next, and which palaces meet it. */

export type ZhuanjiStep = { from: PalaceName; fromBranch: Branch } & (
  | { stop: true; reason: string }
  | { stop: false; star: string; to: Branch; toName: PalaceName; toGanzhi: string }
);

export interface ChaseEntry {
  branch: Branch;
  name: PalaceName;
  star: string;
  to: Branch;
  toName: PalaceName;
}

export interface JiChase extends ChaseEntry {
  /** Lands in the same palace; otherwise in its opposite. */
  direct: boolean;
}

const rowAt = (fx: FlyChart, branch: Branch): FlyRow | undefined =>
  fx.rows.find((row) => row.branch === branch);

/** 转忌: a transformation has entered this palace, whose own 忌 now carries it on. */
export function zhuanji(fx: FlyChart, branch: Branch): ZhuanjiStep | null {
  const row = rowAt(fx, branch);
  if (!row) return null;
  const at = { from: row.name, fromBranch: branch };
  if (row.self.includes('忌'))
    return { stop: true, ...at, reason: '该宫自化忌（飞星体系：忌出消散、不可转忌；非这里口径）' };
  const ji = row.get('忌');
  if (!ji || ji.kind === 'none') return { stop: true, ...at, reason: '该宫无化忌可转' };
  return { stop: false, ...at, star: ji.star, to: ji.to, toName: ji.toName, toGanzhi: ji.toGanzhi };
}

/** The other palaces' flights of one type that have a landing. */
const othersOf = (fx: FlyChart, branch: Branch, type: Hua): ChaseEntry[] =>
  fx.rows.flatMap((row) => {
    const flight = row.get(type);
    if (row.branch === branch || !flight || flight.kind === 'none') return [];
    return [{ branch: row.branch, name: row.name, star: flight.star, to: flight.to, toName: flight.toName }];
  });

/** 交禄: palaces whose 禄 falls on the same star. */
export function chaseLu(fx: FlyChart, branch: Branch): ChaseEntry[] {
  const lu = rowAt(fx, branch)?.get('禄');
  return othersOf(fx, branch, '禄').filter((other) => other.star === lu?.star);
}

/** 交忌: palaces whose 忌 enters the same palace or its opposite, on whichever star. */
export function chaseJi(fx: FlyChart, branch: Branch): JiChase[] {
  const ji = rowAt(fx, branch)?.get('忌');
  if (!ji || ji.kind === 'none') return [];
  return othersOf(fx, branch, '忌')
    .filter((other) => (other.to - ji.to) % 6 === 0)
    .map((other) => ({ ...other, direct: other.to === ji.to }));
}

function explained(row: FlyRow, { type, star, kind, toName, toGanzhi }: FlyLanding): string {
  const gan = GAN[row.gan];
  if (kind === 'self')
    return `自化${type}：本宫宫干${gan}使${star}自化${type}，此象落回本宫。${SELF_EXPLAINED[type]}`;
  if (kind === 'opposite')
    return `视同自化${type}：${star}化${type}恰落对宫（${toName}），为向心之力，另起缘起。`;
  return `${row.name}干${gan}使${star}化${type}，入${toName}（${toGanzhi}）。`;
}

/** One text for each of the palace's four flights. */
export function explain(fx: FlyChart, branch: Branch) {
  const row = rowAt(fx, branch);
  if (!row) return null;
  return row.items.map((flight) => ({
    type: flight.type,
    star: flight.star,
    kind: flight.kind,
    title: `飞${flight.type}`,
    text: explained(row, flight),
  }));
}

export const zifeiText = (palace: string, type: string): string =>
  entryOf(entryOf<Readonly<Record<string, string>>>(ZIFEI_TEXT, palace), type) ?? '';

export const pairText = (a: Hua, b: Hua): string => XIANG_PAIR[pairKey([a, b])] ?? '';
