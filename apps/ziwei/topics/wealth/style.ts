/** How somebody comes by money, by the stars of the money palace. */

import { palaceOf } from '../../core/palaces.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart } from '../../core/types.ts';
import { twoWordings } from '../shared/wording.ts';

interface StyleRow {
  t: string;
  d: string;
}

const TEACHING: Readonly<Record<string, StyleRow>> = {
  武曲: { t: '正财为主', d: '工资、技术费，按月进账' },
  天府: { t: '正财为主', d: '会攒钱，也会经营，钱守得住' },
  太阴: { t: '正财为主', d: '细水长流，靠房产和存款慢慢多起来' },
  天相: { t: '正财为主', d: '靠职位拿钱，和稳当的伙伴长期合作' },
  禄存: { t: '正财为主', d: '一点一点攒，进来的钱留得下' },
  天梁: { t: '正财为主', d: '凭专业收费：顾问、咨询、退休金' },
  贪狼: { t: '偏财活', d: '订单、提成、投资，来得快，去得也快' },
  破军: { t: '偏财活', d: '大进大出，靠开新摊子挣钱' },
  七杀: { t: '偏财活', d: '收入忽高忽低，拼出来的，路上挫折多' },
  廉贞: { t: '偏财活', d: '销售提成、项目分成，也吃法律和规矩这碗饭' },
  天机: { t: '变动财', d: '靠消息和周转，几条线一起做' },
  天同: { t: '服务财', d: '做服务、做餐饮，靠一批老主顾' },
  太阳: { t: '名声财', d: '名气和人脉带来收入；太阳主贵不主富' },
  巨门: { t: '专业财', d: '靠口才、专业和买卖差价' },
};

/**
 * Later keys replace the spread ones, so three stars get another description and the rest share
 * the rows above. The kind of money stays the same for all of them.
 */
const FOLK = {
  ...TEACHING,
  七杀: { t: '偏财活', d: '靠胆量和速度，收入忽高忽低' },
  廉贞: { t: '偏财活', d: '销售提成、项目分成' },
  太阳: { t: '名声财', d: '名气和人脉带来收入' },
};

const CAI_STYLE = twoWordings(TEACHING, FOLK);

/** The money palace speaks first, the life palace only where it says nothing. */
export function wealthStyle(chart: Chart): (StyleRow & { w: number }) | null {
  // Goes through the stars in the order in which the palace holds them and takes the first that
  // has a row. A star without one, such as 紫微, is passed over, so 天府 beside it can still speak.
  const styleIn = (name: '财帛' | '命宫') =>
    palaceOf(chart, name)
      .stars.map((star) => entryOf(CAI_STYLE, star.name))
      .find((row) => row !== undefined);
  // The weight tells the two sources apart: 3 for the money palace, 1 for the life palace standing
  // in. With no row in either, the result is null.
  const [purse, life] = [styleIn('财帛'), styleIn('命宫')];
  if (purse) return { ...purse, w: 3 };
  return life ? { ...life, w: 1 } : null;
}
