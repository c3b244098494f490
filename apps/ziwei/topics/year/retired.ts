import { isRetired } from '../../core/reader.ts';
import type { Hua } from '../../core/types.ts';
import { type JcHit, saysOf } from '../teaching/hits.ts';
import type { TopicKey } from '../teaching/topics.ts';

/** What a year does to work and money once one has retired: no posts, no wages, no clients. */

type Says = Readonly<Record<'入' | '冲', Readonly<Record<Hua, string>>>>;

export const RETIRED_YEAR: Partial<Record<TopicKey, Says>> = {
  事业: {
    入: {
      禄: '有人请你帮忙，也记着谢你',
      权: '家里和邻里的事等你拿主意，别揽太多',
      科: '从前的本事有人来请教',
      忌: '一件事做了又改，慢慢来不赶',
    },
    冲: {
      禄: '你搭一把手，别人省了大半天',
      权: '来找你帮忙的人多，做得动的再答应',
      科: '做了好事，一句谢来得晚一点',
      忌: '做惯的事要停一停，正好歇歇',
    },
  },
  收入: {
    入: {
      禄: '养老的钱以外，还有一份小进项',
      权: '钱怎么用由你定，大数目先跟家里人说',
      科: '该领的钱手续齐，领得顺',
      忌: '有一笔该领的钱要多问一回，证件带齐',
    },
    冲: {
      禄: '常拿钱帮家里人，先留够自己的',
      权: '要付的费用有期限，记在日历上',
      科: '款项会晚几天到，过两天再查',
      忌: '有一份进项会变，早点问清楚',
    },
  },
  财运: {
    入: {
      禄: '手头宽裕，添一样合用的也不心疼',
      权: '家里大笔的开销等你点头，隔一晚再定',
      科: '账目理得清，存折和保单收在一处',
      忌: '家里总有一样要修要换，一样一样来',
    },
    冲: {
      禄: '家里人要用钱会来找你，先想好帮到哪里',
      权: '几笔费用挤在一起，请家里人帮着排',
      科: '房子和存款的手续要等，去窗口问最准',
      忌: '会多出一笔没打算的花费，先动活期的',
    },
  },
};

/** Of each hit, its sentence as it fits the age; none twice. */
export function saysAt(age: number, topic: TopicKey, hits: readonly JcHit[]): string[] {
  const says = isRetired({ age }) ? RETIRED_YEAR[topic] : undefined;
  return says
    ? [...new Set(hits.map(({ rel, type }) => says[rel === '冲' ? '冲' : '入'][type]))]
    : saysOf(topic, hits);
}
