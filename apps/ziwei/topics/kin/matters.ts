/** 立太极: a relative's palace is taken as their life palace, and their matters are counted from it. */

import { ZW } from '../../chart/engine/index.ts';
import { fullName, mainStars, opposite, PALACES, palaceAt, palaceOf, relative } from '../../core/palaces.ts';
import { askedYear, type KinMatter, type KinWho } from '../../core/questions.ts';
import { type Landed, landed } from '../../core/sihua.ts';
import { entryOf } from '../../core/table.ts';
import type { Branch, Chart, Palace, PalaceName, StarType, YearLayer } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { baseYear, yearWord } from '../shared/chart.ts';
import type { AskOptions, Insight, InsightLine } from '../shared/insight.ts';
import { STAR_TRADE } from './star-trades.ts';
import { type TradeEntry, tradeEntry } from './trade.ts';

/** `role`: whom the palace stands for; siblings share the mother's. */
const KIN = {
  父: { called: '父亲', base: '父母', role: '父' },
  母: { called: '母亲', base: '兄弟', role: '母' },
  配偶: { called: '配偶', base: '夫妻', role: '配偶' },
  子女: { called: '子女', base: '子女', role: '子女' },
  兄弟: { called: '兄弟姐妹', base: '兄弟', role: '母' },
} satisfies Record<KinWho, { called: string; base: PalaceName; role: string }>;

/**
 * Where each matter lies when counted from the relative's own palace, as it would from 命宫 for the
 * asker.
 */
const KIN_ROLE = { 事业: '官禄', 财运: '财帛', 健康: '疾厄' } satisfies Record<KinMatter, PalaceName>;

const NOTE = '六亲的事以「立太极」取宫：先以那一位的宫为命，再找对应的事宫。';

export interface KinTopicInsight extends Insight {
  kind: 'kinTopic';
  who: KinWho;
  topic: KinMatter;
  palace: PalaceName;
  branch: Branch;
  trade: TradeEntry | null;
  note: string;
}

/** The palace that holds a role for whoever the base palace stands for. */
export const relPalace = (chart: Chart, base: PalaceName, role: PalaceName): Palace =>
  palaceOf(chart, PALACES[relative(PALACES.indexOf(base), PALACES.indexOf(role))]);

/**
 * Gives an empty string when no star of the type is there; the callers rely on that to leave out a
 * whole sentence or line.
 */
const starsOf = ({ stars }: Palace, type: StarType, most: number): string =>
  stars
    .filter((star) => star.type === type)
    .slice(0, most)
    .map(({ name }) => name)
    .join('、');

/**
 * Main stars are told with their brightness, if they have one. A palace without main stars borrows
 * those of the palace opposite, and if that has none either only 空宫 is said.
 */
function seatOf(chart: Chart, palace: Palace): string {
  const own = palace.stars.filter(({ type }) => type === 'main');
  if (own.length > 0) {
    return own.map(({ name, brightness }) => name + (brightness && `（${brightness}）`)).join('、');
  }
  const facing = palaceAt(chart, opposite(palace.branch));
  const borrowed = mainStars(facing).join('、');
  return borrowed ? `空宫，借对宫${fullName(facing.name)}的${borrowed}看` : '空宫';
}

/** The matter's palace, and whose matter it is. */
interface Matter {
  palace: Palace;
  /**
   * Already the full name for the text, and not the key that `relPalace` counts with.
   */
  base: string;
  role: string;
}

/** What is said after the opening that all matters share. */
interface Told {
  head: string;
  detail: string;
  lines: InsightLine[];
}

/**
 * Reads the palace alone and needs no year, as work is told for life.
 */
function work({ palace, base, role }: Matter): Told {
  const [name, main] = [fullName(palace.name), mainStars(palace)];
  // The first main star with an entry decides the trade; stars without one are passed over. The
  // evidence lines still show up to two main stars.
  const trade = main.flatMap((star) => entryOf(STAR_TRADE, star) ?? [])[0];
  const [soft, tough] = [starsOf(palace, 'soft', 2), starsOf(palace, 'tough', 2)];
  return {
    head: trade ? `行当偏${trade}` : '这一宫没有主星，工作性质随环境走，多借对宫看',
    detail:
      `立太极取法：以${base}为「${role}之命」，顺着数到「官禄」，就是${name}。` +
      (soft && `宫里有${soft}，人事上有人帮。`) +
      (tough && `见${tough}，这行当里有硬仗要打。`),
    lines: [
      ...main.slice(0, 2).map((star) => ({
        t: `${star}在${name}：${entryOf(STAR_TRADE, star) ?? '性质随三方定'}`,
        w: 1,
      })),
      ...(tough ? [{ t: `见${tough}：过程不轻松`, w: -1 }] : []),
    ],
  };
}

/** A year, how the answer calls it, and what it sends into the matter's palace or opposite to it. */
interface AskedYear {
  layer: YearLayer;
  when: string;
  hits: (Landed & { isInside: boolean })[];
}

/**
 * Keeps what the year sends into the palace or its opposite and marks which of the two it was. As
 * the comparison is by identity, `palace` must come from this same chart.
 */
function yearFor(chart: Chart, palace: Palace, q: string, base: number): AskedYear {
  const { year } = askedYear(q, base);
  const layer = ZW.liunian(chart, year);
  const hits = landed(chart, layer.sihua)
    .filter(({ home }) => home === palace || home.branch === opposite(palace.branch))
    .map((hua) => ({ ...hua, isInside: hua.home === palace }));
  return { layer, when: yearWord(year, base), hits };
}

