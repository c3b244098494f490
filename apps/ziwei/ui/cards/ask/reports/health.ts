/*
 * Names up to two body areas from the main stars of 疾厄 and adds the years that weigh on that
 * palace. Neither half depends on the other, and each has its own sentence for when nothing is
 * found.
 */
import type { MainStar } from '../../../../core/main-stars.ts';
import { mainStars, palaceOf } from '../../../../core/palaces.ts';
import { entryOf } from '../../../../core/table.ts';
import { type AskReport, listsOf } from './report.ts';
import { type Asked, askScopeLabel, riskYears, yearList } from './years.ts';

const AREAS: Readonly<Record<MainStar, string>> = {
  紫微: '脾胃消化',
  天机: '肝胆与神经',
  太阳: '心血管与眼睛',
  武曲: '肺与呼吸',
  天同: '脾胃与水肿',
  廉贞: '血与心血管',
  天府: '脾胃与代谢',
  太阴: '内分泌与妇科',
  贪狼: '肝胆与内分泌',
  巨门: '脾胃与口腔',
  天相: '泌尿与皮肤',
  天梁: '脾胃与慢性病',
  七杀: '肺与外伤',
  破军: '肾与生殖',
};

/** Which part of the body to look after, and in which years. */
export function buildHealthReport(asked: Asked): AskReport {
  const { chart } = asked;
  const areas = mainStars(palaceOf(chart, '疾厄')).flatMap((star) => entryOf(AREAS, star) ?? []);
  // Stars with the same wording count once, before the cut to two.
  const first = [...new Set(areas)].slice(0, 2).join('、');
  // A man has no such organs.
  const told = chart.input.gender === 'f' ? first : first.replace('与妇科', '');
  // A 忌 landing in 疾厄 counts 2, as does the year starting there, so both make 4; the other
  // transformations count 0.
  const risk = riskYears(asked);
  const when =
    risk.length > 0
      ? `${yearList(asked, risk)} 年身体上要留意，这几年体检与作息跟上。`
      : `${askScopeLabel(asked)}身体上没有特别卡的地方，按常态保养即可。`;
  return {
    kind: 'health',
    head: (told ? `底子在${told}。` : '体质没有明显偏弱的一处。') + when,
    years: listsOf(['体检年', risk]),
  };
}
