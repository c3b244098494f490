/*
 * Joins three sets of worked cases into one list and answers questions about it: by id, by tag, by
 * whether a time of birth is given. The filters return new arrays, which hold the same case
 * objects as CASES.
 */
import { BASIC_CASES } from './basic-cases.ts';
import { FORMULA_CASES } from './formula-cases.ts';
import { STAR_CASES } from './star-cases.ts';
import type { CourseCase } from './types.ts';

export const CASES: readonly CourseCase[] = [...FORMULA_CASES, ...STAR_CASES, ...BASIC_CASES];

export const count = (): number => CASES.length;

export const byId = (id: string): CourseCase | null => CASES.find((course) => course.id === id) ?? null;

/**
 * A known hour is the only test here; chartOf may still return null if the engine throws.
 */
export const withChart = (): CourseCase[] => CASES.filter(({ birth }) => birth.hh !== null);

/** In the order in which the cases bring them up. */
export const tags = (): string[] => [...new Set(CASES.flatMap((course) => course.tags))];

export const list = (tag?: string): CourseCase[] =>
  CASES.filter((course) => !tag || tag === '全部' || course.tags.includes(tag));

const two = (n: number): string => String(n).padStart(2, '0');

/** `course` may come from outside, and lack what the library's own cases have. */
export function birthText(course?: Partial<Pick<CourseCase, 'birth'>> | null): string {
  // A year of 0 counts as missing too.
  if (!course?.birth?.y) return '未给出生资料';
  const { y, m, d, hh, mm, gender } = course.birth;
  const time = hh === null ? ' · 时辰未给' : ` ${two(hh)}:${two(mm ?? 0)}`;
  const sex = { f: '女', m: '男' }[gender] ?? '性别未明';
  return `${y}-${two(m)}-${two(d)}${time} · ${sex}`;
}