const told = (hits: readonly Landed[]): string => hits.map(({ star, type }) => `${star}化${type}`).join('、');

/**
 * 忌 counts from inside and from across alike, whereas `pressure` takes 权 from across only. Both
 * give an empty string for none, which is what the sentences below test.
 */
const troubles = ({ hits }: AskedYear): string => told(hits.filter(({ type }) => type === '忌'));
const pressure = ({ hits }: AskedYear): string =>
  told(hits.filter(({ type, isInside }) => type === '权' && !isInside));

/**
 * The order is the ranking: 忌, then 权 from across, then whatever else came. With the father's
 * money in 子女, 巨门 in 田宅 opposite and 天同 in 子女, the year 2027 brings 天同化权 inside and 巨门化忌 across,
 * and the 忌 is what is told.
 */
function moneyIn(year: AskedYear, name: string): string {
  const [ji, quan] = [troubles(year), pressure(year)];
  if (ji) return `${year.when}有${ji}压在这一宫，进项会紧。`;
  if (quan) return `${year.when}${quan}落在对宫，压着${name}，钱被事、被人牵着走。`;
  return year.hits.length > 0
    ? `${year.when}${told(year.hits)}进来，是能进钱的年份。`
    : `${year.when}没有四化落到这一宫，按常年的路子走。`;
}

/**
 * A hit weighs 1 only when it is inside and not 忌; from across even 禄 weighs -1. Three hits and
 * one line for tough stars make four, the most that `kinTopicNote` lets through.
 */
function money({ palace, base }: Matter, year: AskedYear): Told {
  const [name, tough] = [fullName(palace.name), starsOf(palace, 'tough', 2)];
  return {
    head: moneyIn(year, name),
    detail:
      `立太极取法：以${base}立太极，「财帛」这一宫就是${name}；` +
      `再看${year.layer.year} ${year.layer.ganzhi} 年的四化有没有落进来。` +
      (tough && `宫见${tough}，本钱别压太满。`),
    lines: [
      ...year.hits.slice(0, 3).map(({ star, type, isInside }) => ({
        t: `${star}化${type}${isInside ? '入' : '冲/压'}${name}`,
        w: type === '忌' || !isInside ? -1 : 1,
      })),
      ...(tough ? [{ t: `见${tough}：破耗口`, w: -1 }] : []),
    ],
  };
}

/**
 * There is no sentence for a good year: 禄 or 科 reads like no hit at all, since health is only
 * asked whether something presses on it.
 */
function bodyIn(year: AskedYear, name: string): string {
  const [ji, quan] = [troubles(year), pressure(year)];
  if (ji) return `${year.when}${ji}冲在这里，要提醒他去查。`;
  return quan
    ? `${year.when}${quan}落在对宫，压着${name}，是硬撑出来的累。`
    : `${year.when}没有化忌落进来，按常年的样子保养即可。`;
}

/**
 * The year shapes the head only; the detail and the lines come from the stars of the palace. Up to
 * two tough stars are named in the detail and three in the evidence. The line on constitution
 * weighs 0, so it counts neither for nor against.
 */
function body({ palace, base }: Matter, year: AskedYear): Told {
  const name = fullName(palace.name);
  const tough = starsOf(palace, 'tough', 2);
  const [star] = mainStars(palace);
  return {
    head: bodyIn(year, name),
    detail:
      `立太极取法：以${base}立太极，「疾厄」这一宫就是${name}。` +
      (tough ? `宫坐${tough}，本就是容易出状况的位置。` : '宫性平顺，不必过度紧张。') +
      '这一层只能指方向，不是诊断。',
    lines: [
      ...(tough ? [{ t: `${starsOf(palace, 'tough', 3)}在${name}：易有状况`, w: -1 }] : []),
      ...(star ? [{ t: `体质根源在${star}，按这一路调养`, w: 0 }] : []),
    ],
  };
}

const OPENING = { 事业: '做什么', 财运: '的生意', 健康: '的身体' } satisfies Record<KinMatter, string>;

export function kinTopicNote(
  chart: Chart,
  result: Pick<FormulaResult, 'liunianYear'> | null | undefined,
  who: KinWho,
  topic: KinMatter,
  { q = '' }: AskOptions = {},
): KinTopicInsight {
  const { called, base, role } = KIN[who];
  // Counts two steps round the twelve palaces: for the father's work 父母 is 11 and 官禄 is 8, 19 less
  // 12 is 7, which is 交友. For the mother 兄弟 is 1, and 1 + 8 = 9 is 田宅.
  const palace = relPalace(chart, base, KIN_ROLE[topic]);
  const matter: Matter = { palace, base: fullName(base), role };
  // A function and not a value, so that the year is worked out only for money and health.
  const year = () => yearFor(chart, palace, q, baseYear(result));
  const { head, detail, lines } =
    topic === '事业' ? work(matter) : (topic === '财运' ? money : body)(matter, year());
  // Stands between the opening and the head of the matter. Heads from `work` have no 。 at the end
  // and those on money and health do, so the ending is evened out below to exactly one.
  const seat = `看「${role}之${KIN_ROLE[topic]}」，落在${fullName(palace.name)}，坐${seatOf(chart, palace)}。`;
  return {
    kind: 'kinTopic',
    who,
    topic,
    palace: palace.name,
    branch: palace.branch,
    head: `${called}${OPENING[topic]}：${seat}${head.replace(/。?$/, '。')}`,
    detail,
    trade: tradeEntry(chart, base),
    lines: lines.slice(0, 4),
    note: NOTE,
  };
}
