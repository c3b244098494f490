/** 立太极: a relative's palace is taken as their life palace, and their matters are counted from it. */

import { ZW } from '../../chart/engine/index.ts';
import { fullName, mainStars, opposite, PALACES, palaceAt, palaceOf, relative } from '../../core/palaces.ts';
import { type Landed, landed } from '../../core/sihua.ts';
import { entryOf } from '../../core/table.ts';
import type { Branch, Chart, Palace, PalaceName, StarType, YearLayer } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { examYear } from '../shared/asked-year.ts';
import { baseYear, hrelOf, isMale } from '../shared/chart.ts';
import type { AskOptions, Insight, InsightLine } from '../shared/insight.ts';
import { YEAR_Q } from '../shared/questions.ts';
import type { KinMatter, KinWho } from './asked.ts';
import {
  CALM_BODY,
  MATTER_NOTE,
  MATTER_OPENING,
  NO_DIAGNOSIS,
  NO_TRADE,
  namedFor,
  TOUGH,
  YEAR_SAY,
  type YearSays,
  type YearWords,
} from './matter-texts.ts';
import { STAR_TRADE } from './star-trades.ts';
import { type TradeEntry, tradeEntry } from './trade.ts';

const KIN_BASE = {
  父母: '父母',
  父: '父母',
  母: '兄弟',
  祖父: '福德',
  祖母: '命宫',
  外公: '命宫',
  外婆: '官禄',
  公: '兄弟',
  婆: '子女',
  配偶: '夫妻',
  孙: '迁移',
  子女: '子女',
  兄弟: '兄弟',
} satisfies Record<KinWho, PalaceName>;

const KIN_ROLE = {
  事业: '官禄',
  财运: '财帛',
  健康: '疾厄',
  学业: '官禄',
  感情: '夫妻',
  出外: '迁移',
} satisfies Record<KinMatter, PalaceName>;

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

const starsOf = ({ stars }: Palace, type: StarType): string[] =>
  stars.filter((star) => star.type === type).map(({ name }) => name);

function seatOf(chart: Chart, palace: Palace): string {
  const own = palace.stars.filter(({ type }) => type === 'main');
  if (own.length > 0) {
    return own.map(({ name, brightness }) => name + (brightness && `（${brightness}）`)).join('、');
  }
  const facing = palaceAt(chart, opposite(palace.branch));
  const borrowed = mainStars(facing).join('、');
  return borrowed ? `空宫，借对宫${fullName(facing.name)}的${borrowed}看` : '空宫';
}

/** Where the asked year touches the matter. */
interface YearTouch {
  layer: YearLayer;
  hits: (Landed & { isInside: boolean })[];
}

function touchIn(chart: Chart, palace: Palace, year: number): YearTouch {
  const layer = ZW.liunian(chart, year);
  const hits = landed(chart, layer.sihua).flatMap((hua) => {
    const isInside = hua.home === palace;
    return isInside || hua.home.branch === opposite(palace.branch) ? [{ ...hua, isInside }] : [];
  });
  return { layer, hits };
}

const ASKS_TRADE = /[做干]什么|干啥|什么(?:工作|职业|行业)|职业/;

const huaText = ({ star, type }: Landed): string => `${star}化${type}`;
const isPressing = ({ type, isInside }: YearTouch['hits'][number]): boolean => type === '权' && !isInside;

function yearSay(topic: KinMatter, { hits }: YearTouch, words: Omit<YearWords, 'stars'>): string {
  const kinds: readonly [keyof YearSays, Landed[]][] = [
    ['stuck', hits.filter(({ type }) => type === '忌')],
    ['pressed', hits.filter(isPressing)],
    ['good', hits],
  ];
  const [kind, told] = kinds.find(([, found]) => found.length > 0) ?? ['quiet', []];
  return YEAR_SAY[topic][kind]({ ...words, stars: told.map(huaText).join('、') });
}

