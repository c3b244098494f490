/** Hands a module's text functions out so that whatever they return arrives in the common wording. */

import { polish, readable } from './polish.ts';
import type { VoiceContext, VoiceMeta } from './voice.ts';

/** Fields that hold sentences. Titles, labels and short names are not among them and stay as they are. */
const SENTENCE_FIELDS = new Set(
  (
    'x text why lines note say desc detail tone answer msg phrase v ui verdict lead notes hint advice summary ' +
    'good bad xiang words more points rows items topics facts evidence mods steps base ln dx'
  ).split(' '),
);
/** Whole paragraphs: never taken for a formula. */
const PARAGRAPH_FIELDS = new Set(
  'verdict lead summary answer advice hint notes good bad xiang words more say'.split(' '),
);

type Fields = Record<string, unknown>;
// biome-ignore lint/complexity/noBannedTypes: any function a module may list
type AnyFunction = Function;

interface Call {
  /** What the call's arguments tell about the clause that its text speaks of. */
  meta: VoiceMeta | null;
  context: VoiceContext;
}

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

const looksLikeChart = (value: Fields): boolean =>
  Boolean(value.palaces || value.input) ||
  value.mingBranch !== undefined ||
  (value.branch !== undefined && value.stars !== undefined);

const reword = (text: string, { meta, context }: Call): string => readable(polish(text, meta, context));

function rewordField(text: string, key: string, call: Call): string {
  const isParagraph = PARAGRAPH_FIELDS.has(key) || (!call.meta && text.length > 40 && /[。；]/.test(text));
  return isParagraph ? readable(text) : reword(text, call);
}

/** Copies what it rewords: a function may return a record of its own table, or one that it remembers. */
function rewordValue(value: unknown, key: string, call: Call): unknown {
  if (typeof value === 'string') return rewordField(value, key, call);
  if (Array.isArray(value))
    return value.map((item) => (isRecord(item) ? rewordValue(item, key, call) : item));
  if (!isRecord(value) || looksLikeChart(value)) return value;
  const worded = Object.keys(value)
    .filter((field) => SENTENCE_FIELDS.has(field))
    .map((field) => [field, rewordValue(value[field], field, call)]);
  return { ...value, ...Object.fromEntries(worded) };
}

function rewordResult(result: unknown, name: string, call: Call): unknown {
  if (!Array.isArray(result)) return rewordValue(result, name, call);
  return result.map((item) =>
    typeof item === 'string' ? reword(item, call) : rewordValue(item, name, call),
  );
}

const textOf = (...values: unknown[]): string => String(values.find(Boolean) ?? '');

function metaOfCall(name: string, args: readonly unknown[]): VoiceMeta | null {
  const [first, second, third, fourth, , sixth] = args;
  if (name === 'huaLine' && isRecord(second) && second.type) {
    return {
      from: textOf(second.fromName, second.src, second.fromRole),
      to: textOf(second.toRole, second.toName),
      hua: textOf(second.type),
      act: textOf(second.act),
      layer: textOf(second.fromLayer, second.toLayer),
    };
  }
  if (!second || !third) return null;
  if (name === 'plainOf') {
    const line = isRecord(first) ? first : {};
    return { from: textOf(line.role, line.say), to: textOf(sixth), hua: textOf(second), act: textOf(third) };
  }
  if (name === 'moneyPlain') {
    return { from: '官', to: textOf(fourth, '财'), hua: textOf(second), act: textOf(third) };
  }
  return null;
}

function wrap(name: string, plain: AnyFunction, context: VoiceContext): AnyFunction {
  return function (this: unknown, ...args: unknown[]) {
    const result: unknown = Reflect.apply(plain, this, args);
    return rewordResult(result, name, { meta: metaOfCall(name, args), context });
  };
}

export interface WrapOptions extends VoiceContext {
  /** The text functions; without it, every function. */
  fns?: string | readonly string[];
}

export function wrapExports<Api extends object>(api: Api, { fns, topic = '' }: WrapOptions = {}): Api {
  const listed = typeof fns === 'string' ? [fns] : fns;
  const worded = Object.entries(api).map(([name, value]) =>
    typeof value === 'function' && (listed?.includes(name) ?? true)
      ? [name, wrap(name, value, { topic })]
      : [name, value],
  );
  return Object.fromEntries(worded) as Api;
}
