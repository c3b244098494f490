/*
 * Checks the way from a question to a predicted score: which format the words tell, which team
 * names they hold, and what score a cast gives under each format. The format and team tests mostly
 * work on bare text, while the score tests build a chart from the sample cast with a few fields
 * replaced. Expected scores are written with the asker's number first.
 */
import { expect, test } from 'vitest';
import { buildChart } from '../casting/cast.ts';
import { sampleCfg } from '../casting/sample.fixture.ts';
import type { LrCfg } from '../types.ts';
import { detectFmt, fmtOf } from './format.ts';
import { scorePred } from './score.ts';
import { teamsOf, withTeams } from './sides.ts';

test.each([
  ['红云对青石 BO5 谁赢', 'moba5'],
  ['BO3 的足球赛', 'moba3'],
  ['乒乓球决赛谁赢', 'bo7'],
  ['网球巡回赛首轮', 'tennis3'],
  ['温网首轮', 'tennis5'],
  ['NBA 总决赛谁赢', 'basket'],
  ['中超比分', 'foot'],
  ['战队常规赛', 'moba3'],
  ['战队总决赛', 'moba5'],
  ['戰隊總決賽', 'moba5'],
  ['谁拿冠军', 'generic'],
])('%s', (question, id) => expect(detectFmt(question).id).toBe(id));

test('a format chosen by hand holds, with the question’s reason where both agree', () => {
  const of = (fmt: string) => fmtOf(buildChart(sampleCfg({ cat: '竞赛比赛', question: '足球谁赢', fmt })));
  expect(of('auto')).toEqual({ id: 'foot', why: '问句提到「足球 / 联赛名」——比进球' });
  expect(of('foot')).toEqual(of('auto'));
  expect(of('basket')).toEqual({ id: 'basket', why: '手动选定「篮球总分」' });
});

// The rows that give null are a format word in a name's place, one name twice in different case,
// and names without Latin letters.
test.each([
  ['HongYun和Q7谁赢', 'HongYun Q7'],
  ['今晚 HongYun VS. Q7', 'HongYun Q7'],
  ['HongYun对阵Q7', 'HongYun Q7'],
  ['HongYun對陣Q7', 'HongYun Q7'],
  ['bo5和Q7', null],
  ['Q7打q7', null],
  ['红云对青石', null],
])('the teams of %j', (question, names) => {
  const teams = teamsOf(question);
  expect(teams && `${teams.a} ${teams.b}`).toBe(names);
});

test('team names take the place of the two sides', () => {
  // '$&' would put the matched text back if it were given to replace() as a string; the name must
  // come through unchanged.
  expect(withTeams('未定（主推我方险胜）', { a: '$&', b: 'Q7' })).toBe('未定（主推$&险胜）');
});

/**
 * The sample cast as it stands: the asker has 4, the other side 9. The gap of 5 falls in the band
 * that starts at 3.
 */
const LOSING: Partial<LrCfg> = {};
/** Equal numbers, the asker on the luckier palace. */
const LUCKIER: Partial<LrCfg> = { day: 2, zhi: 3, lunarMonth: 10 };
/** One palace with the same god for both sides. */
const EVEN: Partial<LrCfg> = { day: 1, zhi: 0, dayGZ: { idx: 0, gan: '甲', zhi: '子', zi: 0, gz: '甲子' } };

// The last column joins the second score and its note with a space, so a lone space means that
// there is neither.
test.each<[Partial<LrCfg>, string, string, string, string]>([
  [LOSING, 'moba5', '1:3', '对方', '0:3 若打得更稳、一局不让'],
  [LOSING, 'basket', '97:112', '对方', '101:108 若比分咬得更紧、分差收窄'],
  [LOSING, 'foot', '0:2', '对方', '1:2 若多进一球'],
  [LOSING, 'generic', '4:9', '对方', ' '],
  [LUCKIER, 'moba3', '2:1', '我方', '2:0 若打得更稳、一局不让'],
  [LUCKIER, 'foot', '2:1', '我方', '1:1 势均，另一种可能是 1 : 1'],
  [LUCKIER, 'generic', '8:8', '我方（数同，按宫吉与旺衰判我占优）', ' '],
  [EVEN, 'moba5', '3:2', '未定（主推我方险胜）', '3:1 若打得更稳、一局不让'],
  [EVEN, 'foot', '1:1', '平局', '2:1 势均，另一种可能是 2 : 1'],
  [EVEN, 'generic', '4:4', '平（数同）', ' '],
])('%j by %s ends %s', (given, fmt, main, winner, other) => {
  const score = scorePred(buildChart(sampleCfg({ cat: '竞赛比赛', fmt, ...given })));
  expect([score.main.join(':'), score.winner, `${score.alt?.join(':') ?? ''} ${score.altNote}`]).toEqual([
    main,
    winner,
    other,
  ]);
});

test('a prediction explains itself', () => {
  const { note, detail } = scorePred(buildChart(sampleCfg({ fmt: 'moba5' })));
  expect(note).toBe('己方看身宫、对方看日宫，各按当令旺衰取数。');
  // The numbers are explained first and the format's own sentence follows. A gap of 5 gives the
  // loser one game, hence 1 : 3.
  expect(detail).toBe(
    '己方大安（一、四、七）取 4、对方速喜（三、六、九）取 9，相差 5 数（明显）；' +
      '五局三胜（BO5）按「明显→1 : 3」折算（先判强弱，再换算成局分）。',
  );
});
