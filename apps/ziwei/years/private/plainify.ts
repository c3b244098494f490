import { TERMS } from './terms.ts';

/** A formula's own sentence as somebody would say it who has never heard of formulas. */

/** Only the first word for a span stays: 今年的钱，今年紧 → 今年的钱，紧. */
function onlyFirst(text: string, word: RegExp): string {
  let isFirst = true;
  return text.replace(word, (found) => {
    const kept = isFirst ? found : '';
    isFirst = false;
    return kept;
  });
}

type Step = readonly [found: RegExp, put: string];

const apply = (text: string, steps: readonly Step[]): string =>
  steps.reduce((said, [found, put]) => said.replace(found, put), text);

const LABELS: readonly Step[] = [
  [/^[^：:]{0,10}(?:公式|篇)[一二三]?[：:]\s*/, ''],
  [/^[^：:]{1,14}[：:]\s*(?=[^：:]{4})/, ''],
  [/（[^）]{0,80}）/g, ''],
  [/\([^)]{0,80}\)/g, ''],
];

const OWNED = '(?=自己|另一半|工作|钱|孩子|身体)';

const JOINTS: readonly Step[] = [
  [new RegExp(`今年${OWNED}`, 'g'), '今年的'],
  [new RegExp(`这十年${OWNED}`, 'g'), '这十年的'],
];

/** What the exchange of words leaves crooked, and asides that tell how to judge rather than what happens. */
const POLISH: readonly Step[] = [
  [/你你/g, '你'],
  [/^[^，。；：]{0,16}即[^，。；]{0,18}[，。；]\s*/, ''],
  [/[，；]\s*主(?=[一-龥])/g, '，表示'],
  [/^主(?=[一-龥]{2})/, '表示'],
  [/[；;][^；。]{0,40}(?:但也|也有人|不过|反之)[^；。]{0,40}/g, ''],
  [/^这一年的/, ''],
  [/放弃而不坚持/g, '容易放掉、不坚持'],
  [/有天生的科倾向/g, '有天生的科，倾向'],
  [/有天生的忌倾向/g, '有天生的忌，倾向'],
  [/性能力强健[^。；]*/g, '情欲旺，身体上的需求强'],
  [/需求大/g, '需求强'],
  [/性方面.{0,10}关照/g, '亲近'],
  [/摸身体/g, '亲近'],
  [/[；;][^；。]{0,30}(?:同论|比较凶|以此类推|照此类推)[^；。]{0,20}/g, ''],
  [/^[或若][^，。]{0,20}[，,]/, ''],
];

const ENDS: readonly Step[] = [
  [/[；;]\s*$/, ''],
  [/[、，]\s*$/, ''],
  [/\s{2,}/g, ' '],
];

/** Two placements of stars set side by side compare people; they tell of nobody. */
const COMPARES = /命带.{1,6}而.{1,6}带|或命带/;

function rewrite(text: string): string {
  let said = apply(text, LABELS);
  for (const [term, plain] of TERMS) said = said.replaceAll(term, plain);
  said = apply(said, JOINTS);
  said = onlyFirst(said, /这一年的|今年的|这一年|今年/g);
  said = onlyFirst(said, /这十年的|这十年/g);
  said = apply(said, POLISH);
  return COMPARES.test(said) ? '' : apply(said, ENDS).trim();
}

/** The rule base's sentences are few, and come again every year. */
const known = new Map<string, string>();

/** Empty for a sentence that can't be told to anybody. */
export function plainify(text: string): string {
  const before = known.get(text);
  if (before !== undefined) return before;
  const said = rewrite(text);
  known.set(text, said);
  return said;
}
