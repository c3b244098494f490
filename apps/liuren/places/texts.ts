/** What palaces, kin and gods stand for around a house or a grave. */
import type { GodName, Relative, Six } from '../types.ts';

/** The surroundings that a palace stands for. */
export const ZHAI_JING: Six<string> = [
  '树木、绿植',
  '地势低洼、近处有水坑',
  '地势高，或近山、近高楼',
  '地势不平、有砂石或桥梁',
  '有小路、道路通达',
  '地势空旷，或有干坑',
];

export const ZHAI_QIN = {
  兄弟: '房门、墙壁',
  官鬼: '客厅',
  父母: '卧室',
  妻财: '厨房',
  子孙: '卫生间',
} satisfies Record<Relative, string>;

/** A god on the palace of the house. */
export const ZHAI_GOD = {
  青龙: '房子价值高、有贵气，多得贵人相助',
  朱雀: '多口舌、官司；亦主阳光充足、宅内热闹',
  勾陈: '阴气重，住者易烦躁发怒，为争斗之宅',
  腾蛇: '房中有邪气，易有怪病或久病不愈',
  白虎: '房子有缺，常有莫名受伤，重则血光',
  玄武: '阴暗潮湿、光线不足，易生病，亦不利财运',
} satisfies Record<GodName, string>;

/** A god on the palace of door and walls. */
export const ZHAI_GOD_XD = {
  青龙: '门庭有生气，进出得贵人',
  朱雀: '门口多口舌争执',
  勾陈: '门墙陈旧，动土修造之事多',
  腾蛇: '门处有缠绕怪异之气',
  白虎: '房门不吉、煞气冲门，或墙上挂有不吉之画',
  玄武: '门位偏暗、光线不足',
} satisfies Record<GodName, string>;

/** The soul of the dead, by the palace of 腾蛇. */
export const YIN_HUN: Six<string> = [
  '亡魂安宁，葬得其所',
  '偶有影响、不持久（一说主阴魂缠绕）',
  '亡魂不宁（原文：速喜、赤口为大凶之不宁）',
  '亡魂不宁（原文：速喜、赤口为大凶之不宁）',
  '安宁（一说偶有影响、不持久）',
  '亡魂无着、虚而不实，宜查葬地是否空陷',
];

export const YIN_ZISUN = {
  青龙: '后代多出文化人、富贵之人、当官之人',
  朱雀: '后代多靠嘴吃饭（销售、讲师），善口才',
  勾陈: '后代多务农，或与田土、地产相关',
  白虎: '后代多出武职之人',
  玄武: '后代多入玄学行业，亦主后代犯小人',
  腾蛇: '后代多奸诈狡猾之辈（原文注明仅供参考，实战宜活看）',
} satisfies Record<GodName, string>;

/** By the god on a palace, or else by the palace itself. */
export type Notes = Readonly<Record<string, string>>;

export const YIN_CAI_GOD: Notes = {
  玄武: '家中破耗多、暗耗难防',
  赤口: '家里易破财，花销大',
  空亡: '家里收入低',
};
export const YIN_LIN_GOD: Notes = {
  朱雀: '与邻居口角多',
  腾蛇: '邻居中有小人、难缠',
  玄武: '邻居中有小人，暗中算计',
  赤口: '与邻居口角多、易起争执',
  空亡: '与邻居交际少、往来稀疏',
};
