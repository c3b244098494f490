/** The moving layers of a cast: the six gods and the five stars. */
import type { God, GodName, Six, Star } from '../types.ts';

/** In the order in which the hour lays them. */
export const GODS: Six<God> = [
  {
    n: '青龙',
    wx: '木',
    xiang:
      '主喜庆、吉神，能逢凶化吉；主公职、正财、文凭证件、新生事物、酒色情感、高处；占病主四肢骨骼、肝胆、新病；天气主风。',
  },
  {
    n: '朱雀',
    wx: '火',
    xiang: '主言语、文书、消息、考试与争论；主明亮处、灶火、电器；占病主心、眼、炎症；天气主晴。',
  },
  {
    n: '勾陈',
    wx: '土',
    xiang: '主田土、房屋、旧事、牵连与迟缓；主老实厚重之人、低平之处；占病主脾胃、肿胀、久病；天气主阴。',
  },
  {
    n: '白虎',
    wx: '金',
    xiang: '主威严、强硬、道路、刀兵与损伤；主金属利器、医院、丧事；占病主肺、筋骨外伤、急病；天气主冷。',
  },
  {
    n: '玄武',
    wx: '水',
    xiang: '主隐秘、流动、暗中之事、遗失与猜疑；主水边暗处、夜间；占病主肾、泌尿、血液；天气主雨。',
  },
  {
    n: '腾蛇',
    wx: '土',
    xiang: '主缠绕、变化、虚惊、怪梦与心神不定；主绳索、弯路、杂物间；占病主神经、失眠、反复难断；天气主雾。',
  },
];

/** In the order in which the day lays them. */
export const GODS2: Six<GodName> = ['青龙', '朱雀', '勾陈', '腾蛇', '白虎', '玄武'];

export const godByName = (name: string): God => GODS.find((god) => god.n === name) ?? GODS[0];

/** Laid from the day palace forward. */
export const STARS: Six<Star> = [
  { n: '木星', ji: '吉', t: '凡事勿急，好事自成；和顺吉祥，家宅安宁。' },
  { n: '火星', ji: '凶', t: '心急易错，言语易燥；先停一停，再作决定。' },
  { n: '土星', ji: '凶', t: '阻力在前，进度偏慢；少揽新事，守住本分。' },
  { n: '金星', ji: '凶', t: '锋芒太露，易生破费；利害说清，莫逞一时之强。' },
  { n: '水星', ji: '吉', t: '消息流通，贵人肯帮；随势而行，自有转机。' },
  { n: '天空', ji: '平', t: '五星排列中的空位；临用神主所求谋之事暂时不顺。' },
];
