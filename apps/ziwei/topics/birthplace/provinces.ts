/** Each province belongs to one of the five elements. */

import type { Element } from '../../core/types.ts';

/**
 * Names are parted by single spaces, because PROV_WX splits on exactly that.
 */
const REGION_WX = {
  木: '上海 江苏 浙江 福建 台湾 山东',
  火: '广东 广西 海南 江西 湖南',
  金: '四川 重庆 云南 贵州 陕西 甘肃 青海 新疆 西藏 宁夏',
  水: '北京 天津 河北 山西 内蒙古 辽宁 吉林 黑龙江',
  土: '河南 湖北 安徽',
} satisfies Record<Element, string>;

/**
 * Written out to keep the Element type, which Object.keys would widen to string. An element left
 * out here would drop its provinces from PROV_WX without a type error.
 */
const ELEMENTS: readonly Element[] = ['木', '火', '金', '水', '土'];

/**
 * Turns the table round, from province to element. The keys must be spelled as in REGION_CITY,
 * since regionNote looks up here what provinceIn has found; a name missing here gives no note.
 */
export const PROV_WX: ReadonlyMap<string, Element> = new Map(
  ELEMENTS.flatMap((wx) => REGION_WX[wx].split(' ').map((province) => [province, wx] as const)),
);

/** Cities that people name without their province. */
const REGION_CITY: readonly [province: string, cities: string][] = [
  ['福建', '福州 厦门 泉州 福鼎 宁德 莆田 漳州 龙岩 三明 南平'],
  ['江苏', '南京 苏州 无锡 常州 南通 徐州 扬州'],
  ['浙江', '杭州 宁波 温州 绍兴 金华 台州'],
  ['上海', '浦东'],
  ['山东', '济南 青岛 烟台 潍坊 临沂 淄博'],
  ['广东', '广州 深圳 东莞 佛山 珠海 中山 汕头 惠州'],
  ['广西', '南宁 桂林 柳州 北海'],
  ['海南', '海口 三亚'],
  ['江西', '南昌 赣州 九江'],
  ['湖南', '长沙 株洲 湘潭 衡阳'],
  ['四川', '成都 绵阳 宜宾 乐山 南充'],
  ['重庆', ''],
  ['云南', '昆明 大理 丽江 曲靖'],
  ['贵州', '贵阳 遵义'],
  ['陕西', '西安 宝鸡 咸阳 渭南'],
  ['甘肃', '兰州 天水'],
  ['新疆', '乌鲁木齐 喀什 伊犁'],
  ['西藏', '拉萨 日喀则'],
  ['青海', '西宁'],
  ['宁夏', '银川'],
  ['北京', ''],
  ['天津', ''],
  ['河北', '石家庄 唐山 保定 邯郸'],
  ['山西', '太原 大同 临汾'],
  ['内蒙古', '呼和浩特 包头 鄂尔多斯'],
  ['辽宁', '沈阳 大连 鞍山'],
  ['吉林', '长春 延边'],
  ['黑龙江', '哈尔滨 齐齐哈尔 大庆'],
  ['河南', '郑州 洛阳 开封 南阳'],
  ['湖北', '武汉 宜昌 襄阳'],
  ['安徽', '合肥 芜湖 蚌埠 安庆'],
  ['台湾', '台北 台中 高雄'],
];

/** The longest names first: 内蒙古 isn't found by a shorter one. */
const NAMES: readonly { name: string; province: string }[] = REGION_CITY.flatMap(([province, cities]) =>
  [province, ...cities.split(' ').filter(Boolean)].map((name) => ({ name, province })),
).toSorted((a, b) => b.name.length - a.name.length);

/**
 * The longest name in the text wins, not the one mentioned first: 从上海到呼和浩特 gives 内蒙古, because 呼和浩特
 * is tried before 上海. Among names of equal length the order of REGION_CITY decides, as the sort is
 * stable.
 */
export const provinceIn = (text: string): string | null =>
  NAMES.find(({ name }) => text.includes(name))?.province ?? null;
