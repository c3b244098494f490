/*
 * Builds the steps keyed 八, 九 and 十 and the sentence that serves as verdict. The question is
 * turned into palaces, and each palace into one line about its stars, flights and birth
 * transformations. The verdict is computed apart from its step, because the caller also returns it
 * by itself. The question step and the links step give null when they have nothing to tell, and
 * the caller drops them.
 */
import { indexOfPalace, indexOfRole } from '../../core/palaces.ts';
import { flightsOf } from '../../core/sihua.ts';
import { entryOf } from '../../core/table.ts';
import type { Palace, Role } from '../../core/types.ts';
import { birthJi, bornHere, sweetAndBitter } from './natal-steps.ts';
import { matterOf, sayOf } from './palace-texts.ts';
import {
  type Asked,
  isOwnSide,
  nameOf,
  type ProcedureStep,
  placesOf,
  type Reading,
  starsOf,
  typesOf,
} from './reading.ts';
import { SELF } from './self-texts.ts';

/** The palaces of the question, the verdict, and how one matter leads to another. */

/** For a question that comes without palaces of its own. */
export const TOPIC_ROLES: Readonly<Record<string, readonly Role[]>> = {
  学业: ['官', '父'],
  感情: ['夫', '命'],
  事业: ['官', '命'],
  财运: ['财', '田'],
  健康: ['疾'],
  家庭: ['父', '兄', '田'],
  子女: ['子'],
  出外: ['迁'],
  是非: ['命', '官'],
  性格: ['命'],
};

function askedPalaces({ chart }: Reading, { topic = '', facts = [] }: Asked): Palace[] {
  // Facts outrank the topic: one fact is enough for the topic to be ignored. A topic outside the
  // table, such as 合伙, falls back to the life palace.
  const indices =
    facts.length > 0
      ? facts.map(({ role }) => indexOfPalace(role))
      : (entryOf(TOPIC_ROLES, topic) ?? ['命']).map(indexOfRole);
  // The set keeps the first of equal indices in order, so 命宫, 夫妻, 命宫 is read as two palaces. A
  // null index is skipped.
  return [...new Set(indices)].flatMap((index) => (index === null ? [] : [chart.palaces[index]]));
}

function palaceLine({ chart, birth }: Reading, palace: Palace): string {
  const flights = flightsOf(chart, palace);
  // Compared by identity, so the palace must be the very object held in the chart, not a copy.
  const leaving = flights.filter(({ home }) => home === palace);
  const sent = flights.filter(({ home }) => home !== palace);
  const [first] = leaving;
  // The heading names all types that stay in the palace, but the explanation is chosen by the
  // first alone.
  const self = first
    ? `这一宫自己往外化${typesOf(leaving)}——${sayOf(SELF[matterOf(palace)][first.type])}`
    : '这一宫自己不往外漏，事情稳稳的，不大会变';
  const out = sent.map(({ type, home }) => `把${type}送到${nameOf(home)}`).join('、');
  const born = birth
    .filter(({ home }) => home === palace)
    .map((hua) => ` 生年${hua.type}就在这一宫：${bornHere(hua)}`)
    .join('');
  return `${nameOf(palace)}（${palace.ganzhi}）${starsOf(palace)}。${self}。${out && `这一宫还会把力量送出去：${out}。`}${born}`;
}

export function askedStep(reading: Reading, asked: Asked): ProcedureStep | null {
  const palaces = askedPalaces(reading, asked);
  if (palaces.length === 0) return null;
  return {
    k: '八',
    title: '落到所问的宫',
    body: `按主题看${palaces.map(nameOf).join('、')}：`,
    items: palaces.map((palace) => palaceLine(reading, palace)),
  };
}

export function toneOf(reading: Reading): string {
  const born = (type: string) => reading.birth.filter((hua) => hua.type === type);
  const [ji, ke, quan] = [born('忌'), born('科'), born('权')];
  const mixed = sweetAndBitter(reading);
  // An empty list also passes this test, which does no harm because the text is used only when
  // there is a 忌.
  const side = ji.every(isOwnSide)
    ? '落在自己这边的宫，事情最后得自己扛，宜守成'
    : '落在别人那边的宫，力气要靠别人给，也容易被人拖累';
  const parts = [
    ji.length > 0 ? `忌在${placesOf(ji)}，${side}` : '',
    mixed.length > 0
      ? `又有禄和忌压在同一宫（${mixed.join('、')}），两个忌叠在一起，先甜后苦，别赌、别押重本`
      : '',
    ke.length > 0 ? `科在${placesOf(ke)}，能缓一缓忌，但只是减几分，不会全消` : '',
    quan.length > 0 ? `权在${placesOf(quan)}，是带责任的那种力量：压力和机会一起来` : '',
  ].filter((part) => part !== '');
  // A 禄 that shares no palace with a 忌 adds no part, so a chart with nothing else ends in the
  // fallback sentence.
  return `${parts.join('；') || '四化平顺，按本命星性和所问那一宫的星曜取舍就行'}。`;
}

export const verdictStep = (tone: string): ProcedureStep => ({
  k: '九',
  title: '断法：先定现象，再谈剧本',
  body: tone,
  items: [
    '课上说，先有现象，后有剧本：哪一年有事、事情多大，盘上看得到；为了谁、花了多少钱、在哪一天，盘上没写，猜也猜不出，那是各人自己的剧本。',
    '所以说到现象就停，比如这一年会破财，不替它编缘故；细节请本人来讲，只核对方向对不对。',
  ],
});

export function linksStep(reading: Reading): ProcedureStep | null {
  const ji = birthJi(reading)?.home.name;
  // The first link opens for a birth 忌 in 疾厄 or for whatever the year lands there; the other two
  // look at the birth 忌 alone. As that sits in one palace, two links at most come together.
  const found = [
    ji === '疾厄' || reading.inYear.some(({ home }) => home.name === '疾厄')
      ? '身体一紧，情绪就差，家里的气氛和两个人的耐性都会跟着变'
      : '',
    ji === '财帛' || ji === '田宅' ? '钱上有压力，工作就不敢松手，回到家也容易没耐性' : '',
    ji === '官禄' ? '工作一忙一卡，陪伴的时间先被牺牲，关系就容易生疏' : '',
  ].filter((link) => link !== '');
  if (found.length === 0) return null;
  return {
    k: '十',
    title: '串起来看：一件事会牵动另一件',
    body: '课上要求几件事连着想：身体、感情、家人、工作，从来不是四件各不相干的事。',
    items: [...found, '反过来也一样：家里安稳，做事就有力气。先补最短的那块板，其余的会跟着松下来。'],
  };
}
