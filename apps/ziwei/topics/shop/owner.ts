/** The owner's four pillars by the lunar birth date, and how a stem serves the owner's own element. */

import { branchOf, dayGanzhiIndex, GAN, hourStemOf, monthStemOf, stemOf, ZHI } from '../../core/ganzhi.ts';
import type { Branch, Chart, Element, Stem } from '../../core/types.ts';
import {
  CONTROLLED,
  CONTROLLER,
  GAN_WX,
  PRODUCED,
  PRODUCER,
  relationOf,
  SAME,
  WX,
} from '../../core/wuxing.ts';

export interface Pillar {
  g: Stem;
  z: Branch;
  txt: string;
}

export interface OwnerPillars {
  year: Pillar;
  month: Pillar;
  day: Pillar;
  hour: Pillar;
  /** The element of the day's stem, which stands for the owner. */
  dayWx: Element;
  txt: string;
}

const pillar = (g: Stem, z: Branch): Pillar => ({ g, z, txt: GAN[g] + ZHI[z] });

export const elementOf = (stem: Stem): Element => WX[GAN_WX[stem]];

export function baziOf({ input, solar }: Pick<Chart, 'input' | 'solar'>): OwnerPillars {
  const year = pillar(stemOf(input.lunarYear - 4), branchOf(input.lunarYear - 4));
  const monthZhi = branchOf(input.lunarMonth + 1);
  const month = pillar(monthStemOf(year.g, monthZhi), monthZhi);
  const dayGz = dayGanzhiIndex(solar.y, solar.m, solar.d);
  const day = pillar(stemOf(dayGz), branchOf(dayGz));
  const hour = pillar(hourStemOf(day.g, input.hourZhi), input.hourZhi);
  const txt = [year, month, day, hour].map((one) => one.txt).join(' ');
  return { year, month, day, hour, dayWx: elementOf(day.g), txt };
}

const SERVES = { [SAME]: 1, [PRODUCER]: 1.5, [CONTROLLER]: -1.5, [PRODUCED]: 0, [CONTROLLED]: 0.5 } as const;

const relationTo = (owner: OwnerPillars, stem: Stem) => relationOf(GAN_WX[owner.day.g], GAN_WX[stem]);

/** What a stem is worth to the owner. */
export const wxScore = (stem: Stem, owner: OwnerPillars): number => SERVES[relationTo(owner, stem)];

export const controlsOwner = (stem: Stem, owner: OwnerPillars): boolean =>
  relationTo(owner, stem) === CONTROLLER;
