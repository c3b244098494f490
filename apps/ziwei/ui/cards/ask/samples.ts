/*
 * Picks the questions offered for an age. The rows are ordered by rising upper bound and the
 * lookup takes the first that reaches the age, so a new row must go in at its sorted place. One
 * row is drawn from the shared samples, less two questions on exams and schooling.
 */
import { ZWASK } from '../../../answers/ask/index.ts';

/** Questions to tap, such as people of an age ask. */

const SAMPLES: readonly { until: number; questions: readonly string[] }[] = [
  {
    until: 11,
    questions: [
      '今年运势怎么样',
      '孩子性格怎么样',
      '身体要注意什么',
      '和妈妈关系怎么样',
      '和爸爸关系怎么样',
      '读书坐得住吗',
    ],
  },
  {
    until: 17,
    questions: [
      '今年运势怎么样',
      '今年能考上吗',
      '学历如何',
      '我是什么性格',
      '和同学处得来吗',
      '和父母关系怎么样',
      '将来适合做什么工作',
      '身体要注意什么',
    ],
  },
  {
    until: 25,
    questions: [
      '今年运势怎么样',
      '今年能考上吗',
      '适合做什么工作',
      '什么时候遇到对的人',
      '感情怎么样',
      '财运如何',
      '该不该去外地',
      '我是什么性格',
      '和父母关系怎么样',
    ],
  },
  {
    until: 49,
    questions: ZWASK.SAMPLES.filter((sample) => sample !== '今年能考上吗' && sample !== '学历如何'),
  },
  {
    until: 64,
    questions: [
      '今年运势怎么样',
      '身体要注意什么',
      '财运如何',
      '工作还会有变动吗',
      '和孩子关系怎么样',
      '和老伴关系怎么样',
      '今年适合投资吗',
      '感情怎么样',
      '我是什么性格',
    ],
  },
  {
    until: Number.POSITIVE_INFINITY,
    questions: [
      '今年运势怎么样',
      '今年身体怎么样',
      '和孩子关系怎么样',
      '和老伴关系怎么样',
      '财运如何',
      '今年适合出远门吗',
      '孙辈读书怎么样',
      '我是什么性格',
    ],
  },
];

/**
 * Bounds are inclusive: 17 gets the second list, 18 the third. The last bound is infinite, so the
 * fallback serves only an age that compares with nothing, such as NaN.
 */
export const samplesFor = (age: number): readonly string[] =>
  SAMPLES.find(({ until }) => age <= until)?.questions ?? ZWASK.SAMPLES;
