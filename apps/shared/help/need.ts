/** Whether somebody needs people rather than a reading. */
import { simplified } from '../simplified.ts';
import { FUN, LOSS, THINGS, TROUBLE, UNMISTAKABLE } from './words.ts';

const BETWEEN =
  '[快点早马上真的好就现在去一起再也怎么要直接还总都很太这样继续又了是着已经实感觉得每天最近晚]*';

const oneOf = (words: string): string => words.trim().split(/\s+/).join('|').replaceAll('…', BETWEEN);

const fun = new RegExp(oneOf(FUN), 'g');
const ofThings = new RegExp(`[^，]*(${oneOf(THINGS)})[^，]*`, 'g');
const unmistakable = new RegExp(oneOf(UNMISTAKABLE));
const trouble = new RegExp(oneOf(TROUBLE));
const loss = new RegExp(oneOf(LOSS));

/** Where it is unmistakable, help stands in place of the reading; where it is possible, as a line above it. */
export type Need = 'unmistakable' | 'possible';

export function needOf(question: string): Need | null {
  const said = simplified(question.normalize('NFKC').toLowerCase())
    .replace(/[^\p{L}\p{N}]+/gu, '，')
    .replace(fun, '〇');
  if (unmistakable.test(said)) return 'unmistakable';
  return trouble.test(said) || loss.test(said.replace(ofThings, '')) ? 'possible' : null;
}
