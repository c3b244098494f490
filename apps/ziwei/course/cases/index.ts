/** The course's worked cases, each checked again against the engines. Every person in them is invented. */

import { publish } from '../../fxvoice/publish.ts';
import { birthText, byId, CASES, count, list, tags, withChart } from './rows.ts';
import { chartOf, summary, verify } from './verify.ts';

export type * from './types.ts';

export const ZWCASE = publish(
  'ZWCASE',
  { CASES, byId, count, withChart, tags, list, birthText, chartOf, verify, summary },
  ['birthText', 'summary'],
);

declare module '../../core/registry.ts' {
  interface Optional {
    ZWCASE: typeof ZWCASE;
  }
}
