import type { MainStar } from '../../../../core/main-stars.ts';
import { mainStars, palaceOf } from '../../../../core/palaces.ts';
import { isMinor, type Reader, readerOf } from '../../../../core/reader.ts';
import { entryOf } from '../../../../core/table.ts';
import type { TopicAnswer } from '../../../../topics/infer.ts';
import { type AskReport, listsOf } from './report.ts';
import { type Asked, askScopeLabel, inOrder, yearList } from './years.ts';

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

/** What parents can look after. */
const FOR_YOUNG: typeof AREAS = {
  紫微: '吃饭和消化',
  天机: '睡觉的钟点',
  太阳: '眼睛',
  武曲: '鼻子和嗓子',
  天同: '喝水和甜食',
  廉贞: '皮肤',
  天府: '吃饭的快慢',
  太阴: '保暖',
  贪狼: '睡觉和脚上的鞋',
  巨门: '牙齿',
  天相: '皮肤和喝水',
  天梁: '肠胃',
  七杀: '跑跳时的磕碰',
  破军: '肚子别着凉',
};

const fitting = (area: string, reader: Reader): string =>
  reader.isMale || isMinor(reader) ? area.replace(/与(?:妇科|生殖)/, '') : area;

/** Which part of the body to look after, and in which years. */
export function buildHealthReport(asked: Asked, insight: TopicAnswer | null): AskReport {
  const { chart } = asked;
  const reader = readerOf(chart, asked.year);
  const areas = (table: typeof AREAS) =>
    mainStars(palaceOf(chart, '疾厄')).flatMap((star) => entryOf(table, star) ?? []);
  const told = [...new Set(areas(AREAS))].slice(0, 2).map((area) => fitting(area, reader));
  const years = insight?.kind === 'health' ? inOrder(insight.top) : [];
  const base = told.length > 0 ? `底子在${told.join('、')}。` : '体质没有明显偏弱的一处。';
  const when =
    years.length > 0
      ? `${yearList(years)} 年身体上要留意，这几年体检与作息跟上。`
      : `${askScopeLabel(asked)}身体上没有特别卡的地方，按常态保养即可。`;
  const parts = isMinor(reader) ? areas(FOR_YOUNG).join('、') : '';
  const care = insight?.kind === 'health' && 'care' in insight ? insight.care : '';
  // No list of organs and illnesses, and no promise for a whole life, to whoever reads no chart.
  const plain =
    (parts ? `平时多照看${parts}。` : `${care || '底子没有明显的短处，吃好睡足就够'}。`) +
    (years.length > 0 ? when : '往后几年没有特别要防的，照常保养就好。');
  return {
    kind: 'health',
    head: base + when,
    plain,
    when: '',
    years: listsOf({ title: '体检年', tone: 'bad', years }),
  };
}
