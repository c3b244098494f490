/** The sentences that the tables have for one line: who does what, and where it is felt. */

import { entryOf } from '../../core/table.ts';
import type { Role } from '../../core/types.ts';
import type { WholeLifeLine } from '../wholelife/index.ts';
import { KID_WHO } from './bands.ts';
import { fitsAge } from './fits-age.ts';
import { PUPIL_ACTION, THEME_ACTION } from './texts/actions.ts';
import { BODY_ON_MONEY, DEST_OBJ, GEN, GENERIC_FLOW, KID_ROLE, ON_ITSELF } from './texts/general.ts';
import type { Actions, ActName, FlowKey, LandingTable, RoleLetter, SelfName } from './texts/keys.ts';
import { HUA } from './texts/landings.ts';
import { KID_HUA } from './texts/pupil-landings.ts';
import { SETTLED_ACTION, SETTLED_LANDING } from './texts/settled.ts';
import { FAR_SPILL, SPILL } from './texts/spill.ts';
import { SRC_SUB, SRC_YOU, TO_YOU } from './texts/to-you.ts';

/** What a sentence needs to know. Without an age it is told the first way there is. */
export type Told = Pick<WholeLifeLine, 'type' | 'act' | 'toRole' | 'base' | 'rel' | 'who'> & {
  /**
   * When absent, isSettledLove counts it as 0, so the wording for settled people is not used.
   */
  readonly age?: number;
};

/**
 * Typed with plain string keys because a topic arrives as any string and may have no entry here.
 */
const themeActions: Readonly<Record<string, Actions>> = THEME_ACTION;
const pupilActions: Readonly<Record<string, Actions>> = PUPIL_ACTION;
const pupilLandings: Readonly<Record<string, LandingTable>> = KID_HUA;

const letterOf = (role: Role): RoleLetter => (role === '奴' ? '友' : role);

/**
 * Joins type and act into the key of the action tables. A 冲 gives 权冲 for 权 and 忌冲 for every other
 * type; otherwise only 忌 is renamed, to 忌入. An act of 自化 is thus treated like 入.
 */
function flowKeyOf({ type, act }: Told): FlowKey {
  if (act === '冲') return type === '权' ? '权冲' : '忌冲';
  return type === '忌' ? '忌入' : type;
}

const sourceOf = ({ base, rel }: Told): string => `${base}|${rel}`;

/**
 * Names who or what acts, from the most special case to the most general: the topic's own wording,
 * then the partner, then SRC_SUB, then `who`, and 这件事 when that is empty. The source 奴|财 with 冲
 * gives 合伙人, but with 忌 and 入 it goes on to SRC_SUB, since a partner is named only for a 冲 or a 权.
 */
function srcSubject(topic: string, line: Told): string {
  const source = sourceOf(line);
  if ((topic === '学业' || topic === '考运') && line.base === '命') return '读书、考试';
  if (topic === '子女' && source === '命|子') return '孩子';
  if (topic === '投资' && source === '命|田') return '房子的事';
  if (topic === '出外' && source === '命|迁') return '出门在外的行程';
  if (topic === '朋友' && source === '命|奴') return '朋友或同事';
  const isPartner = source === '奴|财' || source === '奴|官';
  if (isPartner && (line.act === '冲' || line.type === '权')) return '合伙人';
  return entryOf(SRC_SUB, source) ?? (line.who || '这件事');
}

const TOPIC_ALIAS: Readonly<Record<string, string>> = { 夫妻感情: '感情', 父母感情: '父母', 投资: '财运' };
/**
 * A topic without an alias stands for itself, so 投资 reads the entries of 财运 while 健康 reads its
 * own.
 */
export const aliasOf = (topic: string): string => entryOf(TOPIC_ALIAS, topic) ?? topic;

/**
 * Speaks only for a line that lands on 命. A sentence for the exact source is preferred; study
 * topics skip that step and use the one stored under their alias.
 */
function toYou(topic: string, line: Told, flow: FlowKey): string | undefined {
  if (line.toRole !== '命') return undefined;
  const alias = aliasOf(topic);
  const isStudy = alias === '学业' || alias === '考运';
  const said = isStudy ? undefined : entryOf(SRC_YOU, sourceOf(line))?.[flow];
  // SRC_YOU holds only the predicate, so the subject goes in front; a TO_YOU entry is used as it
  // stands.
  return said ? srcSubject(topic, line) + said : entryOf(TO_YOU[flow], alias);
}

/**
 * The palace that a theme is itself about. Trouble landing there gets no added clause in spillOf.
 * A topic without an entry, such as 朋友, matches no palace, so its clause is not held back for this
 * reason.
 */
