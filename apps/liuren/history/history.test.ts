/*
 * Runs the history modules against an in-memory store, from saving casts and marking them to
 * explaining misses and reading a bias out of the marks. Two builders make the entries: one gives
 * an unmarked cast, the other a marked one whose luck the test picks. The storage tests write raw
 * JSON under the same keys as the modules, so renaming a key there breaks them here. The
 * statistics tests skip the store and pass plain lists of entries.
 */
import { beforeEach, expect, test } from 'vitest';
import { memoryStore } from '../../shared/memory-store.fixture.ts';
import { sampleCfg } from '../casting/sample.fixture.ts';
import type { LrCfg, Luck } from '../types.ts';
import { analyzeWrong, loadLearn, pushLearn } from './analysis.ts';
import { biasLines, calibLine, histStat } from './bias.ts';
import { histGroups, type LrHistEntry, loadHist, type Mark, marked, saveHist } from './entries.ts';
import { snapOf } from './snapshot.ts';

let store: ReturnType<typeof memoryStore>;
// Each test gets an empty store, so casts or analyses saved by one cannot change the counts in the
// next.
beforeEach(() => {
  store = memoryStore();
});

const entry = (given: Partial<LrCfg> = {}): LrHistEntry => ({
  id: 'a',
  ts: 1,
  t: '',
  cfg: sampleCfg(given),
  y: null,
});

/** A marked cast whose verdict palace has the given luck. */
const verdict = (lu: Luck, y: Mark, given: Partial<LrCfg> = {}): LrHistEntry => {
  // The luck is laid over the real snapshot, and the rest, such as the palace name, stays what the
  // cast gives. An entry may therefore carry a luck that its palace does not have.
  const { cfg, ...rest } = entry(given);
  return { ...rest, cfg, y, snap: { ...snapOf(cfg), lu } };
};

test('the history keeps the latest twenty casts', () => {
  // New casts go to the front and the cut falls at the end: after 21 saves day 21 is first, day 1
  // has dropped off and day 2 is last.
  for (let day = 1; day <= 21; day++) saveHist(store, sampleCfg({ day }));
  const days = loadHist(store).map(({ cfg }) => cfg.day);
  expect([days.length, days[0], days.at(-1)]).toEqual([20, 21, 2]);
});

test('stored entries are checked; one without an id is given one for good', () => {
  const good = { ...entry(), id: '' };
  // One bad value per kind of check: the unknown mode becomes 'zeji', 99 lies outside 0 to 11 and
  // becomes 0, the day becomes 1, and the object given as a question becomes empty text.
  const odd = { id: 'b', cfg: { mode: 'moon', zhi: 99, day: 'x', question: { a: 1 } }, y: 'yes', snap: 'x' };
  // The first three values hold no cfg record and are dropped, which leaves two entries.
  store.setItem('xlr_hist', JSON.stringify([null, 'x', {}, good, odd]));
  const [first, second, ...more] = loadHist(store);
  expect(more).toEqual([]);
  expect(first).toEqual({ ...good, id: expect.stringMatching(/^\w{8,}$/) });
  expect(second).toMatchObject({ y: null, cfg: { mode: 'zeji', zhi: 0, day: 1, month: 1, question: '' } });
  // The same id on a second load shows that the repaired list was written back; otherwise a new
  // random id would be made on every load.
  expect(loadHist(store)[0]?.id).toBe(first?.id);

  store.setItem('xlr_hist', 'not json');
  expect(loadHist(store)).toEqual([]);
});

test('the first mark freezes the verdict palace, and the same mark again removes itself', () => {
  const ok = marked(entry({ cat: '求财投资' }), 'ok', 5);
  expect(ok).toMatchObject({ y: 'ok', at: 5, snap: { gongName: '小吉', god: '青龙', lu: '吉', zi: '子' } });
  // Taking the mark back clears only y; the time and the snapshot stay on the entry.
  expect(marked(ok, 'ok', 6)).toEqual({ ...ok, y: null });
  expect(marked(ok, 'no', 7).snap).toBe(ok.snap);
});

