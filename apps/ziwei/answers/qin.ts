import type { TenGod } from '../core/wuxing.ts';
import { publish } from '../fxvoice/publish.ts';

/** The parents by a folk rule of the four pillars: wealth stands for the father, the seal for the mother. */

const NOTE =
  '仅作民俗文化娱乐参考——八字看六亲只是传统说法，父母的性格和你们的关系受太多后天因素影响，看不准。';

/** How often a parent's gods stand in the pillars: twice or more, once, never. */
type Presence = '显' | '平' | '隐';

const FATHER: Readonly<Record<Presence, string>> = {
  显: '父亲那一辈比较能张罗，家里底气相对足，你从他那儿得到的帮衬也多些。',
  平: '父亲踏实过日子，家里的支持有，但不算宽裕，大事多要你自己拿主意。',
  隐: '父亲多半比较忙碌，或不太管家里细务，你跟他更像各忙各的，聚少离多。',
};

const MOTHER: Readonly<Record<Presence, string>> = {
  显: '母亲心细、护着家，你从小被照顾得多，遇事常有人替你兜底。',
  平: '母亲操持家务但不爱多管头管脚，你们相处还算舒服，有话别都憋着。',
  隐: '母亲性子偏独立，或顾不上那么多，你更习惯自己扛事，感情不靠黏在一起来维系。',
};

const presenceOf = (count: number): Presence => (count >= 2 ? '显' : count === 1 ? '平' : '隐');

function bondOf(father: Presence, mother: Presence): string {
  if (father === '显' && mother === '显') return '父母两边都稳得住，家里给你的托底感比较足。';
  if (father === '隐' && mother === '隐') return '父母两边都偏淡，你更像自己一路趟过来的，靠自己多于靠家里。';
  if (father === '显') return '跟父亲那边的牵连更明显些，家里的帮衬多从父亲这一路来。';
  if (mother === '显') return '跟母亲那边的牵连更明显些，家里的照应多从母亲这一路来。';
  return '父母两边都不算特别浓，相处平淡但安稳，各有各的缘分。';
}

export interface ParentsNote {
  father: string;
  mother: string;
  bond: string;
  note: string;
  basis: [wealth: string, seal: string, month: string, source: string];
}

/** What is read of a four-pillar chart; one that has no ten gods gives no note. */
interface PillarsWithGods {
  tenGods?: { count?: Partial<Record<TenGod, number>>; gan?: { month?: string } };
}

function of(chart: PillarsWithGods | null | undefined): ParentsNote | null {
  const { count, gan } = chart?.tenGods ?? {};
  if (!count) return null;
  const { 正财 = 0, 偏财 = 0, 正印 = 0, 偏印 = 0 } = count;
  const father = presenceOf(正财 + 偏财);
  const mother = presenceOf(正印 + 偏印);
  return {
    father: FATHER[father],
    mother: MOTHER[mother],
    bond: bondOf(father, mother),
    note: NOTE,
    basis: [
      `财星（父）：${正财 + 偏财} 处（正财${正财}、偏财${偏财}）`,
      `印星（母）：${正印 + 偏印} 处（正印${正印}、偏印${偏印}）`,
      `父母宫（月柱）天干十神：${gan?.month || '未见'}`,
      '此说法出自民间「财为父、印为母」通说，非课堂视频内容',
    ],
  };
}

export const ZWQIN = publish('ZWQIN', { of, NOTE });
