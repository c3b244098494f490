/** 立太极: a relative's palace is taken as their life palace, and their matters are counted from it. */

import { examYear } from '../../core/asked-year.ts';
import {
  fullName,
  mainStars,
  opposite,
  PALACES,
  palaceAt,
  palaceOf,
  relative,
  starsSeen,
} from '../../core/palaces.ts';
import { entryOf } from '../../core/table.ts';
import type { Branch, Chart, Palace, PalaceName, StarType } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { ORGAN_H } from '../health/texts.ts';
import { learnerSay } from '../schooling/learner.ts';
import { baseYear, isMale, yearWord } from '../shared/chart.ts';
import type { AskOptions, Insight, InsightLine } from '../shared/insight.ts';
import { WHEN_Q, YEAR_Q } from '../shared/questions.ts';
import type { KinMatter, KinWho } from './asked.ts';
import {
  CALM_BODY,
  CAUTIONS,
  MATTER_NOTE,
  MATTER_OPENING,
  NO_DIAGNOSIS,
  NO_TRADE,
  namedFor,
  PLAIN_SAY,
  TOUGH,
} from './matter-texts.ts';
import { aheadSay, touchIn, verdictOf, yearLines, yearSay } from './matter-years.ts';
import { personSay } from './star-people.ts';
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
  媳: '疾厄',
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
  子女: '子女',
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

const ASKS_TRADE = /[做干]什么|干啥|什么(?:工作|职业|行业)|职业/;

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

function detailOf(topic: KinMatter, palace: Palace, base: string, role: string, when: string): string {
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
  return `立太极取法：以${base}立太极，「${KIN_ROLE[topic]}」这一宫就是${name}；再看${when}的四化有没有落进来。${strain}`;
}

/** What the palace says of the matter in time, and as evidence. */
interface Timed {
  say: string;
  /** The same for people who read no chart. */
  plain: string;
  /** Which time was looked at. */
  when: string;
  lines: InsightLine[];
}

function timed(
  chart: Chart,
  palace: Palace,
  topic: KinMatter,
  { q, thisYear, name, pronoun }: { q: string; thisYear: number; name: string; pronoun: string },
): Timed {
  if (WHEN_Q.test(q) && !YEAR_Q.test(q)) {
    const say = aheadSay(chart, palace, topic, thisYear);
    return { say, plain: say, when: '往后十年', lines: [] };
  }
  const { year } = examYear(q, thisYear);
  const touch = touchIn(chart, palace, year);
  const when = yearWord(year, thisYear);
  return {
    say: yearSay(topic, touch, { when, palace: fullName(palace.name), pronoun }),
    plain: `${name}${when === '今年' ? when : ` ${when}`}，${PLAIN_SAY[topic][verdictOf(touch)[0]]}。`,
    when: `${year} ${touch.layer.ganzhi} 年`,
    lines: yearLines(palace, touch),
  };
}

const CHILDREN: readonly KinWho[] = ['子女', '孙'];

/** What helps somebody with their matter, else what they are like. */
function aboutThem(chart: Chart, who: KinWho, topic: KinMatter, name: string): string {
  const base = KIN_BASE[who];
  const isChild = CHILDREN.includes(who);
  if (topic === '学业' && isChild) return learnerSay(chart, base);
  if (topic !== '健康') return personSay(chart, base, name);
  const [star = ''] = starsSeen(chart, relPalace(chart, base, KIN_ROLE.健康).name);
  const care = isChild ? '' : entryOf(ORGAN_H, star)?.d;
  return care ? `平时多照看着点：${care}。` : '';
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
  const time = timed(chart, palace, topic, { q, thisYear: baseYear(result), name, pronoun });
  const caution = CAUTIONS.find(([asked]) => asked.test(q))?.[1];

  const place = fullName(palace.name);
  const seat = `看「${role}之${KIN_ROLE[topic]}」，落在${place}，坐${seatOf(chart, palace)}。`;
  const trade = mainStars(palace).flatMap((star) => entryOf(STAR_TRADE, star) ?? [])[0];
  const work = topic === '事业' ? `${trade ? `行当偏${trade}` : NO_TRADE}。` : '';
  // What somebody does for a living is asked for a lifetime, unless the question names a year.
  const isTimed = !caution && (topic !== '事业' || YEAR_Q.test(q) || !ASKS_TRADE.test(q));
  const tough = starsOf(palace, 'tough');
  const trades = topic === '事业' && trade ? `${name}的工作，多半和这些有关：${trade}。` : '';
  return {
    kind: 'kinTopic',
    who,
    topic,
    palace: palace.name,
    branch: palace.branch,
    head: `${name}${MATTER_OPENING[topic]}：${seat}${work}${caution ?? (isTimed ? time.say : '')}`,
    detail: detailOf(topic, palace, fullName(base), role, time.when),
    say:
      caution ??
      ((isTimed && time.plain) || trades || `${name}的工作随环境走，换过几样也平常。`) +
        aboutThem(chart, who, topic, name),
    trade: tradeEntry(chart, base),
    lines: [
      ...(isTimed && topic !== '健康' ? time.lines : []),
      ...(tough.length > 0 ? [{ t: TOUGH[topic].line(tough.slice(0, 2).join('、'), place), w: -1 }] : []),
      ...starLines(topic, palace),
    ].slice(0, 4),
    note: MATTER_NOTE,
  };
}
