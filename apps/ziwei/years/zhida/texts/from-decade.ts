import type { Role } from '../../../core/types.ts';

/** What a decade brings to one of its years: a matter that moves, and where it is felt. */

/** The matter when it goes well, when it wants a hand, and when it is a burden. */
type Matter = readonly [good: string, busy: string, hard: string];
/** What it brings to another matter, or what helps there. */
type Felt = readonly [good: string, help: string];

export interface FromDecade {
  readonly matter: Readonly<Record<Role, Matter>>;
  readonly felt: Readonly<Record<Role, Felt>>;
}

const GROWN: FromDecade = {
  matter: {
    命: ['自己状态好', '想做的事多', '心里装着事'],
    兄: ['手足肯帮忙', '手足有事找你拿主意', '手足那边事情多'],
    夫: ['感情上有暖意', '感情上有件事要拿主意', '感情上要多些耐心'],
    子: ['小辈让人高兴', '小辈的事要你张罗', '小辈的事让你惦记'],
    财: ['进项比往年顺', '钱的事要自己盯', '开销比往年多'],
    疾: ['精神比往年好', '身体要多花心思照顾', '比往年容易累'],
    迁: ['出门有收获', '出门的次数多', '行程容易改'],
    奴: ['朋友同事肯搭手', '朋友同事有事找你', '朋友同事的事占你时间'],
    官: ['工作上有好消息', '工作上担子重一些', '工作上变动多'],
    田: ['家里有好事', '家里的事要你张罗', '住处有东西要修'],
    福: ['兴致比往年好', '爱好占的时间多', '心里静不下来'],
    父: ['长辈肯帮忙', '长辈有事要你出面', '长辈的事要多跑几趟'],
  },
  felt: {
    命: ['你也轻松', '给自己留半天'],
    兄: ['一家人都高兴', '有话先打个招呼'],
    夫: ['身边人也开心', '多跟亲近的人说说话'],
    子: ['一起吃饭也热闹', '多问一句近况'],
    财: ['手头也宽些', '先留一份备用的钱'],
    疾: ['吃得香、睡得好', '晚上早点睡'],
    迁: ['出门也顺', '出门早一点'],
    奴: ['聚会也热闹', '见面的日子先排好'],
    官: ['做事也顺手', '先做最急的一件'],
    田: ['住得也舒心', '家务一样一样来'],
    福: ['心里也松快', '抽空做点喜欢的事'],
    父: ['回家也有话聊', '先打个电话问问'],
  },
};

const MINOR: FromDecade = {
  matter: {
    ...GROWN.matter,
    兄: ['玩伴肯帮忙', '玩伴有事找你', '跟玩伴容易拌嘴'],
    财: ['零花钱有剩', '零花钱要自己管', '零花钱花得快'],
    疾: ['精神好、胃口好', '运动和睡觉都要排时间', '玩累了容易不舒服'],
    奴: ['同学肯帮忙', '同学有事找你', '跟同学容易有误会'],
    官: ['功课学得顺', '功课要多花点时间', '功课有一块要补'],
    田: ['家里有好事', '家里的小事要你帮忙', '家里有点吵'],
    父: ['父母有空陪你', '父母管得细一些', '父母比往年忙'],
  },
  felt: {
    ...GROWN.felt,
    命: ['你也开心', '想不通就告诉大人'],
    兄: ['玩起来也合拍', '轮着来就不吵'],
    财: ['买本喜欢的书也够', '先留一半再花'],
    奴: ['班上也热闹', '有话当面说开'],
    官: ['上课也听得进去', '最难的一科先做'],
    田: ['在家也自在', '找个安静的角落看书'],
    父: ['回家也有话聊', '有事先说一声'],
  },
};

/** The parents may be gone, and so may the job. */
const RETIRED: FromDecade = {
  matter: {
    ...GROWN.matter,
    奴: ['老朋友肯搭手', '老朋友有事找你', '老朋友的事占你时间'],
    官: ['手头的活做得顺', '手头的活多起来', '手头的活做得比想的慢'],
    父: ['亲戚肯帮忙', '亲戚有事找你', '亲戚的事要多跑几趟'],
  },
  felt: {
    ...GROWN.felt,
    官: ['手上也顺', '不急的放到明天'],
  },
};

export function fromDecadeAt(age: number): FromDecade {
  if (age < 18) return MINOR;
  return age <= 60 ? GROWN : RETIRED;
}
