/** What wears somebody out, by the palace that the body's 忌 lands in, for people who read no chart. */

import { isMinor, isRetired } from '../../core/reader.ts';
import type { PalaceName } from '../../core/types.ts';

/**
 * The full record makes the compiler demand a sentence for each palace, so wearSay needs no
 * fallback.
 */
type Wear = Readonly<Record<PalaceName, string>>;

const GROWN: Wear = {
  命宫: '你的累多半是自己逼出来的，先把作息放稳。',
  兄弟: '替身边人操心，最耗你的精神，帮一半就好。',
  夫妻: '感情上一闹心，你的吃和睡就跟着乱。',
  子女: '晚睡和贪玩最耗你的底子，早点关灯。',
  财帛: '为钱着急的时候，身体最先喊累。',
  疾厄: '有一处小毛病总没养好，抽空去查清楚。',
  迁移: '来回奔波最耗你，每趟回来留一天歇着。',
  交友: '应酬一多，胃和觉就跟不上。',
  官禄: '忙起来，你最容易忘了吃饭和睡觉。',
  田宅: '家里的杂事最磨你，分几样给别人。',
  福德: '心事多就睡不沉，睡前把手机放远。',
  父母: '替长辈跑腿、办手续最累人，自己也要歇。',
};

const YOUNG: Wear = {
  命宫: '玩起来会忘了时间，到点就该上床。',
  兄弟: '和兄弟姐妹闹了别扭，饭就吃不香。',
  夫妻: '和要好的同学闹了别扭，觉就睡不好。',
  子女: '玩得太疯容易磕着碰着，歇一歇再玩。',
  财帛: '兴趣班排得太满会喊累，留半天什么都不做。',
  疾厄: '小毛病爱反复，复诊别落下。',
  迁移: '出去玩回来容易累，第二天早点睡。',
  交友: '和同学在外面跑，记得喝水、添衣服。',
  官禄: '功课一多就坐得久，每写一会儿站起来动动。',
  田宅: '家里太吵会睡不好，留一个安静的角落。',
  福德: '心里有事就不想吃饭，说出来会好些。',
  父母: '被催得紧，肚子和觉都会乱，慢慢来。',
};

/**
 * GROWN is spread first so that the five entries below replace its own; spread last, it would undo
 * them. 财帛, for one, reads the same for both ages.
 */
const RETIRED: Wear = {
  ...GROWN,
  夫妻: '家里拌了嘴，当晚就睡不好，早点说开。',
  子女: '为儿孙操心最耗精神，带半天、歇半天。',
  迁移: '出远门回来容易累，行程排松一点。',
  官禄: '忙惯了闲不住，累了就坐下歇。',
  父母: '为手续来回跑最累，请家里人陪着去。',
};

/**
 * The minor check comes first, then the retired one, and everybody else gets GROWN.
 */
export const wearSay = (landing: PalaceName, age: number): string =>
  (isMinor({ age }) ? YOUNG : isRetired({ age }) ? RETIRED : GROWN)[landing];
