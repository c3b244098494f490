/*
 * Checks the matcher against a second, slower reading of the same rules. plainWay tests clauses
 * directly on the chart's palaces and flights, and the first test compares its layer pairs with
 * those of testRule for the whole rule base on four charts. The later tests fix single cases by
 * hand: which pairs are tried, the text and branches of a match, and the reuse of a computed
 * flight. Both sides share parseClause, brOf, PAIRS and allowFlowToDa, so a mistake in those can
 * pass the comparison unnoticed.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../chart/engine/index.ts';
import type { Branch, Chart, Hua } from '../core/types.ts';
import { type FormulaClause, type Layer, type LayerPair, ZWFORM } from './index.ts';

const { PAIRS, RULES, allowFlowToDa, base, brOf, parseClause, testClause, testRule } = ZWFORM;

const born = (y: number, m: number, d: number, hourZhi: Branch, gender: 'm' | 'f' = 'm') =>
  ZW.chartFromSolar({ y, m, d, hourZhi, gender });

/** The rules of reach and landing said as plainly as possible, read off the chart's own flights. */
function plainWay(chart: Chart, anchor: Record<Layer, Branch | null>) {
  // Wraps around the twelve branches, so callers may add offsets freely; it also turns -1 into 11,
  // which is why a missing anchor must be caught before.
  const palaceAt = (branch: number) => chart.palaces.find((p) => p.branch === ZW.mod(branch, 12));
  const names = (branch: number) => (palaceAt(branch)?.stars ?? []).map(({ name }) => name);
  const isEmpty = (branch: number) => !palaceAt(branch)?.stars.some(({ type }) => type === 'main');
  // A missing flight gives -1, which equals no branch from 0 to 11.
  const landing = (branch: number, t: Hua) =>
    palaceAt(branch)?.feixing.find(({ type }) => type === t)?.to ?? -1;
  // An empty palace borrows the stars opposite, so a flight landing there counts as changing
  // itself.
  const changesItself = (branch: number, t: Hua) =>
    landing(branch, t) === branch || (isEmpty(branch) && landing(branch, t) === ZW.mod(branch + 6, 12));
  const birth = (branch: number) =>
    chart.sihua.filter(({ star }) => names(branch).includes(star)).map(({ type }) => type);

  function holds(c: FormulaClause, pair: LayerPair): boolean {
    // A layer written in the clause wins over the one from the pair.
    const fl = 'flGiven' in c && c.flGiven ? c.fl : 'lvGiven' in c && c.lvGiven ? c.lv : pair.fl;
    const tl = 'tlGiven' in c && c.tlGiven ? c.tl : pair.tl;
    if (!(PAIRS.fl[fl] as Layer[]).includes(tl)) return false;
    if (fl === '流' && tl === '大' && !allowFlowToDa(c)) return false;
    const at = (lv: Layer, role: string) => (anchor[lv] === null ? -1 : brOf(anchor[lv], role));
    // Clauses without a source or target role get 0, merely to pass the check for missing anchors
    // below.
    const from = 'fr' in c ? at(fl, c.fr) : 0;
    const to = 'tr' in c ? at(tl, c.tr) : 0;
    if (from < 0 || to < 0) return false;
    switch (c.k) {
      case 'fly': {
        const opposite = landing(from, c.t) === ZW.mod(to + 6, 12);
        if (c.a !== '入') return opposite;
        // An empty target also receives what lands opposite it, but 忌 does so only from the natal
        // layer. With the decade at 4, its 奴 at 9 sends 禄 to 3; the natal 财 at 9 is empty, so 奴禄入财
        // holds from 大 to 本.
        return landing(from, c.t) === to || (opposite && isEmpty(to) && (c.t !== '忌' || fl === '本'));
      }
      case 'self':
        return changesItself(from, c.t);
      case 'shoot':
        return landing(from, c.t) === ZW.mod(from + 6, 12);
      case 'born':
        return birth(to).includes(c.t);
      case 'seat':
        return from === to;
      case 'star':
        // Needs its own anchor check, because this clause has no tr and skipped the one above.
        return anchor[tl] !== null && c.roles.some((r) => names(at(tl, r)).some((n) => c.stars.includes(n)));
      case 'square': {
        const centre = at(tl, c.role);
        // Offsets 4 and 8 are the two palaces in trine, 6 the one opposite.
        return (
          centre >= 0 && [0, 4, 6, 8].some((n) => names(centre + n).some((name) => c.stars.includes(name)))
        );
      }
      case 'bornZhi':
        return birth(ZW.ZHI.indexOf(c.zhi)).includes(c.t);
      case 'selfZhi':
        return changesItself(ZW.ZHI.indexOf(c.zhi), c.t);
      case 'clean':
      case 'onlyJi': {
        const branch = at(c.lv, c.role);
        const quiet = branch >= 0 && !ZW.SIHUA_LABEL.some((t) => changesItself(branch, t));
        // Joining compares the whole list: clean wants no birth transformation, onlyJi exactly one
        // 忌, so 忌 beside another fails.
        return quiet && birth(branch).join() === (c.k === 'clean' ? '' : '忌');
      }
      case 'starSelf':
        return chart.palaces.some(
          ({ branch }) => names(branch).includes(c.star) && changesItself(branch, c.t),
        );
    }
  }
  // The order matters, since the results are compared as ordered lists. The pair from 流 to 大 is
  // included here and mostly refused in holds.
  const everyPair = (['本', '大', '流'] as const).flatMap((fl) => PAIRS.fl[fl].map((tl) => ({ fl, tl })));
  return (texts: readonly string[]): LayerPair[] => {
    const clauses = texts.map(parseClause);
    const sources = clauses.map((c) => ('fl' in c ? c.fl : 'lv' in c ? c.lv : '本'));
    const targets = clauses.map((c) => ('tl' in c ? c.tl : '本'));
    const writesLayers =
      [...sources, ...targets].some((lv) => lv !== '本') || texts.some((t) => t.includes('本'));
    const written = everyPair.filter(({ fl, tl }) => sources.includes(fl) && targets.includes(tl));
    // When no written pair can reach, the sources are opened up: 生科在大官 has source 本, which never
    // reaches 大, so 大 and 流 are tried instead.
    const reaching = written.length > 0 ? written : everyPair.filter(({ tl }) => targets.includes(tl));
    const tried = writesLayers ? reaching : everyPair;
    return tried.filter((pair) => clauses.every((clause) => holds(clause, pair)));
  };
}

