/** How a birthplace's element stands to the person's own. */

import { entryOf } from '../../core/table.ts';
import type { Element } from '../../core/types.ts';
import type { ElementIndex } from '../../core/wuxing.ts';

export const NOTE = '地区五行按省份归五方，属传统取象，不作定论。';

/**
 * Named from the person's side: in 我克 the person's element overcomes the region's, in 克我 it is the
 * other way round.
 */
type Relation = '比和' | '我生' | '我克' | '克我' | '生我';

/**
 * Both texts are pieces of a longer sentence. regionNote supplies the comma between them and the
 * closing full stop, so they carry neither.
 */
interface RelationRow {
  rel: Relation;
  pair: (region: Element, day: Element) => string;
  say: string;
}

/** By the steps from the person's element to the region's. */
export const RELATIONS: Readonly<Record<ElementIndex, RelationRow>> = {
  0: { rel: '比和', pair: (r, d) => `${r}${d}同气`, say: '同气相加，本命那一面被放大' },
  1: { rel: '我生', pair: (r, d) => `${d}生${r}`, say: '此地要你去养' },
  2: { rel: '我克', pair: (r, d) => `${d}克${r}`, say: '此地是你的财地' },
  3: { rel: '克我', pair: (r, d) => `${r}克${d}`, say: '此地压你，也是能出成绩的地方' },
  4: { rel: '生我', pair: (r, d) => `${r}生${d}`, say: '此地生扶你' },
};

/**
 * Read with the person's element or with the region's, depending on the entry in TOPIC_SAY.
 */
const WX_ORGAN = {
  木: '肝胆',
  火: '心与小肠',
  土: '脾胃',
  金: '肺与大肠',
  水: '肾与膀胱',
} satisfies Record<Element, string>;

const WX_TRADE = {
  木: '文教、出版、木作、园艺、纺织',
  火: '能源、餐饮、传媒、光电',
  土: '房产、农业、建材、仓储',
  金: '金融、机械、五金、法务',
  水: '贸易、物流、水产、流动服务',
} satisfies Record<Element, string>;

/**
 * A function where the text has to name something that hangs on an element, a plain string
 * elsewhere. Both arguments are Elements, so swapping them would pass the type check.
 */
type Say = string | ((region: Element, day: Element) => string);

/** What the relation means for a topic; 余 stands for every other relation. */
const TOPIC_SAY: Readonly<Record<string, Partial<Record<Relation, Say>> & { 余: Say }>> = {
  学业: {
    克我: '读书上有压力也有产出（官杀之地），弦别绷太紧',
    生我: '环境与你的读书节奏相合，坐得住',
    余: '读书上要靠自己找节奏，环境帮不上太多',
  },
  财运: {
    我克: '赚钱的机会比别处多，代价是跑动与周转',
    比和: '同类相聚，机会多、争的也多',
    余: '此地对你不算财地，做钱的事要借力',
  },
  健康: {
    // Here the person's own element picks the organ, while 余 goes by the region's. A 木 person in a
    // 金 region reads 肝胆; in a 水 region, which is 生我, the text falls to 余 and reads 肾与膀胱.
    克我: (_, day) => `${WX_ORGAN[day]}是先吃紧的地方，脾胃与情绪连着走`,
    余: (region) => `按${WX_ORGAN[region]}这一路留意保养`,
  },
  事业: { 余: (region) => `这一带吃香的是${WX_TRADE[region]}，你在这里做对口的行当更省力` },
  家庭: { 余: (region) => `家里的氛围偏${region}，长辈的期待与你本命的力道不完全同频` },
  感情: {
    克我: '此地给你的关系多是规矩型的，慢热但也稳',
    余: '此地的人缘不薄，缘分多在熟人圈里',
  },
  性格: {
    比和: '性格被环境放大，好的坏的都更明显',
    克我: '环境会压住你本命里张扬的那一面',
    余: '环境让你更愿意往外走',
  },
};

/**
 * Looks for the exact relation first and then for 余: 学业 with 比和 has no text of its own and gets
 * the one under 余. A topic without a row gives an empty string, and regionNote then adds no second
 * sentence.
 */
export function topicSay(topic: string, rel: Relation, region: Element, day: Element): string {
  const row = entryOf(TOPIC_SAY, topic);
  const say = row?.[rel] ?? row?.余 ?? '';
  return typeof say === 'string' ? say : say(region, day);
}
