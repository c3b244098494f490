/** What a question means that was typed in a hurry: the wrong character of the right sound. */

const SLIPS: readonly (readonly [slip: RegExp, meant: string])[] = [
  [/时侯/g, '时候'],
  [/啥时候?|几时(?=能|会|可)/g, '什么时候'],
  [/怎[麽莫摸]/g, '怎么'],
  [/我[吗嘛马](?=身|的|工|明|今|健|生|[和跟])/g, '我妈'],
  [/老工/g, '老公'],
  [/老头子|老太婆/g, '老伴'],
  [/屋企/g, '家里'],
  [/舍友/g, '室友'],
  [/儿子媳妇/g, '儿子儿媳'],
  [/开[个家间]小?店/g, '开店'],
  [/感[清请]/g, '感情'],
  [/结[昏分]/g, '结婚'],
  [/[声生深]职/g, '升职'],
  [/工做/g, '工作'],
  [/财[云远]/g, '财运'],
  [/建康|健慷/g, '健康'],
  [/考式|拷试/g, '考试'],
];

export const meantBy = (question: string): string =>
  SLIPS.reduce((text, [slip, meant]) => text.replace(slip, meant), question);