test.each([
  [born(1990, 6, 15, 5), 3, 6],
  [born(1984, 2, 3, 0, 'f'), 10, 1],
  [born(2001, 11, 30, 11), null, 9],
  [born(1966, 8, 8, 8, 'f'), 7, 7],
] as const)(
  'every rule holds where the plain way says so (chart %#)',
  (chart, daxianBranch, liunianBranch) => {
    const B = base(chart, { daxianBranch, liunianBranch });
    const plainly = plainWay(chart, B.anchor);
    // The rule's name goes with its pairs, so a failed comparison shows which formula differs.
    const held = RULES.map((rule) => [rule.n, testRule(B, rule).map(({ pair }) => pair)]);
    expect(held).toEqual(RULES.map(({ n, r }) => [n, plainly(r)]));
  },
);

test('a rule that writes only the layer it lands in is tried from every layer that reaches it', () => {
  const chart = born(1990, 6, 15, 5);
  // 官 lies eight branches back from 命, so a life palace at seat + 8 puts 官 on the palace with the
  // birth 科.
  const seat = base(chart).born.科.branch ?? 0;
  const B = base(chart, { daxianBranch: seat + 8, liunianBranch: seat + 8 });
  expect(testRule(B, { r: ['生科在大官'] }).map(({ pair }) => pair)).toEqual([{ fl: '大', tl: '大' }]);
  // The year is reached from both 大 and 流, whereas above 流 to 大 was refused because the clause
  // doesn't fly.
  expect(testRule(B, { r: ['生科在流官'] })).toHaveLength(2);
});

test('a clause without layers never goes from the year to the decade, whatever the rule’s others do', () => {
  // With decade and year on the same branch, 命坐命 would hold from 流 to 大 by position; only the rule
  // of reach rules it out.
  const B = base(born(1990, 6, 15, 5), { daxianBranch: 5, liunianBranch: 5 });
  const pairs = testRule(B, { r: ['流命禄入大夫', '命坐命'] }).map(({ pair }) => pair);
  expect(pairs).toEqual([{ fl: '本', tl: '本' }]);
});

describe('a match tells where it happens', () => {
  const B = base(born(1990, 6, 15, 5), { daxianBranch: 4, liunianBranch: 6 });

  // Columns: clause, source layer, target layer, expected text, then the start and arrival
  // branches. The natal 命 lies at 1, the decade's at 4 and the year's at 6; the decade's 疾 is thus
  // 4 - 5, wrapped to 11.
  test.each([
    ['奴禄入官', '本', '本', '本命交友（壬午）　禄入　本命官禄', [6], [5]],
    ['奴禄入财', '大', '本', '大限交友（本命财帛·乙酉）　禄入　本命财帛（借星）', [9], [9]],
    ['疾自化权', '大', '流', '大限疾厄（本命夫妻·丁亥）　自化权', [11], [11]],
    ['命射出忌', '流', '流', '流年命宫（本命交友·壬午）　射出忌（自冲）', [6], [0]],
    ['生权在迁', '大', '流', '生年权（武曲）落　流年迁移（本命兄弟·戊子）', [0], [0]],
    ['大命坐本田', '大', '本', '大限命宫 与 本命田宅 同宫（庚辰）', [4], [4]],
    ['星@命官:文昌|文曲', '本', '本', '本命官禄　见　文昌/文曲', [], [5]],
    ['星方@命:地劫|截空', '大', '大', '大限命宫三方四正　见　地劫', [], [4]],
    ['生忌@支亥', '本', '本', '生年忌（天同）落在亥宫', [11], [11]],
    ['射出忌@支巳', '本', '本', '巳宫射出忌', [5], [5]],
    ['子净', '本', '本', '本命子女　无自化、无生年四化', [10], [10]],
    ['文昌自化忌', '本', '本', '本命官禄（辛巳）　坐文昌自化忌', [5], [5]],
  ] as const)('%s, %s to %s', (clause, fl, tl, text, s, d) => {
    const part = testClause(B, parseClause(clause), { fl, tl });
    expect(part?.text).toBe(text);
    expect(part && ZWFORM.hitFocus({ pair: { fl, tl }, parts: [part] })).toEqual({ s, d });
  });

  test('a flight is computed once', () => {
    const flight = ZWFORM.flyTo(B, '大', '奴', '禄');
    // From 9 to 3 is six steps, so the flight shoots out and the palace it clashes with is its own
    // source, 奴 at 9.
    expect(flight).toMatchObject({
      from: 9,
      to: 3,
      shoot: true,
      chongBranch: 9,
      chongRole: '奴',
      isKong: false,
    });
    // toBe demands the very same object, not just an equal one.
    expect(ZWFORM.flyTo(B, '大', '奴', '禄')).toBe(flight);
    // Without a decade the layer 大 has no palaces to fly from.
    expect(ZWFORM.flyTo(base(B.chart), '大', '奴', '禄')).toBeNull();
  });
});
