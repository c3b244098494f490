import type { TenGod } from '../../../core/wuxing.ts';

/** What goes well for somebody whose useful elements bring these gods. */
export const XI_WORD = {
  正财: '钱',
  偏财: '钱',
  正官: '工作',
  七杀: '工作',
  食神: '手艺',
  伤官: '表达',
  正印: '学习',
  偏印: '学习',
  比肩: '朋友',
  劫财: '朋友',
} satisfies Record<TenGod, string>;

/** What drives a year, by the god of its stem. */
export const GOD_TALK = {
  正财: '钱靠做事换，稳',
  偏财: '机会多但来去快',
  正官: '讲规矩、容易被看见',
  七杀: '压力与机会并来',
  正印: '有人帮、宜学习沉淀',
  偏印: '想法多，容易钻牛角尖',
  食神: '舒展，适合把想法落地',
  伤官: '表达强，也容易不满',
  比肩: '靠自己和同伴',
  劫财: '分利与竞争并现',
} satisfies Record<TenGod, string>;

/** How far the day master carries what comes. */
export const STRENGTH = {
  strong: { word: '偏强', say: '偏强，扛得住事' },
  weak: { word: '偏弱', say: '偏弱，硬扛会累' },
  even: { word: '匀', say: '还算匀' },
};

/** How a decade treats a topic. */
export const BZ_VARIANT = {
  strong: { mark: '（走喜用）', tone: '这块这十年接得住，往这边使力' },
  none: { mark: '', tone: '' },
  weak: { mark: '（走忌神）', tone: '这块这十年吃力，先稳住别硬顶' },
};
