/** The six-part sentence: layer, subject, transformation, object, what it means in life, how to use it. */

import { entryOf } from '../core/table.ts';
import { layerOf, palaceOf, splitClause } from './clause.ts';
import { ACT, CLOSING, HUA, LV, PAL, REAL, SHORT } from './texts.ts';

/** What a caller knows about a clause. What is left out is read from the clause's name. */
export interface VoiceMeta {
  /**
   * The clause text itself; frame tries `n`, then `name`, then the first entry of `r`.
   */
  n?: string;
  name?: string;
  r?: readonly string[];
  from?: string;
  to?: string;
  hua?: string;
  act?: string;
  layer?: string;
}

export interface VoiceContext {
  topic?: string;
}

export interface VoiceFrame {
  layer: string;
  from: string;
  fromText: string;
  hua: string;
  huaKey: string;
  act: string;
  actKey: string;
  to: string;
  toText: string;
  raw: string;
  passed: boolean;
}

/**
 * Used when the caller gave subject, object, transformation and action, so the text need not be
 * split. Its blank layer is not read: a given `from` sends frame to layerOf instead.
 */
const NOTHING_MISSING = { layer: '', from: '', hua: '', act: '', to: '' };

/**
 * Each field the caller gives wins over the one read from the clause's name; an empty string
 * counts as left out.
 */
export function frame(clause?: VoiceMeta | string | null): VoiceFrame {
  const meta = typeof clause === 'string' ? { n: clause } : (clause ?? {});
  const raw = meta.n || meta.name || meta.r?.[0] || '';
  const isGiven = meta.from && meta.to && meta.hua && meta.act;
  const parts = isGiven ? NOTHING_MISSING : splitClause(raw);
  const subject = meta.from || parts.from;
  const object = meta.to || parts.to;
  const from = palaceOf(subject) || subject || '未指定主体';
  // A missing object falls back to the subject, so `passed` is the only record that it was
  // missing.
  const to = palaceOf(object) || object || from;
  const huaKey = meta.hua || parts.hua;
  const actKey = meta.act || parts.act;
  const layerKey = meta.layer || (meta.from ? layerOf(meta.from) : parts.layer);
  return {
    layer: entryOf(LV, layerKey) ?? LV[layerOf(layerKey)],
    from,
    fromText: entryOf(PAL, from) ?? from,
    hua: entryOf(HUA, huaKey) ?? '四化（类型未指定）',
    huaKey,
    act: entryOf(ACT, actKey) ?? '入到',
    actKey,
    to,
    toText: entryOf(PAL, to) ?? to,
    raw,
    passed: subject !== '' && object !== '',
  };
}

const isLeaving = (f: VoiceFrame) => f.actKey === '自化' || f.actKey === '射出';

/**
 * The action outranks the transformation: 忌 with 冲 closes as pressing, not as 忌.
 */
function closingKey(f: VoiceFrame): string {
  if (isLeaving(f)) return 'leaving';
  return f.actKey === '冲' || f.actKey === '压' ? 'pressing' : f.huaKey;
}

/**
 * The asked wording begins with 时, so topic 财运 reads 问钱时：…
 */
export function closing(f: VoiceFrame, { topic }: VoiceContext = {}): string {
  const key = closingKey(f);
  const { asked, unasked } = entryOf(CLOSING, key) ?? CLOSING.open;
  return topic ? `问${entryOf(REAL, topic) ?? topic}${asked}` : unasked;
}

/**
 * 科 has no entry because landing words it before looking here.
 */
const ARRIVING: Readonly<Record<string, string>> = { 禄: '给到', 权: '压到', 忌: '缠到' };

/**
 * From 官 to 财 with 禄 gives 给到钱，工作做法这一头。 The test for equal ends must stay first, or a 自化 that
 * returns to its own palace would read as moving somewhere else.
 */
function landing(f: VoiceFrame): string {
  const subject = entryOf(SHORT, f.from) ?? f.fromText;
  const object = entryOf(SHORT, f.to) ?? f.toText;
  if (subject === object) return `${subject}这一头自己叠了一层，事情在原地绕。`;
  if (isLeaving(f)) return `${subject}这一头自己往外走，落在${object}。`;
  if (f.huaKey === '科') return `${subject}这一头，把${object}这边讲清楚。`;
  return `${entryOf(ARRIVING, f.huaKey) ?? '落到'}${object}，${subject}这一头。`;
}

export function human(clause?: VoiceMeta | string | null, context?: VoiceContext): string {
  const f = frame(clause);
  // Without both ends the full sentence would present fallback names as facts, so the raw clause
  // is quoted instead.
  if (!f.passed) return `【表达口径】${f.layer}，主体或对象未写明；${f.raw}。${closing(f, context)}`;
  return (
    `【${f.layer}】以【${f.fromText}】为主体，飞出【${f.hua}】，【${f.act}${f.toText}】；` +
    `现实落点：${landing(f)}${closing(f, context)}`
  );
}
