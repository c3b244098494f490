/*
 * Pins which template free text leads to, first by sample questions and then by rules that the
 * whole ASKS table must keep. Templates compete by the total length of their keywords found in the
 * text, so a word added to one can take a question from another, and these rows show it.
 */
import { expect, test } from 'vitest';
import { needOf } from '../../shared/help/need.ts';
import { missedInTraditional } from '../../shared/traditional.fixture.ts';
import { CAT_NAMES } from '../casting/categories.ts';
import { catAsk, detectAsk } from './ask.ts';
import { ASKS } from './asks/index.ts';

// Close pairs hold the balance: 他还会回来吗 is about making up (fuhe), 老公什么时候回来 about someone who is
// out (xunren). The spaced row relies on whitespace being dropped before the search, the last two
// on conversion to simplified script.
test.each([
  ['快递哪天能到', 'kuaidi'],
  ['这次考试能不能过', 'kaoshi'],
  ['这个月能不能脱单', 'tuodan'],
  ['这 个 月 能 不 能 脱 单', 'tuodan'],
  ['朋友欠我的钱什么时候还', 'qiankuan'],
  ['现在买基金合适吗', 'touzi'],
  ['他心里到底有没有我，喜欢我吗', 'xinyi'],
  ['和前女友还能和好吗', 'fuhe'],
  ['找不到工作怎么办', 'zhaogong'],
  ['找不到钥匙了', 'shiwu'],
  ['我想辞职换工作', 'tiaocao'],
  ['面试结果什么时候通知', 'mianshi'],
  ['官司能打赢吗', 'guansi'],
  ['我的病能好吗', 'bingqing'],
  ['爸爸心脏搭桥能成功吗', 'shoushu'],
  ['女儿高考能考上吗', 'kaoshi'],
  ['他还会回来吗', 'fuhe'],
  ['老公什么时候回来', 'xunren'],
  ['怀孕了他不要怎么办', 'quliu'],
  ['我的狗快不行了', 'chongbing'],
  ['猫死了我好难过', 'xinli'],
  ['体检报告有没有问题', 'jiancha'],
  ['家里的猫走丢了', 'chongwu'],
  ['孩子的书包丢了', 'shiwu'],
  ['我要不要留下', 'jueding'],
  ['他怎么还不回消息', 'huixin'],
  ['红云队和青石队的决赛谁能赢', 'bisai'],
  ['这套房子能买吗', 'maifang'],
  ['要不要答应他', 'jueding'],
  ['头疼要不要去医院', 'bingqing'],
  ['老公会不会坐牢', 'guansi'],
  ['老板会给我加薪吗', 'shengzhi'],
  ['男朋友还爱我吗', 'xinyi'],
  ['爷爷还能活多久', 'bingzhong'],
  ['婚礼那天会下雨吗', 'tianqi'],
  ['猫生病了能好吗', 'chongbing'],
  ['梦见前男友什么意思', 'jiemeng'],
  ['孩子在学校被欺负怎么办', 'baling'],
  ['两个offer选哪个', 'xuanze'],
  ['能考上吗', 'kaoshi'],
  ['前妻会回来吗', 'fuhe'],
  ['公司会裁员吗', 'gongzuo'],
  ['谁在背后说我坏话', 'jiufen'],
  ['爸妈会离婚吗', 'xinli'],
  ['快遞哪天能到', 'kuaidi'],
  ['這個月會不會漲工資', 'shengzhi'],
])('%s', (question, id) => {
  expect(detectAsk(question)?.id).toBe(id);
});

// The full-width space counts as whitespace too, so nothing is left to search. A score must exceed
// 0 to win, hence null.
test.each(['', '  　', '晚饭吃面'])('%j names no known question', (question) => {
  expect(detectAsk(question)).toBeNull();
});

test('every template is found by its own question, except the one for everything else', () => {
  // On equal scores the earlier template wins, so a later one has to outscore those before it on
  // its own question.
  const lost = ASKS.filter((ask) => detectAsk(ask.ask)?.id !== ask.id).map((ask) => ask.id);
  expect(lost).toEqual(['qita']);
});

test('no template is taken for a cry for help, and each is found in traditional script', () => {
  expect(ASKS.filter(({ ask }) => needOf(ask) === 'unmistakable')).toEqual([]);
  expect(missedInTraditional(ASKS.map(({ kw }) => kw))).toEqual([]);
});

test('every category has its way of asking', () => {
  // A category without a row would make askOf fall through to the last template. The empty
  // category matches no row and so gets the catch-all id.
  expect(CAT_NAMES.filter((cat) => !ASKS.some((ask) => ask.cat === cat))).toEqual([]);
  expect(catAsk('')).toBe('qita');
});
