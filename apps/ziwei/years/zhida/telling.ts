/** One line of a year in one plain sentence: who does what to whom. */

import { entryOf } from '../../core/table.ts';
import type { Role } from '../../core/types.ts';
import type { WholeLifeLine } from '../wholelife/index.ts';
import { actName } from './acts.ts';
import { type AgeBand, isYoung, KID_WHO } from './bands.ts';
import { THEME_ACTION } from './texts/actions.ts';
import { BODY_ON_MONEY, DEST_OBJ, GEN, GENERIC_FLOW, KID_ROLE, ON_ITSELF } from './texts/general.ts';
import type { ActName, FlowKey, LandingTable, RoleLetter, SelfName } from './texts/keys.ts';
import { HUA } from './texts/landings.ts';
import { KID_HUA } from './texts/pupil-landings.ts';
import { SPILL } from './texts/spill.ts';
import { SRC_SUB, SRC_YOU, TO_YOU } from './texts/to-you.ts';

/** What a sentence needs to know. */
export type Told = Pick<WholeLifeLine, 'type' | 'act' | 'toRole' | 'base' | 'rel' | 'who'>;

/**
 * The text tables are keyed by 友 where roles say 奴, so a role has to pass through here before any
 * lookup by letter.
 */
const letterOf = (role: Role): RoleLetter => (role === '奴' ? '友' : role);

/**
 * Callers deal with 自化 first, so what isn't 冲 counts as 入. Only 忌 keeps the act in its key: 禄
 * entering is plain 禄, 忌 entering is 忌入.
 */
function flowKeyOf({ type, act }: Told): FlowKey {
  if (act === '冲') return type === '权' ? '权冲' : '忌冲';
  return type === '忌' ? '忌入' : type;
}

const sourceOf = ({ base, rel }: Told): string => `${base}|${rel}`;

/**
 * Picks who the sentence is about. The topic's own cases come before the table by source, because
 * one source is called differently under different topics: 命|田 is 房子的事 only under 投资.
 */
function srcSubject(topic: string, line: Told): string {
  const source = sourceOf(line);
  if ((topic === '学业' || topic === '考运') && line.base === '命') return '读书、考试';
  if (topic === '子女' && source === '命|子') return '孩子';
  if (topic === '投资' && source === '命|田') return '房子的事';
  if (topic === '出外' && source === '命|迁') return '出门在外的行程';
  if (topic === '朋友' && source === '命|奴') return '朋友或同事';
  const isPartner = source === '奴|财' || source === '奴|官';
  // 合伙人 is used where they press or strike: 奴|财 with 权入 qualifies, while with 忌入 it goes on to the
  // table.
  if (isPartner && (line.act === '冲' || line.type === '权')) return '合伙人';
  return entryOf(SRC_SUB, source) ?? (line.who || '这件事');
}

const TOPIC_ALIAS: Readonly<Record<string, string>> = { 夫妻感情: '感情', 父母感情: '父母', 投资: '财运' };
/**
 * Lets topics share sentences: 投资 has no key of its own in such a lookup and reads those of 财运. A
 * topic without an alias stands for itself.
 */
export const aliasOf = (topic: string): string => entryOf(TOPIC_ALIAS, topic) ?? topic;

/** What a line does when it comes upon the person themselves; follows the subject. */
function toYou(topic: string, line: Told, flow: FlowKey): string | undefined {
  // Undefined sends flowSay on to the next table.
  if (line.toRole !== '命') return undefined;
  const alias = aliasOf(topic);
  const isStudy = alias === '学业' || alias === '考运';
  // The sentence for the exact source wins over the one for the topic. Study topics skip the
  // first, as their subject may already have been replaced by 读书、考试.
  return (isStudy ? undefined : entryOf(SRC_YOU, sourceOf(line))?.[flow]) ?? entryOf(TO_YOU[flow], alias);
}

/**
 * The palace a theme is mainly about. A blow landing there is already what the sentence tells, so
 * withSpill adds nothing to it.
 */
const OWN_ROLE: Readonly<Record<string, Role>> = {
  财运: '财',
  事业: '官',
  健康: '疾',
  父母感情: '父',
  夫妻感情: '夫',
  桃花: '夫',
  投资: '田',
  合伙: '奴',
  学业: '官',
  出外: '迁',
  子女: '子',
};

