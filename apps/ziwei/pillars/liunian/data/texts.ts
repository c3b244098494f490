/**
 * What a year brings, by the ten god of its stem and that of its branch. The two are read one after the other,
 * so each text stands alone and contradicts none of the others.
 *
 * The table of big events finds a year's topics by words such as 工作, 合伙 or 房子: a text names only its own.
 * Romance is told with 正缘 and family planning with 要孩子, by which these clauses are kept from children.
 */
import type { ElementIndex, TenGod } from '../../../core/wuxing.ts';
import type { ThemeKey, YearEvents } from '../types.ts';

interface GodTexts {
  /** The year in a few words, when the god is the stem's. */
  lead: string;
  /** What comes beside it, when the god is the branch's. */
  beside: string;
  events: YearEvents & Required<Pick<YearEvents, '财运' | '事业' | '感情'>>;
}

export const GODS: Readonly<Record<TenGod, GodTexts>> = {
  比肩: {
    lead: '靠自己和同伴一步步往前走',
    beside: '和同伴分工要清楚',
    events: {
      财运: '钱靠自己挣，分账时当面算清',
      事业: '自己拿主意的事多，同行也在一旁比着',
      感情: '彼此都有主见，商量着来就亲近',
      合伙: '有人想找你合伙，先把分工写下来',
      贵人: '朋友和同事里有肯帮忙的人',
      长辈: '父母之间的事听着就好，不用表态',
      心情: '心气足，不爱认输，累了记得停',
    },
  },
  劫财: {
    lead: '机会要和人分，先说好规矩',
    beside: '人情和钱要分开算',
    events: {
      财运: '钱进出都快，借出去之前先想好',
      事业: '有人和你争同一个机会，做过的事留好记录',
      感情: '旁人的话容易掺进来，心里的话当面说',
      合伙: '合作先说好怎么分、怎么散',
      是非: '朋友之间容易为账目红脸，当天对清就好',
      心情: '想做的事多，精神容易分散',
    },
  },
  食神: {
    lead: '适合把想法慢慢做成东西',
    beside: '日子里有舒心的时候',
    events: {
      财运: '手艺和点子可以换来收入',
      事业: '做喜欢的事容易做出样子',
      感情: '相处轻松，愿意为亲近的人花心思',
      生育: '想要孩子的人，可以早些把日子安排好',
      创业: '想自营的人可以从小处试起',
      心情: '心情舒展，懂得享受',
      学业: '读书有兴趣带着走',
    },
  },
  伤官: {
    lead: '点子多、话也快，用在作品上最好',
    beside: '说话留三分余地',
    events: {
      财运: '表达和作品可以换来收入，报价先说清',
      事业: '点子新，和管事的人说话留三分',
      感情: '话说得快，说重了早点道歉',
      生育: '要孩子的事，两个人慢慢商量',
      创业: '想创业的人先算清半年的开销',
      是非: '话传来传去容易变样，要紧的写下来',
      名声: '作品容易被人谈起',
      心情: '不满容易攒着，写下来会松快些，心情也就开了',
    },
  },
  偏财: {
    lead: '来钱的机会活络，来得快去得也快',
    beside: '零散的进账先存一份',
    events: {
      财运: '零散的钱来得快去得快，先存一份',
      事业: '外面的机会多，挑熟悉的做',
      感情: '人缘热络，谁合得来慢慢看',
      创业: '做买卖先小本试试，本钱分几次投',
    },
  },
  正财: {
    lead: '做多少有多少，踏实最划算',
    beside: '花钱有数就稳',
    events: {
      财运: '钱跟着力气走，做多少有多少',
      事业: '踏实做事，容易得到稳定的安排',
      感情: '愿意为亲近的人多担一点；想成家的人容易遇见正缘',
      合伙: '合作讲规矩，适合长做',
      创业: '想开店的人先把每月的账算细',
      居宅: '房子的事可以早些打算，外出的行程也早定',
    },
  },
  七杀: {
    lead: '压力和机会一起上门',
    beside: '临时加来的事要留出余力',
    events: {
      财运: '急用钱的地方多，留一笔备着',
      事业: '工作担子重，外出也多，扛下来容易出头',
      感情: '忙起来容易冷落亲近的人，约好时间见面',
      健康: '压力大的时候身体先知道，早点休息',
      是非: '规矩和合同看清楚再点头',
      心情: '容易绷得紧，每天松一松',
    },
  },
  正官: {
    lead: '守规矩、担责任的人容易被看见',
    beside: '答应的事按时做到就有信用',
    events: {
      财运: '钱在规矩里挣，细水长流',
      事业: '工作上守信用，容易被托付要紧的事',
      感情: '答应亲近的人的事要做到；愿意成家的人容易遇见正缘',
      考试: '考试和办证按章程准备，心里就有底',
      名声: '做人有信用，说话有人听',
    },
  },
  偏印: {
    lead: '灵感多，也容易想偏，大事多问一个人',
    beside: '心事找人说说，别一个人绕圈',
    events: {
      财运: '花钱容易凭一时喜欢，放一晚再定',
      事业: '想法独到，定下来之前多问一个人',
      感情: '心里的话不说，对方猜不到',
      健康: '想得多就睡得浅，身体要早点歇',
      长辈: '和长辈想法不同，先听完再说',
      心情: '容易在心里绕圈，找人聊聊心情就开',
      学业: '读书爱钻冷门，容易有心得',
    },
  },
  正印: {
    lead: '有人愿意帮你，适合学习和沉淀',
    beside: '累了有人接一把',
    events: {
      财运: '钱来得稳，适合花在学本事上',
      事业: '工作有人带，适合把本事学扎实',
      感情: '亲近的人肯体谅，也记得体谅回去',
      健康: '身体宜养，作息稳了就舒服',
      考试: '考试和进修有人指点，适合早报名',
      贵人: '长辈和老师肯帮忙',
      长辈: '父母长辈的关心多，有空多回去坐坐',
      居宅: '房子和搬家的事可以慢慢看',
      心情: '心情安稳，适合静下来',
      学业: '读书坐得住，学业容易有进展',
    },
  },
};

/** Present in every record, silent or not. */
export const ALWAYS: readonly ThemeKey[] = ['财运', '事业', '感情', '健康', '考试', '生育'];
export const SILENT = '未明确';

export const CAVEATS = '这里只看流年和日主，没有计入强弱和整盘；遇到大事，先看眼前的实际情况';

/** What an element means to the day master, by their relation. */
const AREA: Readonly<Record<ElementIndex, string>> = {
  0: '同伴',
  1: '手艺和表达',
  2: '钱',
  3: '工作',
  4: '学习和长辈',
};

/** What each bond between the year and a chart does to the area that it touches. */
const EFFECT = {
  stemBond: '这边容易有人来牵线，先问清再答应',
  stemAgain: '这边分量加重，一件一件来',
  outlet: '这边是个出口，卡住时往这里想办法',
  clash: '这边容易有变动，多留一个备选',
  branchBond: '这边容易找到配合的人',
  triad: '这边容易聚起一股劲',
  season: '这边的事容易扎堆，先排好先后',
  branchAgain: '这边的老问题容易再来，换个做法试试',
};

export const effectOf = (bond: keyof typeof EFFECT, relation: ElementIndex): string =>
  AREA[relation] + EFFECT[bond];