/** What the year does to the palace, as evidence. */
const yearLines = (palace: Palace, { hits }: YearTouch): InsightLine[] =>
  hits.slice(0, 3).map((hua) => ({
    t: `${huaText(hua)}${hua.isInside ? '入' : hrelOf(hua.type, '冲')}${fullName(palace.name)}`,
    w: hua.type === '忌' || isPressing(hua) ? -1 : 1,
  }));

function starLines(topic: KinMatter, palace: Palace): InsightLine[] {
  const name = fullName(palace.name);
  const main = mainStars(palace);
  if (topic === '事业') {
    return main.slice(0, 2).map((star) => ({
      t: `${star}在${name}：${entryOf(STAR_TRADE, star) ?? '性质随三方定'}`,
      w: 1,
    }));
  }
  return topic === '健康' && main[0] ? [{ t: `体质根源在${main[0]}，按这一路调养`, w: 0 }] : [];
}

function detailOf(
  topic: KinMatter,
  palace: Palace,
  base: string,
  role: string,
  { layer }: YearTouch,
): string {
  const name = fullName(palace.name);
  const [soft, tough] = [starsOf(palace, 'soft'), starsOf(palace, 'tough')].map((stars) => stars.slice(0, 2));
  const strain = tough?.length ? TOUGH[topic].detail(tough.join('、')) : '';
  if (topic === '健康') {
    return `立太极取法：以${base}立太极，「疾厄」这一宫就是${name}。${strain || CALM_BODY}${NO_DIAGNOSIS}`;
  }
  if (topic === '事业') {
    const helped = soft?.length ? `宫里有${soft.join('、')}，人事上有人帮。` : '';
    return `立太极取法：以${base}为「${role}之命」，顺着数到「官禄」，就是${name}。${helped}${strain}`;
  }
  const year = `再看${layer.year} ${layer.ganzhi} 年的四化有没有落进来。`;
  return `立太极取法：以${base}立太极，「${KIN_ROLE[topic]}」这一宫就是${name}；${year}${strain}`;
}

export function kinTopicNote(
  chart: Chart,
  result: Pick<FormulaResult, 'liunianYear'> | null | undefined,
  _engine: unknown,
  who: KinWho,
  topic: KinMatter,
  { q = '' }: AskOptions = {},
): KinTopicInsight {
  const base = KIN_BASE[who];
  const palace = relPalace(chart, base, KIN_ROLE[topic]);
  const { name, role, pronoun } = namedFor(who, isMale(chart), q);
  const thisYear = baseYear(result);
  const { year } = examYear(q, thisYear);
  const touch = touchIn(chart, palace, year);
  const when = year === thisYear ? '今年' : `${year} 年`;

  const place = fullName(palace.name);
  const seat = `${name}${MATTER_OPENING[topic]}：看「${role}之${KIN_ROLE[topic]}」，落在${place}，坐${seatOf(chart, palace)}。`;
  const trade = mainStars(palace).flatMap((star) => entryOf(STAR_TRADE, star) ?? [])[0];
  const work = topic === '事业' ? `${trade ? `行当偏${trade}` : NO_TRADE}。` : '';
  // What somebody does for a living is asked for a lifetime, unless the question names a year.
  const isTimed = topic !== '事业' || YEAR_Q.test(q) || !ASKS_TRADE.test(q);
  const tough = starsOf(palace, 'tough');
  return {
    kind: 'kinTopic',
    who,
    topic,
    palace: palace.name,
    branch: palace.branch,
    head: seat + work + (isTimed ? yearSay(topic, touch, { when, palace: place, pronoun }) : ''),
    detail: detailOf(topic, palace, fullName(base), role, touch),
    trade: tradeEntry(chart, base),
    lines: [
      ...(isTimed && topic !== '健康' ? yearLines(palace, touch) : []),
      ...(tough.length > 0 ? [{ t: TOUGH[topic].line(tough.slice(0, 2).join('、'), place), w: -1 }] : []),
      ...starLines(topic, palace),
    ].slice(0, 4),
    note: MATTER_NOTE,
  };
}
