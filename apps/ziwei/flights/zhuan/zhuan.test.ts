/*
 * Exercises the rotation of palaces through the published ZWZ object: the arithmetic of terms, the
 * judgement of flights, the lookup of topics and persons, and the kin view built on them. Most
 * expectations rest on the shared CHART, whose life palace lies at branch 2. Where a case needs a
 * star in a certain palace, withStars supplies a chart for it.
 */
import { describe, expect, test } from 'vitest';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { ZWZ } from './index.ts';

describe('rotation terms', () => {
  // Roles add up modulo 12: 官 8 + 田 9 = 17 gives 5, and 夫 2 + 父 11 + 疾 5 = 18 gives 6. Brackets
  // and spaces are dropped first. A term needs two parts or more, and one part that is no role,
  // such as 命宫 or an empty one, voids the whole.
  test.each([
    ['<福之夫>', 0],
    ['＜官 之　田＞', 5],
    ['夫之父之疾', 6],
    ['父之父', 10],
    ['父', null],
    ['父之', null],
    ['父之之兄', null],
    ['命宫之兄', null],
    [undefined, null],
  ])('%s lands on %s', (term, landing) => expect(ZWZ.calcRel(term)).toBe(landing));

  test('a palace named from another one', () => {
    // The second part is the distance from base to target: 1 − 11 = −10 wraps to 2, 夫.
    expect([ZWZ.relOf(11, 1), ZWZ.relOf(0, 0), ZWZ.relOf(3, 1)]).toEqual(['父之夫', '命之命', '子之福']);
    expect(ZWZ.table(11)[2]).toEqual({
      role: 2,
      name: '兄弟宫',
      rel: '父之夫',
      sense: ZWZ.senseOf(11, 1),
      isNei: false,
    });
    expect(ZWZ.senseOf(11, 1)).toMatch(/^母亲；与兄弟不好，也代表与母亲不好；飞化例：/);
  });

  // One trailing 宫 is ignored on both sides. 宫 alone leaves an empty name, which matches no
  // palace.
  test.each([
    ['兄弟', 1],
    ['兄弟宫', 1],
    ['命', 0],
    ['仆役', -1],
    ['宫', -1],
    ['', -1],
  ])('palace %s has index %i', (name, idx) => expect(ZWZ.palIdx(name)).toBe(idx));

  test('the short list of names keeps to the formal and the decent ones', () => {
    const brief = (idx: number, n?: number) => ZWZ.aliasBrief(idx, n).map((a) => a.rel);
    expect(brief(0)).toEqual(['父之兄', '福之夫', '夫之福']);
    expect(brief(5, 10)).toEqual(['父之迁', '子之夫', '兄之财', '田之官', '奴之福', '官之田']);
    // Asking for more than there are gives a shorter list, not a padded one.
    expect(brief(1, 10)).toHaveLength(5);
  });
});

