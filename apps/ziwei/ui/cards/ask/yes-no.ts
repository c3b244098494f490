/** What a yes or no comes to: an answer in the words of the question, by how the year leans. */

import { steadily } from '../../../core/steady.ts';
import type { Chart } from '../../../core/types.ts';
import type { TopicAnswer } from '../../../topics/infer.ts';
import type { Answer } from './answer.ts';
import { asksYesNo } from './questions.ts';

/**
 * Read off the year answers of the topics, so a leaning added there is a type error here until
 * every row has words for it.
 */
type Leaning = Extract<TopicAnswer, { kind: 'year'; leaning: string }>['leaning'];
/**
 * At least one wording: an empty list is a type error, so no leaning can leave a row with nothing
 * to say.
 */
type Wordings = readonly [string, ...string[]];
type Answers = Readonly<Record<Leaning, Wordings>>;

interface Row {
  /** Only within this topic. */
  topic?: string;
  /**
   * Rows are tried from the top, so the narrower matter stands first: 会被辞退吗 stops at 辞退 and never
   * reaches the 辞 of quitting, and 要不要买车 under 财运 gets the words on cars before those on 买. No
   * pattern may carry the g flag, since test would then keep its position from one question to the
   * next.
   */
  asked: RegExp;
  answers: Answers;
}

