/*
 * Works out what the board writes in each cell as plain data, which grid.ts then draws. gridCells
 * first computes what the palaces share, such as the transformations, the related branches and the
 * base palace of the layer, and then builds one cell per palace with the helpers below. Most
 * helpers take lnSrc, since the layer decides what is counted and which notes appear. Distances
 * between palaces are taken modulo 12, so counting runs on past the last branch.
 */
import { ZW } from '../../../chart/engine/index.ts';
import { palaceNamesFrom } from '../../../chart/engine/layers.ts';
import { yearOfAge } from '../../../core/layers.ts';
import { sayTo } from '../../../core/minors.ts';
import { DIR12 } from '../../../core/palaces.ts';
import type { Branch, Chart, Palace, PalaceName } from '../../../core/types.ts';
import { relOf } from '../../../flights/zhuan/roles.ts';
import { senseOf } from '../../../flights/zhuan/rotation.ts';
import { nearestDxBranch } from '../../shared/layer-choice.ts';
import { LV_NAME } from '../../shared/layer-names.ts';
import { lnYearsInDaxian } from '../../shared/layers.ts';
import { jieLabelOf } from '../../shared/month-names.ts';
import type { UiState, XianContext } from '../../shared/state.ts';
import { type HuaTag, layerTagsOf, lineTagsOf } from './hua-tags.ts';
import { muFocusSet, type StarBadge, starBadge, transformations } from './star-badges.ts';

/** The twelve cells of the classic grid, worked out from a chart and what is chosen on it. */

export interface Note {
  text: string;
  title: string;
  className: string;
}

export interface Cell {
  branch: Branch;
  className: string;
  name: string;
  isShen: boolean;
  /**
   * Its className is the edge letter from edgeOf.
   */
  compass: Note;
  /** The cell's age, year, month, day or hour in the layer shown. */
  when: Note;
  stars: StarBadge[];
  gods: string[];
  ganzhi: string;
  marks: Note[];
  roles: Note[];
  /**
   * Null in each cell while no palace is selected.
   */
  relation: Note | null;
  /** What the layers bring to its stars: of the layer shown while no lines show it, and of the year and finer. */
  lineTags: HuaTag[];
  layerTags: HuaTag[];
  /** For a palace of the formula that is marked. */
  located: '' | '源' | '的' | '源·的';
}

const note = (text: string, title = '', className = ''): Note => ({ text, title, className });

/** The side on which a cell touches the board's edge. */
const edgeOf = (branch: Branch): 'l' | 'r' | 't' | 'b' => {
  // The corners 2, 5, 8 and 11 touch two sides and count as left or right, so only 6 and 7 are
  // left for the top and 0 and 1 for the bottom.
  if (branch >= 2 && branch <= 5) return 'l';
  if (branch >= 8) return 'r';
  return branch >= 6 ? 't' : 'b';
};

/** The life palace of the layer shown. */
function layerBase(chart: Chart, ctx: XianContext, lnSrc: UiState['lnSrc']): Branch {
  if (lnSrc === 'ben') return chart.mingBranch;
  // The layer named by lnSrc may be absent from the context, such as a decade that isn't chosen.
  // The year's palace then serves as the base.
  return ctx[lnSrc]?.branch ?? ctx.ln.branch;
}

/**
 * yearChanged comes from the caller because nothing is kept here between calls; it affects the
 * class just-ln of the year's palace alone.
 */