test('groups follow the categories, with unknown ones at the end', () => {
  // The sample's own category and the unknown one are both counted under 其他事项, hence 2 there.
  const list = [entry(), entry({ cat: '旧类' }), entry({ cat: '求财投资' })];
  expect(histGroups(list).map(({ cat, items }) => [cat, items.length])).toEqual([
    ['求财投资', 1],
    ['其他事项', 2],
  ]);
});

test('a miss is explained by what was weak in the cast', () => {
  const quiet = { ...snapOf(sampleCfg({ question: '丢的伞' })), lu: '平', wang: '旺', gw: '旺' } as const;
  const still = { ...quiet, kong: 0, zhen: 0, dual: 0 } as const;
  expect(analyzeWrong(still, 1)).toMatchObject({
    why: ['本例各信号无显眼异常，偏差可能来自问句信息不足或事有外力，先看问法是否写清。'],
    fix: ['下次同类问题把问句写具体：对象＋时间＋想问的结果。'],
  });
  // Five fields change, yet four reasons and four fixes are expected, so the counts are not one
  // per field.
  const { why, fix } = analyzeWrong({ ...still, wang: '死', kong: 1, dual: 1, q: '', cat: '竞赛比赛' }, 1);
  expect([why.length, fix.length]).toEqual([4, 4]);
});

test('fifty analyses are kept, and others than ours are passed over', () => {
  store.setItem('xlr_learn', JSON.stringify([{ why: 'x' }, 4]));
  for (let at = 1; at <= 51; at++) pushLearn(store, analyzeWrong(snapOf(sampleCfg()), at));
  const kept = loadLearn(store);
  expect([kept.length, kept[0]?.at, kept.at(-1)?.at]).toEqual([50, 51, 2]);
});

const text = (list: LrHistEntry[]) => biasLines(histStat(list)).map((line) => line.join(''));

// The expected text is the second line. The last row has misses of 1 in 2 and 1 in 3, and 50%
// against 33% still counts as close.
test.each<[string, LrHistEntry[], string]>([
  ['too few to tell', [verdict('吉', 'ok')], '吉、凶两类各需至少 2 例才能判偏向（现吉 1 例、凶 0 例）。'],
  [
    'lucky verdicts miss',
    [verdict('吉', 'no'), verdict('吉', 'no'), verdict('凶', 'ok'), verdict('凶', 'ok')],
    '吉断（2 例）未验 100%、凶断（2 例）未验 0% —— 整体偏乐观：吉断降一档看，先想「会不会落空」。',
  ],
  [
    'both miss about as often',
    [verdict('吉', 'no'), verdict('吉', 'ok'), verdict('凶', 'no'), verdict('凶', 'ok'), verdict('凶', 'ok')],
    '吉凶两侧未验率接近（吉 50% / 凶 33%），暂无系统性偏向。',
  ],
])('the lean: %s', (_, list, line) => expect(text(list)[1]).toBe(line));

test('the worst categories and palaces are named once they miss', () => {
  const money = (mark: Mark) => verdict('吉', mark, { cat: '求财投资' });
  expect(text([money('ok')])).toHaveLength(2);
  // 2 misses of 3 come before 1 of 1, so the number of misses ranks here and not the rate. The
  // palace line also says 2/3, since the 合作对方 cast is not counted under 小吉.
  const lines = text([money('no'), money('no'), money('ok'), verdict('吉', 'no', { cat: '合作对方' })]);
  expect(lines).toContain('未验最多的类：「求财投资」2/3、「合作对方」1/1。');
  expect(lines).toContain('易错宫位：小吉（未验 2/3）——此宫在你所问之事上信号偏弱，宜以另一宫为主参。');
});

test('an answer is calibrated by the marks of its own category', () => {
  // The two 凶 casts are outside the asked category: they do not enter its count of 2, but they
  // supply the other half of the overall lean.
  const stat = histStat([
    verdict('吉', 'no', { cat: '求财投资' }),
    verdict('吉', 'no', { cat: '求财投资' }),
    verdict('凶', 'ok'),
    verdict('凶', 'ok'),
  ]);
  expect(calibLine(stat, '求财投资')?.join('')).toBe(
    '「求财投资」已验 2 例：应验 0、未验 2（命中 0%）；整体吉断未验偏多，本断若为吉请降一档看。',
  );
  expect(calibLine(histStat([]), '求财投资')).toBeNull();
});