/** The first that a question fits. */
const ROWS: readonly Row[] = [
  {
    topic: '子女',
    asked: /怀|孕|生孩|[二三]胎/,
    answers: {
      good: ['这一年适合安心准备，早点睡，两个人一起调养。'],
      mixed: ['这一年时快时慢，别把自己逼紧，按医生说的来。'],
      hard: ['这一年心里容易急，先把觉睡好、身体养好。'],
      none: ['不用赶在这一年，照自己的步子准备就好。'],
    },
  },
  {
    asked: /裁|失业|辞退|开除|降薪|亏|赔|破财|破产|倒闭|离婚|被骗|出事|[会要]输/,
    answers: {
      good: ['不用太担心，有人帮着你。'],
      mixed: ['会有些起伏，稳住就好。'],
      hard: ['多留一手，早点做准备。'],
      none: ['盘上看不出这样的动静。'],
    },
  },
  {
    topic: '事业',
    asked: /辞|离职|跳槽|换.{0,2}工作/,
    answers: {
      good: ['想动可以动，下家定了再辞。', '外面有机会，谈妥了待遇再开口。'],
      mixed: [
        '可以先看机会，别急着辞。',
        '简历先改好，有合适的再走。',
        '先谈谈能不能换个岗，谈不拢再看外面。',
      ],
      hard: ['先别急着辞，手上的稳住，边做边找。', '再忍一阵，先把半年的开销攒出来。'],
      none: ['走和留差别不大，看新去处是不是真的更好。', '不急着动，先想清楚最受不了的是哪一样。'],
    },
  },
  {
    topic: '财运',
    asked: /卖/,
    answers: {
      good: ['可以卖，价钱守住自己的底线。'],
      mixed: ['可以先问问价，不急着签。'],
      hard: ['先放一放，急着出手容易让价。'],
      none: ['卖不卖都行，看这笔钱是不是真有用处。'],
    },
  },
  {
    topic: '财运',
    asked: /车/,
    answers: {
      good: ['可以买，先试驾两款，保险和停车也算进去。'],
      mixed: ['可以先看，试驾过再谈价，贷款别拖太长。'],
      hard: ['先缓一缓，旧车修一修，或者先租着用。'],
      none: ['不急着买，算算一个月真要开几回。'],
    },
  },
  {
    topic: '财运',
    asked: /买|首付|置业/,
    answers: {
      good: ['可以动手看了，挑供得起、住得惯的。'],
      mixed: ['可以先看，价钱和合同多比几家。'],
      hard: ['先缓一缓，手里留足备用的钱再说。'],
      none: ['不急着买，碰到合意又供得起的再定。'],
    },
  },
  {
    topic: '财运',
    asked: /投资|理财|基金|股|黄金/,
    answers: {
      good: ['可以少放一点，只动几年里用不到的闲钱。'],
      mixed: ['先留够半年的开销，剩下的再想。', '只放一小份，说不清怎么赚钱的别碰。'],
      hard: ['先别放，现钱留在手里更安心。', '这阵子花钱的地方多，存定期就好。'],
      none: ['不放也不吃亏，看不懂的就别碰。'],
    },
  },
  {
    topic: '出外',
    asked: /搬/,
    answers: {
      good: ['可以搬，先去新地方住两晚试试。'],
      mixed: ['可以先看几处，合意了再退旧的。'],
      hard: ['先别急着搬，住着不便的地方先修一修。'],
      none: ['搬不搬都行，看哪一边住着更舒服。'],
    },
  },
  {
    topic: '事业',
    asked: /变动|调动|换岗/,
    answers: {
      good: ['会有些变动，多半是往好处走。'],
      mixed: ['会有些变动，做成过的事先记下来。'],
      hard: ['变动多半由不得你，早点备一手。'],
      none: ['看不出大的变动，照平常做就好。'],
    },
  },
  {
    topic: '感情',
    asked: /结婚|领证|嫁|娶/,
    answers: {
      good: ['合适，先把钱、住处和孩子的事谈拢。'],
      mixed: ['可以，先约两家人见一面。'],
      hard: ['不急，先把最常吵的那件事谈开。'],
      none: ['哪一年都行，看你们两个准备好了没有。'],
    },
  },
  {
    asked: /(?:运|工作|事业|感情|桃花|姻缘|学业).{0,2}(?:好吗|好么|好不好)/,
    answers: {
      good: ['看着不错，想做的可以往前推。'],
      mixed: ['有顺有忙，先挑要紧的做。'],
      hard: ['会费些力气，给自己多留余地。'],
      none: ['平平稳稳，照平常过就好。'],
    },
  },
  {
    asked: /该不该|要不要|要.{1,6}吗|好不好|好吗|行不行|适合|适不适合|合适|合不合适|值不值|值得/,
    answers: {
      good: ['可以去做，有人接应你。'],
      mixed: ['可以考虑，没把握的地方先问清楚。', '可以先试一阵，给自己留条回头的路。'],
      hard: ['先缓一缓，准备足了再动更稳。', '眼下不太顺手，把钱和时间备够再说。'],
      none: [
        '不急着定，照自己的打算来就好。',
        '去不去都行，看哪一边让你睡得踏实。',
        '盘上没有催你，也没有拦你，先试一小步。',
      ],
    },
  },
  {
    asked: /./,
    answers: {
      good: ['有机会，也有人帮。', '看着不错，主动开口会更快。'],
      mixed: ['有机会，要多费些力气。', '能成，只是比想的慢一些。'],
      hard: ['不太容易，先把手上的做扎实。', '眼下还早，把手上这份做稳了再看。'],
      none: ['看不出大动静，按平时的步子准备就好。'],
    },
  },
];

/**
 * Gives '' when asksYesNo turns the question down or no row fits; otherwise the row supplies the
 * wordings for this leaning, and steadily settles on one from the chart and the question.
 */
export function yesOrNo(chart: Chart, { q, topic: about }: Answer, leaning: Leaning): string {
  // A row without a topic fits under each topic, one with a topic only when the answer has the
  // same. So 可以搬家吗 gets the moving row under 出外, but under 事业 it falls through to the last, whose
  // /./ takes any question with a visible character. That row must stay last, since nothing below
  // it would be reached.
  const row = ROWS.find(({ topic, asked }) => (!topic || topic === about) && asked.test(q));
  return asksYesNo(q) && row ? steadily(chart, q, row.answers[leaning]) : '';
}
