/*
 * Holds the fixed opening and builds the steps keyed 一, 二 and 三 from the birth transformations
 * alone. The first lists them and weighs on whose side they fall, the second follows the 忌 to the
 * palace opposite, and the third looks for palaces that hold more than one. The search for the 忌
 * and for palaces with both 禄 and 忌 is shared with the closing steps, so a change here also
 * reaches the verdict and the links.
 */
import { ZHI } from '../../core/ganzhi.ts';
import { opposite, palaceAt } from '../../core/palaces.ts';
import type { Landed } from '../../core/sihua.ts';
import type { Palace } from '../../core/types.ts';
import { BN } from './born-texts.ts';
import { matterOf, sayOf } from './palace-texts.ts';
import { isOwnSide, nameOf, type ProcedureStep, type Reading, starsOf, typesOf } from './reading.ts';

/** The opening, and the three steps that read the chart of the birth alone. */

export const OPENING: ProcedureStep = {
  k: '起',
  title: '起手：先答三句，别急着断',
  body:
    '先不看盘，先答三句：现在做什么工作？以前做过什么？是替人做事，还是自己做？' +
    '跟盘上对得上，后面的话就作数；对不上就先停在这里，多半是出生的时辰要重新定。' +
    '这三句也听得出一个人的「频率」，也就是眼下听得进多少：',
  items: [
    '对得上（高频）：心里早就明白，只要把时候说准，一两句就够。',
    '半对（中频）：愿意听道理，给个方向，再讲清楚为什么。',
    '对不上（低频）：绕着同一件事打转，话还听不进去，这时不硬劝。',
    '三句答完，先问最想看哪一块，说不上来再帮着挑；十二宫别一口气倒完，问到哪里看到哪里。',
    '同一张盘的人很多，课上一个月就收到好几张一样的。盘上看得出一生走哪条路，看不出祖上和自己积下的福，所以没有一句能说死。',
  ],
};

export const bornHere = ({ home, type }: Landed): string => sayOf(BN[matterOf(home)][type]);

/**
 * The wording counts on four transformations: three or four at home, two as an even split, and one
 * or none as mostly with others.
 */
function sideOf(birth: readonly Landed[]): string {
  const own = birth.filter(isOwnSide).length;
  if (own >= 3) return '三颗以上落在自己的宫里（命、财、官、田、疾、福），好处和力气都握在自己手上。';
  return own === 2
    ? '一半在自己这边，一半在别人那边：自己的力气够用，要做成还得有人搭手。'
    : '大多落在别人的宫里，要别人给了力气才使得出来，好处最后也多半归了别人。';
}

export function natalStep({ chart, birth }: Reading): ProcedureStep {
  const [life] = chart.palaces;
  const place = `命宫在${ZHI[life.branch]}（${life.ganzhi}），${starsOf(life)}。`;
  return {
    k: '一',
    title: '先看本命：星性与生年四化',
    body: `${place}生年四化四颗，${sideOf(birth)}`,
    items: birth.map(
      (hua) =>
        `${hua.type}：${hua.star} 落在${nameOf(hua.home)}（${ZHI[hua.home.branch]}）——${bornHere(hua)}`,
    ),
  };
}

/**
 * Undefined when the birth layer has no 忌, so callers must be ready for that.
 */
export const birthJi = ({ birth }: Reading): Landed | undefined => birth.find(({ type }) => type === '忌');

export function jiStep(reading: Reading): ProcedureStep {
  const step = { k: '二', title: '论命找忌：忌才是要论的东西' };
  const ji = birthJi(reading);
  if (!ji)
    return { ...step, body: '这张盘没有生年忌，就从生年的禄、权、科和各宫宫干的飞化看起。', items: [] };
  // The palace across is found through its branch, not through its place in the list of palaces.
  const across = nameOf(palaceAt(reading.chart, opposite(ji.home.branch)));
  const side = isOwnSide(ji)
    ? '这件事最后得自己扛，推不掉，也没有人能替你了结。'
    : '成不成要看别人，也容易被别人拖住，到手的未必留得下。';
  return {
    ...step,
    body: `生年忌在${nameOf(ji.home)}（${ji.star}），对着${across}。${side}它正对着${across}——${across}所管的事，会跟着起波折。`,
    items: ['忌不是灾，是这一块生来就缺一点：肯去补，就当练本事；一直不补，才会拖成灾。'],
  };
}

interface DoubledPalace {
  palace: Palace;
  held: Landed[];
}

/**
 * Groups by palace object, in the order in which the palaces first appear. With 禄 and 忌 in 财帛 and
 * the other two apart, one group of two is left.
 */
function doubledPalaces({ birth }: Reading): DoubledPalace[] {
  const palaces = [...new Set(birth.map(({ home }) => home))];
  return palaces
    .map((palace) => ({ palace, held: birth.filter(({ home }) => home === palace) }))
    .filter(({ held }) => held.length > 1);
}

/** Where 禄 and 忌 of the birth year meet, without 宫. */
export const sweetAndBitter = (reading: Reading): string[] =>
  doubledPalaces(reading)
    .filter(({ held }) => held.some(({ type }) => type === '禄') && held.some(({ type }) => type === '忌'))
    .map(({ palace }) => matterOf(palace));

export function doubleStep(reading: Reading): ProcedureStep {
  // Shared by both outcomes, which add only their body; the list of items stays empty.
  const step = { k: '三', title: '看双象：一宫两化就是两件事', items: [] };
  const doubled = doubledPalaces(reading);
  if (doubled.length === 0) return { ...step, body: '四个四化各占一个宫，一件一件对得上，看法直接。' };
  const list = doubled
    .map(({ palace, held }) => `${matterOf(palace)}宫同时有${held.length}个（${typesOf(held)}）`)
    .join('；');
  // These palaces are a subset of the doubled ones, so the warning names only palaces already in
  // the list. A palace with 权 and 科 is listed without a warning.
  const mixed = sweetAndBitter(reading);
  const warning =
    mixed.length > 0
      ? `其中${mixed.join('、')}宫又有禄又有忌：禄补不了忌，要当成两个忌压在一起，先甜后苦，凡事留条退路。`
      : '';
  return {
    ...step,
    body: `生年四化有叠：${list}。两化同宫就是两件事一起来，先分清它们是互相帮忙，还是互相拆台。${warning}`,
  };
}
