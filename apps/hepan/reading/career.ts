/** 事业财运互补: whether the two complement each other in work and money. Nothing here is scored. */
import { fullName, PAL_LIFE, palaceOf } from '../../ziwei/core/palaces.ts';
import type { PalaceName } from '../../ziwei/core/types.ts';
import { bothViews, line } from './lines.ts';
import { flightWhy, fuFlyOut, landingOn } from './spouse-line.ts';
import { HUA_SAY, HUA_WORD } from './texts.ts';
import type { CareerSection, PairLine, PairPerson } from './types.ts';

/**
 * The names of the elements that favour this person.
 */
const elementsOf = ({ bz }: PairPerson): string[] => bz.xiyong.xiyong.map(({ name }) => name);

/**
 * The two complement each other only if each favours an element the other doesn't. 木火 and 火土 do,
 * through 木 and 土; 木 and 木火 don't, because the first adds nothing new.
 */
function needs(a: PairPerson, b: PairPerson): PairLine {
  const [one, other] = [elementsOf(a), elementsOf(b)];
  const lacks = (mine: string[], theirs: string[]) => theirs.some((wx) => !mine.includes(wx));
  const complementary = lacks(one, other) && lacks(other, one);
  return line(
    complementary
      ? `两人喜用不完全一样（${a.name}喜${one.join('、')}，${b.name}喜${other.join('、')}），一起做事能互相补到对方缺的那块。`
      : '两人喜用接近，好处是判断一致、不内耗；难处是同一个坑会一起踩，得有人专门唱反调。',
    '喜用神互补度',
  );
}

/**
 * A star that isn't in the chart may have no count, which then stands for zero.
 */
const wealth = ({ bz }: PairPerson): number => (bz.tenGods.count.正财 ?? 0) + (bz.tenGods.count.偏财 ?? 0);

/**
 * Both sentences give the first person's count first, whoever has more.
 */
function money(a: PairPerson, b: PairPerson): PairLine {
  const [one, other] = [wealth(a), wealth(b)];
  return line(
    one >= other
      ? `财星${a.name}更旺（${one} 对 ${other}）。管钱、找钱这一类，${a.name}天生更来劲；${b.name}适合守成、把细节做扎实。`
      : `财星${a.name}偏少（${one} 对 ${other}）。管钱这一块${b.name}更有数；${a.name}负责把事做大。`,
    '财星（正财+偏财）个数对比',
  );
}

/**
 * The two palaces this layer speaks of, with their everyday words. The keys also drive isTopic.
 */
const TOPICS = { 财帛: '钱', 官禄: '工作' } as const;
type Topic = keyof typeof TOPICS;
const isTopic = (palace: PalaceName): palace is Topic => palace in TOPICS;

/**
 * Takes the money and work palaces of one chart and keeps the transformations that land on the
 * branch of the other's life palace. It looks one way only, so the layer calls it twice.
 */
const landingOnOther = (self: PairPerson, other: PairPerson): PairLine[] =>
  (['财帛', '官禄'] as const).flatMap((palace) =>
    landingOn(palaceOf(self.zw, palace), other.zw.mingBranch).map((fly) =>
      line(
        `${self.name}那边的「${TOPICS[palace]}」，落到${other.name}自己这一头是「${HUA_WORD[fly.type]}」——${HUA_SAY[fly.type]}。`,
        `${flightWhy(fly, palace)}入${other.name}命宫`,
      ),
    ),
  );

const CARRIED = {
  官禄: '工作、正事会和感情连在一起，做事的时候彼此牵扯得深',
  财帛: '钱会和感情连在一起，进出、谁管钱会变成要谈的事',
} satisfies Record<Topic, string>;

/**
 * The other direction of thought: where the transformations of the spouse palace go within the
 * person's own chart.
 */
const carriedThere = ({ name, zw }: PairPerson): PairLine[] =>
  fuFlyOut(zw).flatMap((fly) => {
    const { type, toName } = fly;
    // Only 禄 and 权 landing in the money or work palace count; an empty array makes flatMap drop
    // the rest. The guard also narrows toName, so that CARRIED can be indexed with it.
    if ((type !== '禄' && type !== '权') || !isTopic(toName)) return [];
    return line(
      `${name}那边，两个人之间的事会带到「${PAL_LIFE[toName]}」这一头：${CARRIED[toName]}。这里只说事情落到哪一块，不说帮不帮得上。`,
      `${flightWhy(fly)}入${fullName(toName)}`,
    );
  });

const NOTHING = line(
  '两人的钱和工作这两块，都没有星化到对方身上，感情这一头也没往这两块去——事业和钱这两件事上，两人各按自己的路子走，没有互相牵动的地方。',
  '财帛／官禄／夫妻宫四化落点检查',
);

/**
 * Eight-character lines go into the first view, chart lines into the second. If neither person's
 * chart moves anything, NOTHING fills the second, so it is never empty.
 */
export function careerLayer(a: PairPerson, b: PairPerson): CareerSection {
  const moved = [...landingOnOther(a, b), ...landingOnOther(b, a), ...carriedThere(a), ...carriedThere(b)];
  return {
    key: 'career',
    title: '事业财运互补',
    views: bothViews([needs(a, b), money(a, b)], moved.length > 0 ? moved : [NOTHING]),
  };
}