// By birth: 太阳禄 in 子女, 武曲权 in 财帛, 太阴科 in 父母, 天同忌 in 疾厄.
describe('judgement of flights', () => {
  // Picks the birth transformations whose type occurs in the string; an empty string picks none.
  const natal = (types: string) => CHART.sihua.filter(({ type }) => types.includes(type));

  // The order of the rules shows here: the same type beats 禄 meeting 忌, and either beats a flight
  // that stays at home. Palace 4 is inner and 7 outer, which changes the text of 忌 alone.
  test.each([
    ['忌', '', true, 4, '自化忌（本易）：这一宫自己那一头起变化，忌往外射、想放手'],
    ['忌', '忌', true, 4, '双忌（变易）：两重忌，债与执着加倍，付出像无底洞；又逢自化，力道再折一半'],
    ['禄', '禄忌', false, 4, '双禄（变易）：同化重逢，好上加好、力道加倍'],
    ['禄', '忌', true, 4, '禄入忌位（变易）：爱恨同源，先喜后累，越给越欠'],
    ['忌', '禄', false, 4, '忌破禄（变易）：先得后失，禄被冲掉'],
    ['忌', '', false, 4, '单化（交易）：哀、欠、粘；忌落内局，自己能承受、留得下'],
    ['忌', '', false, 7, '单化（交易）：哀、欠、粘；忌落外局，怕最后归他人'],
    ['禄', '', false, 4, '单化（交易）：喜、想、多'],
    ['权', '', false, 4, '单化（交易）：怒、占、扛；权为小忌，是责任也是伤'],
  ] as const)('%s meeting "%s", self %s, in palace %i', (type, births, self, at, txt) =>
    expect(ZWZ.judge(natal(births), self, type, at).txt).toBe(txt),
  );

  test('flights out and in, on the standard row whatever the chart chose for 庚', () => {
    // The setting asks for another row for 庚, and the flights below must not follow it.
    const chart = { ...CHART, settings: { sihuaGeng: '2' } } as const;
    expect(ZWZ.outgoing(chart, 10).map((f) => `${f.type}${f.star} ${f.toName} ${f.tag}`)).toEqual([
      '禄太阳 子女宫 变易',
      '权武曲 财帛宫 变易',
      '科太阴 父母宫 变易',
      '忌天同 疾厄宫 变易',
    ]);
    const own = withStars({ 天机: '命宫' });
    // Two palaces send 忌 to 天机, and their order is that of the palaces in the chart, not of the
    // distance.
    expect(ZWZ.incoming(own, 0).filter((f) => f.type === '忌')).toMatchObject([
      { fromName: '命宫', self: true, tag: '本易' },
      { fromName: '夫妻宫', self: false, tag: '交易' },
    ]);
  });

  test('birth transformations of a palace', () => {
    expect(ZWZ.natalOf(CHART, 5)).toEqual([{ type: '忌', star: '天同' }]);
    // Index 12 wraps round to 0, while an unknown type gives an empty text.
    expect(ZWZ.bhuaOf(12, '禄')).toBe(ZWZ.bhuaOf(0, '禄'));
    expect(ZWZ.bhuaOf(0, '化')).toBe('');
  });
});

describe('bases', () => {
  // An exact name wins, then the first row that fits in either direction, so the order of LOOKUPS
  // matters: 配偶 finds a longer entry that contains it. 上司的上司 is found the other way, by the part
  // of the name before the slash. Empty words must be stopped early, since every name contains
  // them.
  test.each([
    ['母亲', '母亲'],
    ['女儿', '大女儿 / 长女 / 女儿'],
    ['父', '父亲'],
    ['上司的上司', '上司 / 大领导'],
    ['配偶', '配偶的父亲身体'],
    ['妈妈', undefined],
    ['', undefined],
  ])('"%s" finds %s', (words, key) => expect(ZWZ.personOf(words)?.key).toBe(key));

  test('every term arrives at the palace that its row names', () => {
    expect(ZWZ.lookupAll().filter((person) => !person.ok)).toEqual([]);
    expect(ZWZ.relatives().map((person) => person.idx)).toEqual([10, 0, 0, 8, 11, 9, 4, 5, 6, 1, 3, 3]);
    const topics = Object.keys(ZWZ.ZBASIS).map(ZWZ.basisOf);
    // A topic without a second palace passes too, as both of its second values are −1.
    expect(topics.filter((t) => t?.idx !== t?.calc || t?.secondIdx !== t?.secondCalc)).toEqual([]);
  });

  test('a topic with a second palace, one without, and an unknown one', () => {
    // With no term for the second palace, its index is taken straight from its name, so the two
    // agree.
    expect(ZWZ.basisOf('财运')).toMatchObject({ second: '田宅', secondRel: '', secondIdx: 9, secondCalc: 9 });
    expect(ZWZ.basisOf('自身')).toMatchObject({ idx: 0, calc: 0, second: '', secondIdx: -1, secondCalc: -1 });
    expect(ZWZ.basisOf('投资')).toBeNull();
  });
});

