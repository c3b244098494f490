/** The years in which love is felt in the body, and those in which it doesn't go together. */

import { branchOf, ganzhiText } from '../../../core/ganzhi.ts';
import { yearOfAge } from '../../../core/layers.ts';
import { branchOfRole, indexOfPalace, opposite, palaceAt } from '../../../core/palaces.ts';
import { landings } from '../../../core/sihua.ts';
import type { Branch, Chart, Hua, PalaceName } from '../../../core/types.ts';
import type { YearRange } from '../year-rows.ts';

export interface DesireYear {
  year: number;
  age: number;
  ganzhi: string;
  rows: string[];
}

export interface BodyYear extends DesireYear {
  /** The natal palace in which the year's 疾厄 falls, and its stars. */
  jiPal: PalaceName;
  jiStars: string[];
}

/**
 * The lists are independent: a year can stand in both, in one or in neither.
 */
export interface DesireRecord {
  body: BodyYear[];
  clash: DesireYear[];
}

const MOVED: Readonly<Record<Hua, string>> = {
  禄: '身体被推着动',
  权: '身体被推着动',
  科: '身体的事讲得清，去看就好',
  忌: '身体要留意，别拖',
};

export function desireYears(
  chart: Chart | null | undefined,
  { from = 18, to = 55 }: Pick<YearRange, 'from' | 'to'> = {},
): DesireRecord {
  const record: DesireRecord = { body: [], clash: [] };
  // Without a lunar birth year no age can be turned into a year, so the record stays empty.
  if (!chart?.input.lunarYear) return record;
  for (let age = from; age <= to; age++) {
    const year = yearOfAge(chart, age);
    // Year 4 began a cycle of sixty with 甲子, hence the subtraction: 2024 gives 2020, which leaves
    // 4 when divided by 12, the branch 辰. The year's 命宫 sits on that branch.
    const life = branchOf(year - 4);
    // Finds the branch on which one of the year's own palaces falls; palaceAt then gives the natal
    // palace there.
    const at = (role: PalaceName): Branch => branchOfRole(life, indexOfPalace(role) ?? 0);
    const body = palaceAt(chart, at('疾厄'));
    const sent = (from: Branch) => landings(chart, palaceAt(chart, from), 'standard');
    const moved = sent(life);
    const span = { year, age, ganzhi: ganzhiText(year - 4) };

    // Palaces are compared by identity, so landings must hand out the same objects as palaceAt;
    // copies would never match. Flights from the year's 夫妻 come first, then those from its 命宫.
    const rows = [
      ...sent(at('夫妻'))
        .filter(({ home }) => home === body)
        .map(({ type }) => `夫${type}入疾：另一半的身体回应，这段已经不止于聊天`),
      ...moved
        .filter(({ home }) => home === body)
        .map(({ type, star }) => `流年${star}化${type}入疾：${MOVED[type]}`),
    ];
    if (rows.length > 0) {
      record.body.push({ ...span, rows, jiPal: body.name, jiStars: body.stars.map(({ name }) => name) });
    }

    // Relies on landings listing 忌 fourth. If that star has no home, ji is undefined and neither
    // clash matches.
    const ji = moved[3].home?.branch;
    // A 忌 clashes with the palace opposite the one it lands in. 子女 and 疾厄 have different
    // opposites, so a year adds at most one clash.
    if (ji === opposite(at('子女'))) {
      record.clash.push({ ...span, rows: ['流年忌冲子女宫：那方面容易不合'] });
    } else if (ji === opposite(body.branch)) {
      record.clash.push({ ...span, rows: ['流年忌冲疾厄宫：身体这段时间不配合'] });
    }
  }
  return record;
}
