/** Two people's charts, set against each other in four layers. */
import { dateStr } from '../../shared/format.ts';
import { LIUHE, SANHE } from '../../ziwei/core/combinations.ts';
import { publish } from '../../ziwei/fxvoice/publish.ts';
import { briefLayer } from './brief.ts';
import { careerLayer } from './career.ts';
import { getalongLayer } from './getalong.ts';
import { matchLayer } from './match.ts';
import { fitting } from './past-fifty.ts';
import { buildPerson } from './person.ts';
import { inGroup, inPair } from './relations.ts';
import { type TimingOptions, timingLayer } from './timing.ts';
import type { PairPerson, PairPersonInput, PairResult, PairSections } from './types.ts';

export type * from './types.ts';

function birthNote({ name, lunar, solar }: PairPerson): string {
  if (!lunar) return `${name}：公历 ${dateStr(solar)}`;
  const { year, month, day, leap } = lunar;
  return `${name}：农历 ${year}年${month}月${day}日${leap ? '（闰）' : ''} → 公历 ${dateStr(solar)}`;
}

function analyze(pa: PairPersonInput, pb: PairPersonInput, opt?: TimingOptions): PairResult {
  const a = buildPerson(pa, '第一位');
  const b = buildPerson(pb, '第二位');
  const people: PairResult['people'] = [a, b];
  const fitted = <S extends PairSections[number]>(section: S): S =>
    fitting(people, new Date().getFullYear(), section);
  const match = fitted(matchLayer(a, b));
  const sections: PairSections = [
    match,
    fitted(getalongLayer(a, b)),
    fitted(timingLayer(a, b, opt)),
    fitted(careerLayer(a, b)),
  ];
  return {
    people,
    degraded: people
      .filter(({ hasHour }) => !hasHour)
      .map(({ name }) => `${name}缺时辰：紫微命宫按午时排，落宫仅作参考；八字时柱未纳入。`),
    summary: match.summary,
    inputNote: `${people.map(birthNote).join('；')}。`,
    sections,
    brief: briefLayer(sections),
    disclaimer: '本结果仅供传统文化研究与娱乐，不构成预测、建议或任何承诺。',
  };
}

export const ZWHH = publish('ZWHH', {
  analyze,
  buildPerson,
  matchLayer,
  getalongLayer,
  timingLayer,
  careerLayer,
  helper: { inPair, inGroup, LIUHE, SANHE },
});
