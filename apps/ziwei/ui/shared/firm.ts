import { harden } from '../../years/private/harden.ts';

/** Readings say outright what they have to say: their sentences lose the hedges that modules put around them. */

const HEDGE = /参考|定论|断定|娱乐|民俗|文化研究|为准|不宜据此/;
/** Whoever is sent to somebody for help is sent there in full, and what counts for one year alone says so. */
const WHOLE = /医生|医院|律师|热线|报警|只作当年/;

const firmText = (text: string): string =>
  text.length > 5 && HEDGE.test(text) && !WHOLE.test(text) ? harden(text) || text : text;

const isPlain = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** What a card is about to show, with all its texts made firm. */
export function firm<Model>(model: Model): Model {
  if (typeof model === 'string') return firmText(model) as Model;
  if (Array.isArray(model)) return model.map(firm) as Model;
  if (!isPlain(model)) return model;
  return Object.fromEntries(Object.entries(model).map(([key, value]) => [key, firm(value)])) as Model;
}