export function gridCells(chart: Chart, ctx: XianContext, state: UiState, yearChanged: boolean): Cell[] {
  const { selectedBranch: selected, settings, lnSrc } = state;
  const full = settings.starMode === 'full';
  const layered = transformations(chart, ctx, state);
  const focus = muFocusSet(chart, state);
  const related: readonly Branch[] = selected === null ? [] : ZW.related(selected);
  const base = layerBase(chart, ctx, lnSrc);

  return chart.palaces.map((palace) => {
    const { branch } = palace;
    const edge = edgeOf(branch);
    // Each key with a true value becomes a class name. An absent hl or dx compares as undefined,
    // which equals no branch, so the cell stays unmarked.
    const classes = {
      'is-ming': palace.isMing,
      rel: related.includes(branch),
      sel: branch === selected,
      hov: branch === state.hl?.branch,
      'in-dx': branch === ctx.dx?.branch,
      'in-ln': branch === ctx.ln.branch,
      'just-ln': branch === ctx.ln.branch && yearChanged,
      [`edge-${edge}`]: true,
    };
    // Stars of other types than adj pass whatever the settings; those of type adj need both
    // showAdj and the full star mode.
    const shown = palace.stars.filter(({ type }) => type !== 'adj' || (settings.showAdj && full));
    return {
      branch,
      className: Object.entries(classes)
        .filter(([, on]) => on)
        .map(([name]) => name)
        .join(' '),
      name: palace.name,
      isShen: palace.isShen,
      compass: note(DIR12[branch], `${ZW.ZHI[branch]}宫 · ${DIR12[branch]}`, edge),
      when: whenOf(chart, ctx, lnSrc, palace),
      stars: shown.map((star) => starBadge(star, layered.get(star.name) ?? [], focus, settings.showBright)),
      gods: settings.showGods && full ? godsOf(palace) : [],
      ganzhi: palace.ganzhi,
      marks: marksOf(chart, ctx, lnSrc, branch),
      roles: rolesOf(chart, ctx, lnSrc, branch),
      lineTags: settings.showLnLine ? [] : lineTagsOf(chart, ctx, lnSrc, branch),
      layerTags: layerTagsOf(chart, ctx, branch),
      located: locatedAt(state.fxHi, branch),
      relation: selected === null ? null : relationOf(chart, base, lnSrc, selected, palace),
    };
  });
}

function locatedAt(mark: UiState['fxHi'], branch: Branch): Cell['located'] {
  // Undefined without a mark, in which case both tests fail and the cell gets the empty string. A
  // branch in both s and d gives 源·的.
  const source = mark?.s.includes(branch);
  if (mark?.d.includes(branch)) return source ? '源·的' : '的';
  return source ? '源' : '';
}

const godsOf = ({ changsheng, boshi, jiangqian, suiqian }: Palace): string[] =>
  [changsheng, boshi, jiangqian, suiqian].filter(Boolean);

/** The calendar years in which a decade begins and ends. */
const yearsOf = (chart: Chart, [from, to]: readonly [number, number]): [number, number] => [
  yearOfAge(chart, from),
  yearOfAge(chart, to),
];

/**
 * Each case needs its lnSrc and the matching layer in the context. If the layer is absent, the
 * code falls through to the palace's own decade at the end, which also serves ben and dx.
 */
function whenOf(chart: Chart, ctx: XianContext, lnSrc: UiState['lnSrc'], palace: Palace): Note {
  // Steps forward from the layer's life palace, 0 to 11: from branch 10 to a cell at 1 it is -9,
  // wrapped to 3. Zero is the layer's own palace, so counted treats it as the current one.
  const steps = (from: Branch) => ZW.mod(palace.branch - from, 12);
  const counted = (k: number, text: string, title: string) =>
    note(text, k ? title : `${title}（当前所选）`, k ? '' : 'cur');
  const { ln, ly, lr, ls } = ctx;

  if (lnSrc === 'ln') {
    // With 2026 at branch 6, the cell at 7 shows 2027 and the cell at 5, eleven steps on, shows
    // 2037.
    const k = steps(ln.branch);
    const { year, ganzhi, age } = ZW.liunian(chart, ctx.year + k);
    return counted(k, `${year}年 ${age}岁`, `${year}${ganzhi} 年，流年命宫在此宫，虚岁 ${age}`);
  }
  if (lnSrc === 'ly' && ly) {
    const k = steps(ly.branch);
    // Months start at 1, so the count is shifted to zero for the wrap and back: month 11 and k = 3
    // give 13, wrapped to 1, and so month 2.
    const month = ZW.mod(ly.month - 1 + k, 12) + 1;
    return counted(k, `${month}月`, `${ctx.year} 年 ${jieLabelOf(month)}，流月命宫在此宫`);
  }
  if (lnSrc === 'lr' && ly && lr) {
    // From day 29 a cell three steps on shows (29 + 3 - 1) % 30 + 1 = 2.
    const k = steps(lr.branch);
    // Days run on into the next month, which begins anew.
    const day = ((lr.day + k - 1) % 30) + 1;
    return counted(k, `${day}日`, `${jieLabelOf(ly.month)}第${day}日，流日命宫在此宫`);
  }
  if (lnSrc === 'ls' && ls) {
    const k = steps(ls.branch);
    const label = ZW.SHICHEN[ZW.mod(ls.hourZhi + k, 12)]?.label ?? '';
    return counted(k, label, `${label}，流时命宫在此宫`);
  }
  // The span belongs to the palace and isn't counted from a layer, so no cell is marked as current
  // here.
  const ages = palace.daxian.join('–');
  const years = yearsOf(chart, palace.daxian);
  return note(`${years[0]}年 ${ages}岁`, `此限 ${years.join('–')} 年（${ages} 岁）`);
}

