/*
 * Gathers the fourteen star entries into one table and derives a lookup by name and a count of
 * combinations from it. The lookup is filled once, when the module loads, so the table has to be
 * declared before it.
 */
import type { CourseStar, CourseStarTable } from '../types.ts';
import { STAR_IDEAS } from './concepts.ts';
import { jumen } from './jumen.ts';
import { lianzhen } from './lianzhen.ts';
import { pojun } from './pojun.ts';
import { qisha } from './qisha.ts';
import { taiyang } from './taiyang.ts';
import { taiyin } from './taiyin.ts';
import { tanlang } from './tanlang.ts';
import { tianfu } from './tianfu.ts';
import { tianji } from './tianji.ts';
import { tianliang } from './tianliang.ts';
import { tiantong } from './tiantong.ts';
import { tianxiang } from './tianxiang.ts';
import { wuqu } from './wuqu.ts';
import { ziwei } from './ziwei.ts';

/**
 * The order of the list is checked against ZWJC.ORDER in the tests, so a star can't be moved here
 * alone.
 */
export const STAR: CourseStarTable = {
  source: '课堂课程',
  coreConcepts: STAR_IDEAS,
  stars: [
    ziwei,
    tianji,
    taiyang,
    wuqu,
    tiantong,
    lianzhen,
    tianfu,
    taiyin,
    tanlang,
    jumen,
    tianxiang,
    tianliang,
    qisha,
    pojun,
  ],
};

/** Without a prototype, so that a name from outside finds stars only. */
export const starByName: Readonly<Record<string, CourseStar>> = Object.assign(
  Object.create(null),
  Object.fromEntries(STAR.stars.map((star) => [star.name, star])),
);

/**
 * With six combinations for each of the fourteen stars this gives 84.
 */
export const comboCount = (): number => STAR.stars.reduce((sum, { combos }) => sum + combos.length, 0);
