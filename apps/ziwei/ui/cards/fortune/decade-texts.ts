import type { YunTopicResult } from '../../../topics/infer.ts';

/** Other ways to tell what goes well in a decade: more than a third of all people would read the same sentence. */
export const ALSO_WELL: Readonly<Partial<Record<YunTopicResult['k'], readonly string[]>>> = {
  自身: ['想做的事有人搭手，一步步看得到进展', '心气足，新学的东西上手快'],
  学业: ['找到喜欢的一门，越学越有滋味', '问得出口，也遇得到肯教的人'],
  考运: ['准备过的用得上，考完心里有数', '考前睡得好，会做的都拿得到'],
  健康: ['胃口好、气色好，走路也轻快', '身体底子养得住，累了歇一歇就缓过来'],
  父母: ['家里常有说有笑，父母有好东西先想到你', '有难处说得出口，父母愿意听'],
  双亲: ['父母常一起出门走走，回来话也多', '父母说得到一处，家里的事好商量'],
  出外: ['出门常遇到好相处的人，路上不闷', '去没去过的地方，眼界开了不少'],
  田宅: ['住得越来越舒服，添的东西都合用', '家里常有人来，热热闹闹'],
  福德: ['有闲情做喜欢的事，笑的时候多', '一觉睡到天亮，早上醒来心里轻快'],
};
