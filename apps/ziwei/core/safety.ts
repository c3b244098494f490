import { LINES } from '../../shared/help/texts.ts';

/**
 * Formulas on violence and abuse. Nearly every chart hits one every year, so their names would frighten people
 * for no reason: pages show them all under one neutral title, after everything else, with their advice.
 */
const VIOLENCE = /家暴|性暴力|霸凌|被打|性侵|强暴|强来|SM/;

export const isSafetyAdvice = (formulaName: string): boolean => VIOLENCE.test(formulaName);

export const shownName = (formulaName: string): string =>
  isSafetyAdvice(formulaName) ? '人身安全' : formulaName;

/** Whoever may be in danger is led to a person before anything is read to them. */
export const HELPLINE = `12356 ${LINES[12356]}热线`;
