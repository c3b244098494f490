/*
 * Assembles the formula reference from its parts. The order of categories is the order shown and
 * searched, and life is spread because it is itself a list of categories.
 */
import type { CourseFormulaTable } from '../types.ts';
import { basics } from './basics.ts';
import { career } from './career.ts';
import { contradictions, practice } from './closing.ts';
import { MECHANICS, MUTAGEN_MEANING, READING_IDEAS } from './ideas.ts';
import { life } from './life.ts';

export const SIHUA: CourseFormulaTable = {
  source: '课堂课程·第三编四化公式',
  coreConcepts: READING_IDEAS,
  mutagenMeaning: MUTAGEN_MEANING,
  mechanics: MECHANICS,
  categories: [basics, career, ...life, contradictions, practice],
};
