/** What the ten gods of a chart do to each other. */
import type { BaziChart } from '../bazi-fusion/index.ts';
import { line } from './line.ts';
import { type Structure, structureOf } from './structure.ts';
import type { RuleLine, RuleTag } from './types.ts';

/**
 * `text` is called only after `when` has held, so it may rely on what that checked.
 */
interface Combo {
  when(chart: Structure): boolean;
  ep: number;
  tag: RuleTag;
  text(chart: Structure): string;
}

/**
 * The entries are tested independently, and several can hold for one chart. Their order is the
 * order of the lines.
 */
const COMBOS: readonly Combo[] = [
  {
    when: ({ strong, wealth }) => strong && wealth >= 1,
    ep: 4,
    tag: '财运',
    text: ({ wealthElement, wealth }) =>
      `身强见财（${wealthElement}为财，财星×${wealth}）：有力气管钱，做生意有成的底子。只说结构，不指哪一年。`,
  },
  {
    // Asks nothing about strength, so it can stand beside the line above for the same chart.
    when: ({ peers, wealth }) => peers >= 2 && wealth >= 1,
    ep: 4,
    tag: '财运',
    text: ({ peers }) => `比劫偏多（比肩+劫财×${peers}）：利被分走，赚得到，留不住。只说结构，不指具体的事。`,
  },
  {
    when: ({ wealth, officers }) => wealth >= 1 && officers >= 1,
    ep: 2,
    tag: '财运',
    text: ({ wealthElement }) =>
      `财星（${wealthElement}）与官杀同现：财往外泄，成不成要看喜用。只说结构，不指具体的事。`,
  },
  {
    when: ({ officers }) => officers >= 1,
    ep: 2,
    tag: '感情',
    // Names the bonds of the stems alone; those of the branches are left to the last entry.
    text: ({ officers, stemBonds }) =>
      `官杀×${officers}${stemBonds.length > 0 ? `，且命局见合（${stemBonds.join('、')}）` : ''}：关系里容易有争执和拉扯。只说倾向，不指具体的事。`,
  },
  {
    when: ({ seals }) => seals >= 2,
    ep: 2,
    tag: '家庭',
    text: ({ seals }) => `印星×${seals}：和母亲的情分深，看重家，读书坐得住，也耐得住。只说倾向。`,
  },
  {
    when: ({ output }) => output >= 1,
    ep: 4,
    tag: '才华',
    text: ({ output }) => `食伤×${output}：有才华，也想表达，能不能派上用场，看它在命局里成不成势。`,
  },
  {
    // Asks for 劫财 itself, since `peers` would also be reached by 比肩 alone.
    when: ({ strong, count }) => strong && count('劫财') >= 1,
    ep: 6,
    tag: '人际',
    text: () => '身强带劫财：对朋友大方。这里不论钱财得失。',
  },
  {
    when: ({ count, wealth }) => count('伤官') >= 1 && wealth >= 1,
    ep: 18,
    tag: '财运',
    text: () => '伤官与财星同现：收入多从手艺、表达和作品里来。只说结构，不指哪一年。',
  },
  {
    // `strong` and `weak` entries exclude a balanced chart, which is neither.
    when: ({ weak, count }) => weak && count('偏财') >= 1 && count('食神') >= 1,
    ep: 22,
    tag: '财运',
    text: () => '身弱而见偏财、食神生财：偏向风险高的生意。这只是倾向。',
  },
  {
    when: ({ officers, peers }) => officers >= 1 && peers >= 2,
    ep: 22,
    tag: '财运',
    text: ({ officers, peers }) =>
      `官煞与比肩同现（官煞×${officers}、比劫×${peers}）：有规矩管着，钱被分走的情形会少一层。只说结构，不指具体的事。`,
  },
  {
    when: ({ count, officers }) => count('伤官') >= 1 && officers >= 1,
    ep: 22,
    tag: '事业',
    text: () => '伤官见官：和规矩、上级容易有摩擦，合作和签约多看一遍。只说倾向，不指具体的事。',
  },
  {
    // Three are needed here, while one is enough for the entries on wealth above.
    when: ({ weak, wealth }) => weak && wealth >= 3,
    ep: 3,
    tag: '财运',
    text: ({ wealth }) => `财星×${wealth}而日主偏弱：机会多，接得住的有限。`,
  },
  {
    // Two bonds are enough here, but `heChongShape` starts at three; from three on, both speak.
    when: ({ bonds }) => bonds.length >= 2,
    ep: 2,
    tag: '人际',
    text: ({ bonds }) =>
      `命局合象较多（${bonds.join('、')}）：人情和感情的牵引力大，容易放不下。只说倾向，不指具体的事。`,
  },
];

export function godCombos(chart: BaziChart): RuleLine[] {
  const structure = structureOf(chart);
  // `when` and `text` are taken out of their entry before the call, so an entry must not use
  // `this`. Every entry gets the same structure, computed once.
  const lines = COMBOS.filter(({ when }) => when(structure)).map(({ tag, ep, text }) =>
    line(tag, ep, '2.4', text(structure)),
  );
  if (lines.length > 0) return lines;
  // The list is never empty: a chart that matches nothing gets one line that says so.
  return [line('结构', 3, '0.4', '十神之间没有明显的组合，这一层不作判断。')];
}
