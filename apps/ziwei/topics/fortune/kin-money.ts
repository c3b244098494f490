/** Who among the people close to you brings money, and on whom it goes. */

import { palaceOf } from '../../core/palaces.ts';
import { landings } from '../../core/sihua.ts';
import type { Chart, Hua, PalaceName } from '../../core/types.ts';

export interface KinMoneyLine {
  w: '吉' | '凶';
  t: string;
}

const KIN: readonly [PalaceName, string][] = [
  ['兄弟', '手足（母宫）'],
  ['夫妻', '配偶'],
  ['子女', '子女／晚辈'],
  ['父母', '父母／长辈'],
  ['交友', '朋友／合伙人'],
];

type Moving = Exclude<Hua, '科'>;
const WEIGHT = { 权: 3, 忌: 2, 禄: 1, 科: 0 } satisfies Record<Hua, number>;

/** By transformation, and whether it lands in the money palace or opposite to it. */
const SAY: Readonly<Record<Moving, { w: KinMoneyLine['w']; 财帛: string; 福德: string }>> = {
  权: {
    w: '凶',
    财帛: '权入财帛：钱被这一边拿走一大笔，账上你作不了主',
    福德: '权入福德，冲财帛：被这一边冲撞破财，金额不小（权主拿得多）',
  },
  忌: {
    w: '凶',
    财帛: '忌入财帛：这一边要钱、或你替他垫，金额通常不大',
    福德: '忌入福德，冲财帛：这一边一点点把银子耗掉',
  },
  禄: {
    w: '吉',
    财帛: '禄入财帛：这一边会带钱来，缺钱时能接一手',
    福德: '禄入福德，照财帛：这一边偶尔接济，不当主来源',
  },
};

/** Between people the standard table counts, whatever row the chart chose. */
export const kinCaiBase = (chart: Chart): KinMoneyLine[] =>
  KIN.flatMap(([name, who]) => {
    const moving = landings(chart, palaceOf(chart, name), 'standard').flatMap(({ star, type, home }) => {
      const at = home?.name;
      return type !== '科' && (at === '财帛' || at === '福德') ? [{ star, type, at }] : [];
    });
    const [first, ...others] = moving.toSorted((a, b) => WEIGHT[b.type] - WEIGHT[a.type]);
    if (!first) return [];
    const { star, type, at } = first;
    const also = others.map((hua) => hua.type + hua.star).join('、');
    const t = `${who}的宫干化${star}${SAY[type][at]}${also && `（同宫另见${also}）`}`;
    return [{ w: SAY[type].w, t }];
  });
