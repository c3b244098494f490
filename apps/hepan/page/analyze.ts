/*
 * Turns the state of the form into what stands below it. Both births are read and checked for age
 * first, so a date that isn't past yet, or a person under age, never reaches the pair analysis.
 * Whatever throws on the way is caught and shown as an error message.
 */
import { ZWHH } from '../reading/index.ts';
import { buildPerson } from '../reading/person.ts';
import { untoldOf } from './adults.ts';
import { FALLBACK, type PageState, readPerson, type Shown } from './state.ts';
import { firstShown } from './years.ts';

/** What the page shows for the births in its form. */
export function shownFor(state: PageState, now: Date): Shown {
  try {
    const [first, second] = [readPerson(state, 'a'), readPerson(state, 'b')];
    const people = [buildPerson(first, FALLBACK.a), buildPerson(second, FALLBACK.b)];
    // Date counts months from 0, the births from 1.
    const untold = untoldOf(people, { y: now.getFullYear(), m: now.getMonth() + 1, d: now.getDate() });
    if (untold) return { kind: 'untold', untold };
    const result = ZWHH.analyze(first, second, { baseYear: Number(state.baseYear), span: 16 });
    return { kind: 'result', result, year: firstShown(result.sections[2]) };
  } catch (error) {
    return { kind: 'error', message: error instanceof Error ? error.message : String(error) };
  }
}
