/** What kind of event a sentence tells of; the first kind whose words occur counts. */

const TYPES = [
  ['', /未明确|暂无|不确定|未提及/],
  ['纠纷口舌', /官司|纠纷|口舌|是非|争执|闹大|被告|诉讼/],
  ['工作变动', /离职|换工作|辞职|开除|被裁|裁员|失业|炒鱿鱼|冲动创业|想换工作/],
  ['升迁机会', /升迁|升职|升级|提拔|被挖角|接单创业/],
  ['破财', /破财|亏钱|损失|花销大|大额支出|赔钱/],
  ['生育之事', /怀孕|生育|生子|孩子|生产|养胎/],
  ['结婚/定关系', /结婚|成家|定下来|确定关系|嫁娶|姻缘|走在一起/],
  ['感情有波折', /新人|旧事|外缘|第三者|出轨|牵动|纠葛|纠缠|分心|拖泥带水/],
  ['有桃花/恋爱', /恋爱|遇到人|交往|对象|桃花|脱单|感情用事|同事变对象/],
] as const;

export const evtTag = (sentence: string): (typeof TYPES)[number][0] =>
  TYPES.find(([, words]) => words.test(sentence))?.[0] ?? '';
