import { steadily } from '../../../core/steady.ts';
import { entryOf } from '../../../core/table.ts';
import type { Chart } from '../../../core/types.ts';
import { EVENT_SIBLINGS } from './event-siblings.ts';
import { BE_ALT, BE_EVENT } from './events.ts';
import { softSay } from './soften.ts';

type Row = readonly [said: string, kindly: string];

/** For a sentence that frightens nobody. */
const withHelp = (said: string, help: string): Row => [said, `${said}，${help}`];

/**
 * What readers hear in place of a blunt sentence: the ordinary form of the trouble, and what helps. In this order, since
 * a short phrase may be part of a longer one.
 */
const KINDLY: readonly Row[] = [
  ['正财和工作给你涨工资、带进项', '进项比往常多，先存一份再花'],
  ['正财和工作账目讲得清，名分落定', '账目讲得清，该你的都有凭据'],
  ['正财和工作缠着你，账放不下', '老在心里算账，写下来就放得下'],
  ['正财和工作冲你，破财、留不住', '花钱的地方多，大笔的先列个单子再定'],
  ['正财和工作压着你，钱得自己盯', '要付的日子排得紧，一笔一笔划掉'],
  ['正财和工作', '工作和钱'],
  ['跟合伙人闹翻，为钱或做法不同', '跟搭档的算法不一样，账摊开来谈'],
  ['年轻的桃花这块你想撒手，反而放不下', '约人见面提不起劲，歇两天再看'],
  ['的事这块', '的事'],
  ['出门在外的行程这块你想撒手，反而放不下', '懒得出门又惦记着外面，先去近处走走'],
  ['孩子这块你想撒手，反而放不下', '家里孩子的事想少管一点，又忍不住惦记'],
  ['工作和钱这块你想撒手，反而放不下', '工作和账都想先放一放，歇两天再看'],
  ['自己想放开，不较劲', '不想跟人比了，按自己的步子来就好'],
  ['自己想放开，反而留不住', '越不想管越惦记，先做一小步'],
  ['手头的活带财，进帐稳', '手头的钱来得稳'],
  ['另一半这块你想撒手，反而放不下', '想一个人静静，跟另一半说一声就好'],
  ['父母这块你想撒手，反而放不下', '想从父母那边喘口气，先报个平安'],
  ['钱留不住，破财或大笔开销', '钱走得比来得快，先留出下个月的'],
  ['看病这块钱也贴进去', '看医生的钱照样留足'],
  ['身体出小毛病，旧病容易复发', '身体在提醒你慢下来，老地方不舒服就去看看'],
  ['两人疏远、说话难听', '两个人碰面少，说话容易急，先约一顿饭'],
  ['年轻的桃花跟你错开，这段缘分散了', '聊得来的人各忙各的，缘分不急这一时'],
  ['桃花落空，或感情上受挫', '心意没对上，先过好自己的日子'],
  ['桃花缠着你，甩不开', '有人热情得让你为难，说清楚就轻松'],
  ['关系容易走到身体这一步', '相处的步子慢一点'],
  ['年轻的桃花', '聊得来的人'],
  ['房子那边出乱子——漏水、纠纷或搬家', '住处有东西要修，水电先看一遍'],
  ['跟合伙人闹翻', '跟搭档想法不一样，隔一晚再谈'],
  ['合伙的钱和账缠着你', '合伙的账挂在心上，约个时间一次对完'],
  ['合伙人压着你，人情上不好脱身', '人情推不掉，先说好做到哪儿'],
  ['父母之间闹矛盾，你夹在中间', '父母拌嘴时两头都找你，听听就好'],
  ['那边出状况', '那边有事要顾'],
  ['也受牵连', '也跟着挂心'],
  ['身体的毛病牵连到同学、玩伴那块', '跟玩伴跑得太疯，记得停下来喝口水'],
  ['读不进去，考试容易出岔子', '书看不进去，换个时段再看'],
  ['今年的钱洞比平常年份大', '今年的开销比平常年份多，先留一份备用'],
  ['今年桃花上的纠缠比平常年份多', '今年来约你的人比平常年份多，挑想去的去'],
  ['今年桃花上的机会比平常年份多', '今年认识新朋友的机会比平常年份多'],
  ['今年投资上的窟窿比平常年份大', '今年住处花的钱比平常年份多，分几笔来'],
  ['今年合伙上的钱洞比平常年份大', '今年一起做事的开销比平常年份多，先说好各出多少'],
  [BE_EVENT.财运.忌入, '你会有一笔钱压着，一时动不了；日常要用的另外放'],
  [BE_EVENT.财运.忌冲, '你会有一笔大开销，手头紧上一阵；先列单子，分几个月付'],
  [BE_EVENT.财运.权冲, '你会有几笔钱赶着要付，进账却没涨；排个先后，一笔一笔来'],
  [BE_EVENT.财运.忌自化, '你会花钱随性，月底才去看账；先存一份再花'],
  [BE_EVENT.健康.忌冲, '你会被身体催着放慢，歇上一阵才有精神；拖着没查的先去查'],
  [BE_ALT.财运.忌冲, '投出去或借出去的钱回来得慢；日常要用的钱另外放'],

  ['身上这点事你想不管，反而拖住', '身上的小事拖着更费神，约个日子去看看'],
  withHelp('你想撒手，反而放不下', '歇两天再看'),
  withHelp('钱来得急、去得也快', '先存一份'),
  withHelp('父母之间谁也不让谁', '分开问更好谈'),
  withHelp('零花钱到手就花光', '下回先留一半'),
  withHelp('零花钱的事自己想撒手，反而存不住', '找个存钱罐'),
  withHelp('功课跟同学较劲', '各学各的就好'),
  withHelp('读书的事跟家里拧着', '坐下来说说'),
  withHelp('今年工作上的压力比平常年份重', '先问清哪几件最急'),
  withHelp('今年身体上的消耗比平常年份明显', '每晚早睡半小时'),
  withHelp('今年父母长辈这块的事比平常年份多', '分几次办'),
  withHelp('今年感情上的拉扯比平常年份大', '慢慢商量'),
  withHelp('今年读书考试上的坎比平常年份大', '每天多留一点时间'),
  withHelp('今年出门在外的奔波比平常年份多', '隔几天歇一天'),
];

/** For whoever shows a sentence of this module: a year's rows and decade, or a big event. */
export const kindly = (text: string): string =>
  KINDLY.reduce((told, [said, instead]) => told.replaceAll(said, instead), softSay(text));

/** An event that most lives have, in one of several wordings. */
export function kindlyTo(chart: Chart, event: string): string {
  const siblings = entryOf(EVENT_SIBLINGS, event) ?? [];
  return steadily(chart, event, [kindly(event), ...siblings]);
}