describe('kin view', () => {
  // The partner sits two palaces on from the subject, wrapping at the end: 父母 11 + 2 = 13 gives 1,
  // 兄弟宫.
  test.each([
    ['命宫', '你', '命之夫 夫妻宫 你的另一半'],
    ['兄弟', '兄弟姐妹', '兄之夫 子女宫 兄弟的配偶'],
    ['夫妻', '另一半', '夫之夫 财帛宫 你本人'],
    ['子女', '孩子', '子之夫 疾厄宫 媳妇'],
    ['疾厄宫', '你的身体', '疾之夫 交友宫 你的朋友'],
    ['福德', '你的心境', '福之夫 命宫 奶奶'],
    ['父母', '父亲', '父之夫 兄弟宫 母亲'],
  ])('%s speaks for %s, whose partner is found at %s', (name, subject, treat) => {
    const view = ZWZ.kinView(CHART, name);
    expect(view?.subj).toBe(subject);
    expect(`${view?.treat.rel} ${view?.treat.home} ${view?.treat.who}`).toBe(treat);
  });

  test("one's own view is spoken to oneself", () => {
    const view = ZWZ.kinView(CHART, '命宫');
    // Both senses match the general briefs with 他 turned into 你.
    expect(view?.rows.slice(0, 2).map((row) => `${row.rel}：${row.sense}`)).toEqual([
      '你自己：你本人',
      '命之兄：你的兄弟姐妹',
    ]);
    expect(view).toMatchObject({ toMe: [], fromMe: [], own: [{ rel: '本宫', src: '本义' }] });
    expect(view?.incoming).toEqual(ZWZ.incoming(CHART, 0));
  });

  test("a flight names its landing and its clash in the subject's own chart", () => {
    // 福德 is 庚: 太阳 stands in 子女, 天同 in 疾厄.
    const [lu, , , ji] = ZWZ.kinView(CHART, '福德')?.rows[0]?.hua ?? [];
    expect(lu).toMatchObject({ toRel: '福之疾', toHome: '子女', say: '你的心境把心力放在身体上' });
    // 天同 stands in palace 5, role 7 from base 10. Opposite lie role 1, 兄, and natal palace 11, 父母.
    expect(ji).toMatchObject({ toRel: '福之奴', clashRel: '福之兄', clashHome: '父母' });
  });

  test('a decade has its own life palace and names', () => {
    // The decade at 亥 begins in the natal 子女宫; its 夫妻宫 is the natal 疾厄宫, 乙.
    const view = ZWZ.kinView(CHART, '夫妻', { layer: 'dx', dxBranch: 11 });
    expect(view).toMatchObject({ mingIdx: 3, baseIdx: 5, layerWord: '大运', incoming: [] });
    expect(view?.rows[0]).toMatchObject({ rel: '大运命宫', home: '本命疾厄宫', sense: '他本人' });
    // Palace 5 + 2 = 7 is the partner's cell, but in a decade the wording comes from the subject
    // and not from the rotation.
    expect(view?.treat).toMatchObject({ rel: '大运夫妻宫', who: '另一半的配偶' });
    expect(ZWZ.kinView(CHART, '命宫', { layer: 'dx', dxBranch: 11 })?.treat.who).toBe('配偶眼中的你');
    // 忌 and 权 also count when they land opposite the decade's life palace, in 田宅.
    const pressing = withStars({ 天机: '子女', 天梁: '田宅', 紫微: '田宅', 太阴: '田宅' });
    const toMe = ZWZ.kinView(pressing, '夫妻', { layer: 'dx', dxBranch: 11 })?.toMe;
    // 禄 lands on the life palace itself, 权 and 忌 opposite it. 科 lands opposite as well but does
    // not reach across, so it is missing.
    expect(toMe?.map((f) => f.type)).toEqual(['禄', '权', '忌']);
  });

  test('where a layer begins', () => {
    expect(ZWZ.layerMingBranch(CHART, 'ln', { year: 2024 })).toBe(4);
    // Without dxBranch the decade has no branch of its own and falls back on the natal life
    // palace.
    expect(ZWZ.layerMingBranch(CHART, 'dx', {})).toBe(CHART.mingBranch);
    expect(ZWZ.kinView(CHART, '仆役')).toBeNull();
    expect(ZWZ.kinView(null, '命宫')).toBeNull();
  });

  // Role 0 as the source leaves the subject bare, and as the landing it turns 你 into 你自己. Equal
  // roles take the wording for a flight that stays.
  test.each([
    ['父亲', 0, 2, '忌', '父亲放不下另一半'],
    ['你', 4, 0, '禄', '你的钱往你自己去'],
    ['这份工作', 4, 9, '忌', '这份工作的钱卡在房子家业上'],
    ['你', 0, 4, '权', '你要抓钱'],
    ['孩子', 3, 3, '科', '孩子的子女与桃花自己小心、想得细'],
  ] as const)('%s, from cell %i to cell %i, %s', (subject, from, to, type, say) =>
    expect(ZWZ.flySay(subject, from, to, type)).toBe(say),
  );
});