/** Trouble that lands outside the theme's own palace reaches on into that part of life. */
function withSpill(topic: string, { toRole }: Told, flow: FlowKey, action: string): string {
  const isTrouble = flow === '忌冲' || flow === '权冲' || flow === '忌入';
  const spill = entryOf(SPILL, topic)?.[toRole];
  // The comparison of the first two characters keeps the sentence from naming the same part of
  // life twice.
  if (!isTrouble || !spill || toRole === OWN_ROLE[topic] || action.includes(spill.slice(0, 2))) return action;
  return `${action}，${spill}`;
}

/** The last resort: the subject, and what the transformation does to the object. */
function generalOf(subject: string, line: Told, act: ActName): string {
  const object = DEST_OBJ[letterOf(line.toRole)];
  if (subject === '身体' && object === '钱') return subject + BODY_ON_MONEY[act];
  const isGain = act === '禄入' || act === '科入';
  if (isGain && /正财|钱/.test(subject) && object === '钱') return '钱在自己手里转，有进项';
  // A subject that already contains the object, such as one with 钱 landing on 钱, would otherwise
  // act upon itself in the sentence.
  if (subject.includes(object)) return subject + ON_ITSELF[act];
  const isGood = act === '禄入' && !/钱|工作|合伙/.test(object);
  return subject + (isGood ? '让{d}跟着得好处' : GENERIC_FLOW[act]).replaceAll('{d}', object);
}

function landingIn(
  table: Readonly<Record<string, LandingTable>>,
  topic: string,
  line: Told,
  act: ActName,
): string | undefined {
  // Any missing step, be it topic, act or letter, gives undefined, so callers can chain tables
  // with ??.
  return entryOf(table, topic)?.[act]?.[letterOf(line.toRole)];
}

/**
 * Besides testing, it narrows the type: after the early return, `act` can index tables that have
 * no 自化 entries.
 */
const isSelf = (act: ActName | SelfName): act is SelfName => act.endsWith('自化');

/**
 * Goes from the most specific wording to the most general: 自化, a landing on 命, the theme's action,
 * the landing tables, and last a sentence put together from parts. A theme with an action for this
 * flow never reaches the landing tables.
 */
function flowSay(topic: string, line: Told): string {
  const act = actName(line.type, line.act);
  const subject = srcSubject(topic, line);
  if (isSelf(act)) {
    const isBody = topic === '健康' || subject.includes('身体');
    return isBody ? '身上这点事你想不管，反而拖住' : `${subject}这块你想撒手，反而放不下`;
  }
  const flow = flowKeyOf(line);
  const onYou = toYou(topic, line, flow);
  if (onYou) return subject + onYou;
  if (topic === '桃花' && flow === '忌冲' && subject.includes('桃花'))
    return `${subject}跟你错开，这段缘分散了`;
  const action = entryOf(THEME_ACTION, topic)?.[flow];
  if (action) return withSpill(topic, line, flow, action);
  // Grown students share a pupil's sentences.
  return (
    landingIn(HUA, topic, line, act) ?? landingIn(KID_HUA, topic, line, act) ?? generalOf(subject, line, act)
  );
}

/**
 * Reached only for a young band and a topic that KID_HUA knows. The pupil's table is asked before
 * HUA, the reverse of flowSay, and GEN fills whatever gap is left.
 */
function pupilSay(topic: string, line: Told): string {
  const act = actName(line.type, line.act);
  if (isSelf(act)) {
    // Only 忌自化 and 科自化 are looked up; 禄 and 权 go straight to the general sentence, which ends in
    // 不较劲.
    const own = act === '忌自化' || act === '科自化' ? entryOf(KID_HUA, topic)?.[act] : undefined;
    return own ?? `自己想放开，${act === '忌自化' ? '反而留不住' : '不较劲'}`;
  }
  const letter = letterOf(line.toRole);
  return (
    landingIn(KID_HUA, topic, line, act) ??
    landingIn(HUA, topic, line, act) ??
    GEN[act][letter]
      .replaceAll('{w}', entryOf(KID_WHO, topic) ?? (line.who || '这件事'))
      .replaceAll('{r}', KID_ROLE[letter])
  );
}

/** What concerns a young person is told in words of their own. */
export const huaLine = (topic: string, line: Told, band?: AgeBand | null): string =>
  isYoung(band) && Object.hasOwn(KID_HUA, topic) ? pupilSay(topic, line) : flowSay(topic, line);
