/** One line in one plain sentence: who does what, and where it is felt. */

import { entryOf } from '../../core/table.ts';
import type { Role } from '../../core/types.ts';
import type { WholeLifeLine } from '../wholelife/index.ts';
import { actName } from './acts.ts';
import { type AgeBand, isMinor, KID_WHO } from './bands.ts';
import { PUPIL_ACTION, THEME_ACTION } from './texts/actions.ts';
import { BODY_ON_MONEY, DEST_OBJ, GEN, GENERIC_FLOW, KID_ROLE, ON_ITSELF } from './texts/general.ts';
import type { Actions, ActName, FlowKey, LandingTable, RoleLetter, SelfName } from './texts/keys.ts';
import { HUA } from './texts/landings.ts';
import { KID_HUA } from './texts/pupil-landings.ts';
import { SPILL } from './texts/spill.ts';
import { SRC_SUB, SRC_YOU, TO_YOU } from './texts/to-you.ts';

/** What a sentence needs to know. Without an age it is told the first way there is. */
export type Told = Pick<WholeLifeLine, 'type' | 'act' | 'toRole' | 'base' | 'rel' | 'who'> & {
  readonly age?: number;
};

type MaybeBand = AgeBand | null | undefined;

const letterOf = (role: Role): RoleLetter => (role === '奴' ? '友' : role);

function flowKeyOf({ type, act }: Told): FlowKey {
  if (act === '冲') return type === '权' ? '权冲' : '忌冲';
  return type === '忌' ? '忌入' : type;
}

const sourceOf = ({ base, rel }: Told): string => `${base}|${rel}`;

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

/** Words that don't belong to an age. */
const UNFIT: readonly (readonly [from: number, to: number, words: RegExp])[] = [
  [0, 22, /正财和工作|身体这一步/],
  [61, Number.POSITIVE_INFINITY, /工作|工资/],
  [76, Number.POSITIVE_INFINITY, /感情/],
];
const fits = (text: string, age: number | undefined): boolean =>
  age === undefined || !UNFIT.some(([from, to, words]) => from <= age && age <= to && words.test(text));

const TOPIC_ALIAS: Readonly<Record<string, string>> = { 夫妻感情: '感情', 父母感情: '父母', 投资: '财运' };
export const aliasOf = (topic: string): string => entryOf(TOPIC_ALIAS, topic) ?? topic;

function toYou(topic: string, line: Told, flow: FlowKey): string | undefined {
  if (line.toRole !== '命') return undefined;
  const alias = aliasOf(topic);
  const isStudy = alias === '学业' || alias === '考运';
  const said = isStudy ? undefined : entryOf(SRC_YOU, sourceOf(line))?.[flow];
  return said ? srcSubject(topic, line) + said : entryOf(TO_YOU[flow], alias);
}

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

/** Trouble reaches on into the place where it lands. A romance that has gone leaves nothing behind. */
function spillOf(topic: string, { toRole, age }: Told, flow: FlowKey, action: string): string {
  const reaches = flow === '权冲' || flow === '忌入' || (flow === '忌冲' && topic !== '桃花');
  if (!reaches || toRole === OWN_ROLE[topic]) return '';
  const clause = entryOf(SPILL, topic)?.[toRole];
  return clause && fits(clause, age) && !action.includes(clause.slice(0, 2)) ? `，${clause}` : '';
}

function actionIn(table: Readonly<Record<string, Actions>>, topic: string, line: Told): string | undefined {
  const actions = entryOf(table, topic)?.[flowKeyOf(line)];
  return actions?.[(line.age ?? 0) % actions.length];
}

