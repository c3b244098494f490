/*
 * Turns the figures of a FlyChart into texts that are ready to show: boxes of counts, lines for
 * doubled transformations, chips for those of the birth year, and a caution. It is a pure
 * conversion that reads no shared state and leaves the markup to its caller.
 */
import type { Hua } from '../../../core/types.ts';
import type { FlyChart, FlyDouble } from '../../../flights/feixing/index.ts';

/** What stands out among the 48 flights of a chart. */

export interface DoubleLine {
  head: string;
  types: readonly Hua[];
  text: string;
}

export interface BirthChip {
  type: Hua;
  text: string;
  side: '六内' | '六外';
}

/**
 * The caution is an empty string when there is nothing to warn of, so it can be tested directly.
 */
export interface FlightSummary {
  boxes: { title: string; value: string }[];
  doubles: DoubleLine[];
  births: BirthChip[];
  caution: string;
}

/**
 * The flags are tested in this order, so selfBoth wins over oppoBoth; the palace is named only
 * when neither is set.
 */
function whereOf({ selfBoth, oppoBoth, toName }: FlyDouble): string {
  if (selfBoth) return '俱在本宫自化';
  return oppoBoth ? '俱落对宫' : `同入${toName}`;
}

const CAUTION =
  '飞星一派（不是这里的口径）见自化禄、忌遍布五六宫，会说人性子和主意多变，原则易失，成就起落不匀。本教材只把自化忌读作想放手，自化禄读作随缘，不下「原则易失」的结论。这一条只供参考，不是断语。';

export function summaryOf({ stat, singlesPhi, laiyinName, rows, shengNian }: FlyChart): FlightSummary {
  const { selfLu, selfQuan, selfKe, selfJi, xiangxin } = stat;
  // Only 禄 and 忌 count towards the caution. Two of each make 4 and bring it up; one 禄 and two 忌
  // make 3 and leave it empty.
  const spent = selfLu + selfJi;
  return {
    boxes: [
      { title: '离 心 自 化', value: `禄${selfLu} 权${selfQuan} 科${selfKe} 忌${selfJi}` },
      { title: '视 同 自 化', value: `${xiangxin} 宫` },
      { title: '双 象 同 宫', value: `${singlesPhi} 组` },
      { title: '来 因 宫', value: laiyinName.join('、') || '—' },
    ],
    doubles: rows.flatMap(({ name, doubles }) =>
      doubles.map((double) => ({
        head: `${name} ${double.pair}`,
        types: double.types,
        text: `${double.stars.join('、')} ${whereOf(double)}。${double.text}`,
      })),
    ),
    births: shengNian.map(({ type, star, toName, inner }) => ({
      type,
      text: `${star} → ${toName || '—'}`,
      side: inner ? '六内' : '六外',
    })),
    caution: spent >= 4 ? `本盘离心自化禄忌共 ${spent} 宫。${CAUTION}` : '',
  };
}
