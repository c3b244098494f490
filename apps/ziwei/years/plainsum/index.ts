/*
 * Gathers the summary functions of the neighbouring modules into one object and publishes it as
 * `ZWPSUM`, together with a list naming some of its members. Importers get the object through the
 * export, and the registry's types learn of it below.
 */
import { publish } from '../../fxvoice/publish.ts';
import { bodySelf, moneySelf, palaceLine, workSelf } from './matters.ts';
import { auxSelf, auxSelfLines } from './minor.ts';
import { parentSelf, personOf, spouseSelf, starSelfLines } from './persons.ts';
import { baziSelf, baziWorkMoney, parentBazi, spouseBazi } from './pillars.ts';
import { produce } from './sections.ts';
import { yearLines } from './year.ts';

export type { SummaryOptions, SummarySection } from './sections.ts';

/** A person in plain words: character, family, work, love, body, and the year at hand. */
export const ZWPSUM = publish(
  'ZWPSUM',
  {
    produce,
    personOf,
    palaceLine,
    yearLines,
    starSelfLines,
    baziSelf,
    auxSelf,
    auxSelfLines,
    parentSelf,
    parentBazi,
    spouseSelf,
    spouseBazi,
    workSelf,
    moneySelf,
    bodySelf,
    baziWorkMoney,
  },
  [
    'produce',
    'palaceLine',
    'yearLines',
    'starSelfLines',
    'parentSelf',
    'workSelf',
    'moneySelf',
    'bodySelf',
    'baziWorkMoney',
  ],
);

/**
 * Adds a type only, nothing at run time. It follows the object above, so a changed member needs no
 * second edit here.
 */
declare module '../../core/registry.ts' {
  interface Optional {
    ZWPSUM: typeof ZWPSUM;
  }
}
