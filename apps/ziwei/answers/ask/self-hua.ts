/*
 * A chart goes in and a summary comes out. `selfHua` flattens the palaces' self-transformations
 * into rows, `leadOf` turns the rows into the opening text, and `closingOf` ends that text by the
 * counts of 忌 and 科. Rows keep the order of the palaces, and so do the places named in the lead.
 */
import type { Chart, Hua, PalaceName } from '../../core/types.ts';

/** Whether the chart holds on to what comes in: each palace that transforms a star of its own lets something out. */

export interface SelfHuaRow {
  pal: PalaceName;
  ganzhi: string;
  star: string;
  type: Hua;
  /** The birth year gives the star the same transformation. */
  innate: boolean;
  say: string;
}

export interface SelfHuaSummary {
  count: number;
  rows: SelfHuaRow[];
  lead: string;
}

const SELF_SAY: Readonly<Record<Hua, string>> = {
  禄: '禄出：进项留不住，赚得到也花得掉',
  权: '权出：抓不住，事必躬亲却落不到手',
  科: '科出：名声、文书、感情外扬，面子大于里子',
  忌: '忌出：该宫的损耗往外漏，问题只是转移、不是解决',
};

function closingOf(rows: readonly SelfHuaRow[]): string {
  const count = (type: Hua) => rows.filter((row) => row.type === type).length;
  const [ji, ke] = [count('忌'), count('科')];
  // The order of these tests decides: two 忌 win over any 科, so 忌, 忌, 科 reads as a wide loss and
  // not as one of each. With 禄 and 权 alone nothing is added.
  if (ji >= 2) return '忌出两处以上，损耗面偏宽，钱和事都容易从这两个口子漏。';
  if (ji === 1 && ke > 0) return '一处忌出配一处科出：里子在漏，面子还撑着。';
  if (ji === 1) return '一处忌出，损耗集中在一个口子，盯住它就行。';
  return ke > 0 ? '只有科出，主要是名声与感情层面外扬，财上影响较小。' : '';
}

function leadOf(rows: readonly SelfHuaRow[]): string {
  if (rows.length === 0) return '本盘没有离心自化，四化都留在本宫，属于「聚得住」的结构。';
  const places = rows.map(({ pal, star, type }) => `${pal}·${star}自化${type}`).join('、');
  const found = `本盘离心自化 ${rows.length} 处（${places}）。自化一律主「出」，`;
  return `${found}所以这张盘的结构是：进得来，但留不住。${closingOf(rows)}`;
}

export function selfHua(chart: Chart | null): SelfHuaSummary | null {
  // Without a chart the result is null; a chart without self-transformations still gets a summary,
  // with count 0 and a lead of its own.
  if (!chart?.palaces) return null;
  const isInnate = (star: string, type: Hua) =>
    chart.sihua.some((birth) => birth.star === star && birth.type === type);
  const rows = chart.palaces.flatMap(({ name, ganzhi, feixing }) =>
    feixing
      .filter(({ self }) => self)
      .map(
        ({ star, type }): SelfHuaRow => ({
          pal: name,
          ganzhi,
          star,
          type,
          innate: isInnate(star, type),
          say: SELF_SAY[type],
        }),
      ),
  );
  return { count: rows.length, rows, lead: leadOf(rows) };
}
