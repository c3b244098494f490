/** The course's sentence on two main stars that share a palace, as far as it tells of a person. */

import { MAIN_STARS } from '../../core/main-stars.ts';
import type { Chart, PalaceName } from '../../core/types.ts';
import { starByName } from '../../course/jiaocai/stars/index.ts';
import type { CourseCombo } from '../../course/jiaocai/types.ts';
import { mainsAt } from './palaces.ts';

const OF_ANOTHER_PALACE = /独坐|对宫|单星/;

/** Comparisons, remarks on placement and method, and matters that other sections tell. */
const NOT_OF_PERSON = new RegExp(
  [
    '与[^，。]*不同|比[^，。]{0,8}强|不如|不像|我看过|验证过|我第一个问题',
    '独坐|同宫于|对宫一定是|古称|教材|公式|宫位|课堂|符号|在[子丑寅卯辰巳午未申酉戌亥]宫',
    '(?:兄弟|夫妻|子女|财帛|疾厄|迁移|交友|官禄|田宅|福德|父母)宫',
    '武贪|廉府|五府|金府|引擎|火生土',
    '生年|化[禄权科忌]|本命|大运|流年|命[禄权科忌]|入[官夫子]',
    '老公|老婆|另一半|配偶|结婚|离婚|吵架|会吵|对象|择偶',
    '公务员|适合当|企业选材|员工|主管|老板|买房|置产|理财|守财',
    '不能100%|100%讲|好惹|优先列|这一位|本人|这张盘|隐含|都有可能|为张夫|悲债',
  ].join('|'),
);

const ASIDE = /同宫|对宫|单星坐命|坐命于|古称|宫位|不像|在[子丑寅卯辰巳午未申酉戌亥]宫/;

const STAR_HEAD = new RegExp(`^(?:${MAIN_STARS.join('|')})(?:这颗星)?主?[，、]?`);

function comboOf(stars: readonly string[]): CourseCombo | undefined {
  return stars
    .flatMap((star) => starByName[star]?.combos ?? [])
    .find(
      ({ name, stars: pair }) =>
        !OF_ANOTHER_PALACE.test(name) &&
        pair.length === stars.length &&
        stars.every((star) => (pair as readonly string[]).includes(star)),
    );
}

const PLAIN: readonly (readonly [craft: string, plain: string])[] = [
  ['化煞为权', '化凶为用'],
  ['破财现象极强', '花钱凶'],
  ['破耗显著', '破耗明显'],
];

function plain(point: string): string {
  const pieces = point.split('；').map((piece) => piece.trim());
  const person = (pieces.find((piece) => piece !== '' && !ASIDE.test(piece)) ?? point)
    .replace(/（[^）]*）|\([^)]*\)/g, '')
    .replace(STAR_HEAD, '');
  const told = PLAIN.reduce((said, [craft, word]) => said.replaceAll(craft, word), person)
    .replace(/["“”]|^「|」$/g, '')
    .trim();
  return (told.split('。')[0] || told).replace(/[，、；]+$/, '');
}

/** Empty for a palace with a single main star, and for two of whom nothing can be told. */
export function comboLine(chart: Chart, name: PalaceName): string {
  const stars = mainsAt(chart, name);
  if (stars.length < 2) return '';
  const otherSex = chart.input.gender === 'm' ? '女命' : '男命';
  const point = comboOf(stars)?.points.find((text) => !text.includes(otherSex) && !NOT_OF_PERSON.test(text));
  return point ? plain(point) : '';
}