export const OWN_ROLE: Readonly<Record<string, Role>> = {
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

/**
 * Trouble is told with what helps in the place where it lands, unless it says so itself. A romance that has gone leaves
 * nothing behind.
 */
function spillOf(
  topic: string,
  { toRole, age }: Told,
  flow: FlowKey,
  action: string,
  isFar: boolean,
): string {
  // Only 权冲, 忌入 and 忌冲 spill over, the last not for 桃花; 禄, 科 and a 权 without 冲 add nothing.
  const reaches = flow === '权冲' || flow === '忌入' || (flow === '忌冲' && topic !== '桃花');
  if (!reaches || toRole === OWN_ROLE[topic]) return '';
  // FAR_SPILL is asked only for the weaker actions, and only where SPILL has no clause for the
  // palace.
  const clause = entryOf(SPILL, topic)?.[toRole] ?? (isFar ? entryOf(FAR_SPILL, topic)?.[toRole] : undefined);
  // The first two characters of the clause stand for its subject: if the action already contains
  // them, the clause is dropped so that nothing is named twice. The result brings its own comma,
  // ready to be appended.
  return clause && fitsAge(clause, age) && !action.includes(clause.slice(0, 2)) ? `，${clause}` : '';
}

/** The last resort: the subject, and what the transformation does to the object. */
export function generalOf(topic: string, line: Told, act: ActName): string {
  const subject = srcSubject(topic, line);
  const object = DEST_OBJ[letterOf(line.toRole)];
  if (subject === '身体' && object === '钱') return subject + BODY_ON_MONEY[act];
  const isGain = act === '禄入' || act === '科入';
  // Must stay ahead of the next test: a subject with 钱 in it contains the object 钱 too, and a gain
  // would then be told as something acting on itself.
  if (isGain && /正财|钱/.test(subject) && object === '钱') return '钱在自己手里转，有进项';
  // 合伙赚的钱 contains the object 钱, so a 忌入 there ends in 自己缠着自己，放不下.
  if (subject.includes(object)) return subject + ON_ITSELF[act];
  // People and places share in a 禄入; money, work and partnership take the wording of GENERIC_FLOW
  // instead.
  const isGood = act === '禄入' && !/钱|工作|合伙/.test(object);
  return subject + (isGood ? '让{d}跟着得好处' : GENERIC_FLOW[act]).replaceAll('{d}', object);
}

const landingIn = (
  table: Readonly<Record<string, LandingTable>>,
  topic: string,
  line: Told,
  act: ActName,
): string | undefined => entryOf(table, topic)?.[act][letterOf(line.toRole)];

/**
 * Lets the compiler tell landings from self-transformations, whose names all end in 自化.
 */
export const isLanding = (act: ActName | SelfName): act is ActName => !act.endsWith('自化');

/**
 * Returns two ways to say it. Only 忌自化 and 科自化 have sentences per topic; 禄自化 and 权自化 go straight
 * to the general one, so 财运 with 禄自化 gives 自己想放开，不较劲.
 */
export function pupilSelf(topic: string, act: SelfName): string[] {
  const own = act === '忌自化' || act === '科自化' ? entryOf(pupilLandings, topic)?.[act] : undefined;
  return [own ?? `自己想放开，${act === '忌自化' ? '反而留不住' : '不较劲'}`, '不必样样求好，慢慢来也做得成'];
}

/** The nominal age from which most people have a partner. */
const SETTLED = 32;

/**
 * The age test applies to 桃花 alone; at 32 it already holds.
 */
const isSettledLove = (topic: string, { age = 0 }: Told): boolean => topic === '桃花' && age >= SETTLED;

/**
 * Also returns two ways, but does not look at which transformation it is.
 */
export function adultSelf(topic: string, line: Told): string[] {
  if (isSettledLove(topic, line)) return [SETTLED_LANDING.忌自化, SETTLED_LANDING.科自化];
  const named = srcSubject(topic, line);
  // A subject that does not suit the age gives way to the line's own `who`.
  const subject = fitsAge(named, line.age) ? named : line.who;
  const isBody = topic === '健康' || subject.includes('身体');
  return isBody
    ? ['身上这点事你想不管，反而拖住', '懒得照顾自己的日子，先早点睡']
    : [`${subject}这块你想撒手，反而放不下`, '提不起劲时先歇一歇，过几天再说'];
}

/** The ways to tell one landing. */
export interface Ways {
  /** Upon the person themselves. */
  readonly onYou: string | undefined;
  /** What the year does in the theme: in full force, then as felt from further off. */
  readonly actions: readonly (string | undefined)[];
  /** What it brings to the place where it lands. */
  readonly landing: string | undefined;
}

/**
 * The landing is sought in the pupils' table, then in the adults', and last built from GEN, so
 * there is always a sentence to fall back on. `onYou` stays undefined even when the line lands on
 * 命.
 */
export function pupilWays(topic: string, line: Told, act: ActName): Ways {
  const letter = letterOf(line.toRole);
  const general = GEN[act][letter]
    .replaceAll('{w}', entryOf(KID_WHO, topic) ?? line.who)
    .replaceAll('{r}', KID_ROLE[letter]);
  return {
    onYou: undefined,
    actions: entryOf(pupilActions, topic)?.[flowKeyOf(line)] ?? [],
    landing: landingIn(KID_HUA, topic, line, act) ?? landingIn(HUA, topic, line, act) ?? general,
  };
}

export function adultWays(topic: string, line: Told, act: ActName): Ways {
  const flow = flowKeyOf(line);
  // Settled people take all their wording for 桃花 from the SETTLED tables, so this returns before
  // any theme table or spill clause is consulted.
  if (isSettledLove(topic, line)) {
    const landing = SETTLED_LANDING[act][letterOf(line.toRole)];
    return { onYou: undefined, actions: SETTLED_ACTION[flow], landing };
  }
  // Undefined when the topic has no adult actions for this flow. That one result decides two
  // things below: the pupils' actions step in, and KID_HUA may supply a landing that HUA lacks.
  // Where actions exist, the first can always take a spill clause, while a later one that already
  // has a comma is left as it is.
  const actions = entryOf(themeActions, topic)?.[flow];
  return {
    onYou: toYou(topic, line, flow),
    // Grown students share a pupil's sentences.
    actions:
      actions?.map((action, i) =>
        i > 0 && action.includes('，') ? action : action + spillOf(topic, line, flow, action, i > 0),
      ) ??
      entryOf(pupilActions, topic)?.[flow] ??
      [],
    landing: landingIn(HUA, topic, line, act) ?? (actions ? undefined : landingIn(KID_HUA, topic, line, act)),
  };
}