/** The last resort: the subject, and what the transformation does to the object. */
function generalOf(topic: string, line: Told, act: ActName): string {
  const subject = srcSubject(topic, line);
  const object = DEST_OBJ[letterOf(line.toRole)];
  if (subject === '身体' && object === '钱') return subject + BODY_ON_MONEY[act];
  if (/正财|钱/.test(subject) && object === '钱') return '钱在自己手里转，有进项';
  if (subject.includes(object)) return subject + ON_ITSELF[act];
  const isGood = act === '禄入' && !/钱|工作|合伙/.test(object);
  return subject + (isGood ? '让{d}跟着得好处' : GENERIC_FLOW[act]).replaceAll('{d}', object);
}

const landingIn = (
  table: Readonly<Record<string, LandingTable>>,
  topic: string,
  line: Told,
  act: ActName,
): string | undefined => entryOf(table, topic)?.[act][letterOf(line.toRole)];

const isLanding = (act: ActName | SelfName): act is ActName => !act.endsWith('自化');

const ownWay = (
  table: Readonly<Record<string, LandingTable>>,
  topic: string,
  act: SelfName,
): string | undefined => (act === '忌自化' || act === '科自化' ? entryOf(table, topic)?.[act] : undefined);

const isSaid = (text: string | undefined): text is string => Boolean(text);

/** What the young are told of matters that are their own. */
const PUPIL_TOPICS = Object.keys(KID_HUA);

function pupilTellings(topic: string, line: Told): string[] {
  const act = actName(line.type, line.act);
  if (!isLanding(act))
    return [ownWay(KID_HUA, topic, act) ?? `自己想放开，${act === '忌自化' ? '反而留不住' : '不较劲'}`];
  const letter = letterOf(line.toRole);
  const general = GEN[act][letter]
    .replaceAll('{w}', entryOf(KID_WHO, topic) ?? line.who)
    .replaceAll('{r}', KID_ROLE[letter]);
  return [
    landingIn(KID_HUA, topic, line, act) ?? landingIn(HUA, topic, line, act) ?? general,
    actionIn(PUPIL_ACTION, topic, line),
  ].filter(isSaid);
}

function adultTellings(topic: string, line: Told): string[] {
  const act = actName(line.type, line.act);
  if (!isLanding(act)) {
    const subject = srcSubject(topic, line);
    const isBody = topic === '健康' || subject.includes('身体');
    return [isBody ? '身上这点事你想不管，反而拖住' : `${subject}这块你想撒手，反而放不下`];
  }
  const flow = flowKeyOf(line);
  const onYou = toYou(topic, line, flow);
  const action = actionIn(THEME_ACTION, topic, line);
  const tellings = [
    onYou && fits(onYou, line.age) ? onYou : undefined,
    action && action + spillOf(topic, line, flow, action),
    landingIn(HUA, topic, line, act),
    // Grown students share a pupil's sentences.
    action ? undefined : landingIn(KID_HUA, topic, line, act),
    action ? undefined : actionIn(PUPIL_ACTION, topic, line),
  ].filter(isSaid);
  return tellings.length > 0 ? tellings : [generalOf(topic, line, act)];
}

/** The ways to tell a line, the first one first. Every second year begins with the last, so that no two sound alike. */
function tellingsOf(topic: string, line: Told, band: MaybeBand): string[] {
  const isPupil = isMinor(band) && PUPIL_TOPICS.includes(topic);
  const tellings = isPupil ? pupilTellings(topic, line) : adultTellings(topic, line);
  return (line.age ?? 0) % 2 === 0 ? tellings : tellings.reverse();
}

export const huaLine = (topic: string, line: Told, band?: MaybeBand): string =>
  tellingsOf(topic, line, band)[0] ?? '';

/** Lines that are read one below the other, each in words of its own as long as there are any. */
export function huaLines(topic: string, lines: readonly Told[], band: MaybeBand): string[] {
  const said = new Set<string>();
  return lines.map((line) => {
    const tellings = tellingsOf(topic, line, band);
    const telling = tellings.find((text) => !said.has(text)) ?? tellings[0] ?? '';
    said.add(telling);
    return telling;
  });
}
