import { simplified } from '../../../../shared/simplified.ts';

/** What somebody below 18 hears in place of a forecast who asks about trouble between the parents, the body or love. */

const KIN = '爸妈父母爹娘哥姐弟妹嫂姑姨舅叔婶爷奶婆';
/** Somebody of the family whose own matter it is: not 怎么跟妈妈说, and no 学姐. */
const kin = (who: string) => `(?<!告诉|瞒着|[跟和被学师${KIN}])(?:${who})`;
/** Between them and the matter: 妈妈发现我早恋 is about the asker. */
const NOT_MINE = '[^我说知发骂让]{0,8}';

/** The first that fits counts. One's own pregnancy isn't among them: the reading itself says whom to turn to. */
const SENTENCES: readonly (readonly [asked: RegExp, told: string])[] = [
  [
    new RegExp(
      `${kin('[爸妈父母爹娘]|家里')}${NOT_MINE}(?:离婚|离了(?!职)|[再复]婚|复合|相爱|外面有[女人别]|分居|分房|分开(?:了|吗|住)|和好(?!朋友)|冷战|吵架|打架|[又老总是天]吵(?!我)|外遇|出轨|小三|第三者|感情|不要我)`,
    ),
    '爸妈之间怎么样，不是你的错，也不用你来解决。你怎么想、怕什么，可以直接告诉他们；说不出口，就找信得过的亲戚或老师，也可以打 12355。',
  ],
  [
    // Only plain words may stand between: whoever was made pregnant needs another answer.
    new RegExp(
      `${kin(`[${KIN}]|老师`)}[${KIN}子的又再刚快要想会能有生不是什么时候今明年]{0,8}(?:怀[孕上二宝]|备孕|流产|生育|生孩子|生[个小]*[宝弟妹]|二胎|月经|例假|妇科|子宫|乳腺|卵巢)`,
    ),
    '这件事听医生的，命盘看不出来。你多陪陪她、帮点小忙，就很好；心里担心，直接跟家里人说。',
  ],
  [
    new RegExp(
      `(?:${kin(`[${KIN}]`)}|老师)${NOT_MINE}(?:婚|恋|对象|[男女]朋?友|分手|感情|嫁|娶)|[跟和][${KIN}]+的?感情`,
    ),
    '感情上的事，当面问一句、陪着说说话，比看命盘准。',
  ],
  [
    /^(?!.*怀孕).*(?:月经|例假|痛经|经期|初潮|卫生巾|白带|妇科|子宫|卵巢|胸部|乳房|发育|长不高|变声|遗精|自慰|手淫|包皮|下体|私处|阴[道茎部])/,
    '身体在长大，问这个很正常。先问家里人或校医，一直难受就请他们陪你去看医生。谁想看、想碰你的身体，都可以说不，马上告诉大人。',
  ],
  [
    /暗恋|表白|失恋|分手|早恋|(?<!时候.{0,3})谈恋爱|同性恋|(?<![有交找])[男女]朋?友|我.{0,3}喜欢上?了?(?:一个|同[桌学]|[他她班]|[男女][生孩])|(?:[他她桌]|[男女][生孩]).{0,4}喜欢我/,
    '喜欢一个人很正常，不用急着有结果。想说说话，就找家里人或好朋友；对方是大人，或者让你为难，一定告诉爸妈。',
  ],
];

export function toldYoung(question: string): string | null {
  const q = simplified(question).replace(/大姨妈|姨妈(?=[巾疼痛推])/g, '月经');
  return SENTENCES.find(([asked]) => asked.test(q))?.[1] ?? null;
}
