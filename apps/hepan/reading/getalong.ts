/** 怎么相处: how the two live together. Nothing here is scored. */
import { fullName, opposite, PALACES, palaceAt, palaceOf } from '../../ziwei/core/palaces.ts';
import { WX } from '../../ziwei/core/wuxing.ts';
import { alsoMoves, carried, crossing, position, STRENGTHS, wxRelationText } from './getalong-texts.ts';
import { bothViews, line } from './lines.ts';
import { type FlyOut, flightWhy, fuFlyOut, fuPalace, fuSelf, landingOn } from './spouse-line.ts';
import { REL_SELF } from './texts.ts';
import type { GetalongSection, Pair, PairChart, PairLine, PairPerson } from './types.ts';

/**
 * Looks for 强 within the level, so 偏强 counts as strong, while 中和 falls on the other side together
 * with 偏弱: a balanced person is told of as weak.
 */
const isStrong = ({ bz }: PairPerson): boolean => bz.wang.level.includes('强');

function strengths([a, b]: Pair): PairLine {
  const levels = [a.bz.wang.level, b.bz.wang.level] as const;
  // Only a difference between the two gives the mixed sentence. The levels go in as the pair
  // stands, so the sentence has to take them as first and second person, not as strong and weak.
  if (isStrong(a) !== isStrong(b)) return STRENGTHS.mixed(...levels);
  return STRENGTHS[isStrong(a) ? 'strong' : 'weak'](...levels);
}

function elements([a, b]: Pair): PairLine[] {
  const [one, other] = [a.bz.dayMaster.wx, b.bz.dayMaster.wx];
  // Two people of one element get no line here, which leaves the strengths line alone in the 八字
  // view. The match layer has its own sentence for them.
  if (one === other) return [];
  const relation = wxRelationText(one, other, a.name, b.name);
  return [line(`${WX[one]}遇${WX[other]}，${relation}。`, `日主五行生克：${WX[one]}/${WX[other]}`)];
}

function flownOut(chart: PairChart, fly: FlyOut): PairLine {
  // The flight knows only the name of the palace it reaches; the index is looked up because a 忌 is
  // also said to move the palace across from it, and that one is found by index.
  const { name, index } = palaceOf(chart, fly.toName);
  const other = fly.type === '忌' ? alsoMoves(PALACES[opposite(index)]) : '';
  const own = name === '命宫' ? '（本盘命宫）' : '';
  return line(carried(fly.toName) + other, `${flightWhy(fly)}入${fullName(name)}${own}`);
}

/**
 * Transformations that stay in the spouse palace come first, without a limit. The cut to two comes
 * after fuFlyOut has dropped them, so they use up none of the two places.
 */
const fuLines = (chart: PairChart): PairLine[] => [
  ...fuSelf(chart).map((fly) =>
    line(`${REL_SELF[fly.type]}。`, `${flightWhy(fly)}落回本宫＝自化${fly.type}`),
  ),
  ...fuFlyOut(chart)
    .slice(0, 2)
    .map((fly) => flownOut(chart, fly)),
];

/**
 * Reads the pair in both directions. A landing is matched by branch, not by palace name, since one
 * branch can hold differently named palaces in the two charts.
 */
const crossFuLines = (a: PairPerson, b: PairPerson): PairLine[] =>
  [[a, b] as const, [b, a] as const].flatMap(([self, other]) =>
    landingOn(fuPalace(self.zw), other.zw.mingBranch).map((fly) =>
      line(crossing(self.name, other.name, fly.type), `${flightWhy(fly)}入${other.name}命宫`),
    ),
  );

/**
 * Takes the branch of the other's life palace and asks which palace of one's own chart stands
 * there.
 */
const positionOn = (self: PairPerson, other: PairPerson): PairLine =>
  position(self.name, other.name, palaceAt(self.zw, other.zw.mingBranch).name);

/**
 * Both people's lines end up in one view, so the name goes in front of the sentence; the ground
 * stays as it was.
 */
const ownLines = (person: PairPerson): PairLine[] =>
  fuLines(person.zw).map(({ t, why }) => line(`${person.name}这边，${t}`, why));

export const getalongLayer = (a: PairPerson, b: PairPerson): GetalongSection => ({
  key: 'getalong',
  title: '怎么相处',
  views: bothViews(
    [strengths([a, b]), ...elements([a, b])],
    [positionOn(a, b), positionOn(b, a), ...ownLines(a), ...ownLines(b), ...crossFuLines(a, b)],
  ),
});