const onNatalOrDecade = (lnSrc: UiState['lnSrc']): boolean => lnSrc === 'ben' || lnSrc === 'dx';

/** Which layers have their life palace here. */
function marksOf(chart: Chart, ctx: XianContext, lnSrc: UiState['lnSrc'], branch: Branch): Note[] {
  const marks: Note[] = [];
  if (ctx.dx?.branch === branch) marks.push(note(`大限 ${ctx.dx.range.join('–')}`));
  if (lnSrc === 'ben') {
    // A palace without an entry in the map still shows the chosen year if that year's life palace
    // is here; otherwise it shows no year.
    const years = lnYearsInDaxian(chart, ctx).get(branch) ?? (ctx.ln.branch === branch ? [ctx.year] : []);
    for (const year of years) {
      const current = year === ctx.year;
      const title = `${year}${ZW.liunian(chart, year).ganzhi} 年：流年命宫在此宫`;
      const more = current ? '（当前所选）' : '，可在运限面板切到该年';
      marks.push(note(`流年 ${year}`, title + more, current ? '' : 'off'));
    }
  }
  const { xx, ly, lr, ls } = ctx;
  // The marks follow the order written here, and an absent layer adds none.
  for (const [text, layer] of Object.entries({ 小限: xx, 流月: ly, 流日: lr, 流时: ls })) {
    if (layer?.branch === branch) marks.push(note(text));
  }
  return marks;
}

/** One character for each palace: 交友 would be taken for 交, which nobody says. */
const shortName = (name: PalaceName): string => (name === '交友' ? '友' : name.charAt(0));

/** The palace's part in the year and in the decade. */
function rolesOf(chart: Chart, ctx: XianContext, lnSrc: UiState['lnSrc'], branch: Branch): Note[] {
  const { year, ganzhi, age, branch: yearBranch } = ctx.ln;
  // The names are dealt out with the given branch as life palace and looked up by this cell's
  // branch; the decade below uses the same way.
  const inYear = palaceNamesFrom(yearBranch)[branch];
  const title = `${year}${ganzhi} 年 · 流年${inYear}`;
  const roles = [note(`年${shortName(inYear)}`, title, branch === yearBranch ? 'cur' : '')];
  // In the year layer and finer ones the list ends here, so callers get one note or two.
  if (!onNatalOrDecade(lnSrc)) return roles;

  // Without a chosen decade the one for the year's age stands in, and byAge says so in the title.
  // At age 37 the test chart gives 35–44, the years 2024–2033.
  const decadeBranch = ctx.dx?.branch ?? nearestDxBranch(chart, age);
  const ages = chart.palaces.find((palace) => palace.branch === decadeBranch)?.daxian ?? [0, 0];
  const inDecade = palaceNamesFrom(decadeBranch)[branch];
  const span = `（${ages.join('–')} 岁，${yearsOf(chart, ages).join('–')} 年）`;
  const byAge = ctx.dx ? '' : ' · 按流年虚岁自动对应';
  const className = branch === decadeBranch ? 'cur' : '';
  return [...roles, note(`大${shortName(inDecade)}`, `大限${inDecade}${span}${byAge}`, className)];
}

/** What the palace is to the selected one. */
function relationOf(
  chart: Chart,
  base: Branch,
  lnSrc: UiState['lnSrc'],
  selected: Branch,
  { branch, name }: Palace,
): Note {
  const origin = chart.palaces.find((palace) => palace.branch === selected)?.name ?? '';
  const layer = lnSrc === 'ben' ? '' : `${LV_NAME[lnSrc]}层`;
  if (branch === selected) {
    // For the natal layer the inner expression is an empty string, so the brackets hold 本宫 alone,
    // without a dangling dot.
    return note('本宫', `以${origin}立太极（本宫${layer && `·${layer}`}）`, 'self');
  }
  // Both palaces are measured backwards from the base, which gives their places in the layer's
  // order of names. With base and selection at 2, from is 0 and branch 0 gives 2, the third name,
  // hence 命之夫.
  const from = ZW.mod(base - selected, 12);
  const to = ZW.mod(base - branch, 12);
  const relation = relOf(from, to);
  const sense = sayTo(chart)(senseOf(from, to));
  const title = `以${origin}立太极${layer && `（${layer}）`}：${name}＝${relation}`;
  // Without a sense the line break is left out too, so the tooltip has no empty second line.
  return note(relation, sense ? `${title}\n${sense}` : title);
}
