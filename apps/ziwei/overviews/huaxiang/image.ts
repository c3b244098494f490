/*
 * Builds the picture of one decade or year from a chart and its evaluated formulas. produce
 * settles the year, the layer and the life branch and puts them in a frame, from which each topic
 * is worked out independently. A topic finds its pivot palace by counting from that life branch,
 * renames the twelve palaces from there, and gathers its formulas and months. The lead sentence
 * comes last, since it compares the finished topics.
 */
import { ZW } from '../../chart/engine/index.ts';
import { palaceNamesFrom } from '../../chart/engine/layers.ts';
import { twelve, ZHI } from '../../core/ganzhi.ts';
import { branchOfRole, mainStars, PALACES, palaceAt } from '../../core/palaces.ts';
import type { Branch, Chart, Palace, PalaceName, Stem, Twelve, YearLayer, Zhi } from '../../core/types.ts';
import { PAL } from '../../flights/zhuan/roles.ts';
import type { DecadeToYearHit, FormulaItem, FormulaResult, Grade, Layer } from '../../formula/index.ts';
import { LV_NAME } from '../../formula/roles.ts';
import { daFlow } from '../../formula/years.ts';
import { type MonthHit, monthHits } from './months.ts';
import { huaText, sayOf } from './say.ts';
import { type ImageTopic, REL_HINT, TOPICS, type TopicKey } from './topics.ts';

/** A decade or a year in ten topics: what its formulas say of each, and when it comes due. */

export interface TaijiRow {
  branch: Branch;
  zhi: Zhi;
  /** The palace's name in the view, and at birth. */
  as: PalaceName;
  ben: PalaceName;
  gan: Stem;
  stars: string[];
  hint?: string;
}

export interface TaijiView {
  label: string;
  branch: Branch;
  zhi: Zhi;
  /**
   * Indexed by branch, not by the order of the palaces.
   */
  rows: Twelve<TaijiRow>;
}

export interface ImageSign {
  n: string;
  w: Grade;
  say: string;
  hua: string[];
  lv: string;
  /** Comes from the decade into the year. */
  da?: true;
}

export interface TopicImage extends Pick<ImageTopic, 'k' | 'label' | 'hint' | 'pivot'> {
  taiji: TaijiView;
  taijiRows: TaijiRow[];
  overlap: string;
  /**
   * Counts every matching formula, so it can exceed the number of signs, which are merged and cut
   * to eight.
   */
  count: number;
  signs: ImageSign[];
  daSigns: ImageSign[];
  months: MonthHit[];
}

export interface YearImage {
  year: number;
  ganzhi: string;
  age: number;
  which: '大' | '流';
  /**
   * The decade is null when nobody knows it, which only a year's image allows.
   */
  anchor: { 大: Branch | null; 流: Branch };
  /**
   * Describes the natal life palace, whichever layer is told.
   */
  ming: { name: string; zhi: Zhi };
  lead: string;
  topics: TopicImage[];
}

export interface ImageOptions {
  /** The current year when neither it nor its record is given. */
  lnYear?: number | null;
  /**
   * Takes precedence over lnYear.
   */
  ln?: YearLayer | null;
  /**
   * Takes precedence over the decade that the formulas were evaluated for.
   */
  dxBranch?: Branch | null;
  which?: 'dx' | 'ln';
}

const starLabels = ({ stars }: Palace): string[] =>
  stars
    .filter(({ type, mutagen }) => type === 'main' || mutagen)
    .map(({ name, mutagen }) => (mutagen ? `${name}·${mutagen}` : name));

/** 立太极: the twelve palaces counted from the pivot. */
export function taiji(chart: Chart, pivotBranch: Branch, label?: string): TaijiView {
  // With the pivot at branch 4, row 4 is called 命宫 and row 2 夫妻, while ben keeps the natal name.
  const names = palaceNamesFrom(pivotBranch);
  return {
    label: label ?? palaceAt(chart, pivotBranch).name,
    branch: pivotBranch,
    zhi: ZHI[pivotBranch],
    rows: twelve((branch) => {
      const palace = palaceAt(chart, branch);
      return {
        branch,
        zhi: ZHI[branch],
        as: names[branch],
        ben: palace.name,
        gan: palace.gan,
        stars: starLabels(palace),
      };
    }),
  };
}

/** The topic's formulas that hold at the layer. */
export const collect = (
  { cats }: Pick<ImageTopic, 'cats'>,
  result: Pick<FormulaResult, 'items'> | null | undefined,
  layer: Layer,
): FormulaItem[] =>
  (result?.items ?? []).filter(
    ({ cat, sub, hits }) =>
      hits.some((hit) => hit.lv === layer) && cats.some((word) => cat.includes(word) || sub.includes(word)),
  );

/**
 * Formulas with the same sentence and the same key become one sign, and the first one supplies its
 * name and grade.
 */
function signsOf(topic: ImageTopic, items: readonly FormulaItem[]): ImageSign[] {
  const signs = new Map<string, ImageSign>();
  for (const item of items) {
    const say = sayOf(topic, item);
    const sameImage = `${say}|${item.key}`;
    if (signs.has(sameImage)) continue;
    // A key such as 命冲夫&夫冲命 holds two clauses. Clauses that yield no text are dropped before the
    // cut to three, so they take no place.
    const hua = item.key.split(/[&；;]/).map(huaText);
    signs.set(sameImage, {
      n: item.n,
      w: item.w,
      say,
      hua: hua.filter((clause) => clause !== '').slice(0, 3),
      lv: item.lvs.join('/'),
    });
  }
  // The map keeps the order of the formulas, and cutting after the merge keeps repeats from using
  // up the eight places.
  return [...signs.values()].slice(0, 8);
}

/**
 * The category must equal one of the topic's words here, whereas collect accepts a word inside a
 * longer category.
 */
const decadeSigns = ({ cats }: ImageTopic, decadeHits: readonly DecadeToYearHit[]): ImageSign[] =>
  decadeHits
    .filter(({ cat }) => cats.includes(cat))
    .slice(0, 3)
    .map(({ n, w, rawX: x }) => {
      // The part before the first ｜ is used, or the formula's name when it has no reading.
      const [reading] = (x || n).split('｜', 1);
      return { n, w, say: `十年压到今年：${reading}`, hua: [], lv: '大→流', da: true };
    });

/** The decade or year that is told, with the year whose months are named. */
interface Frame {
  chart: Chart;
  result: FormulaResult | null;
  /** The formulas by which the decade presses on the year. */
  decadeHits: readonly DecadeToYearHit[];
  year: YearLayer;
  layer: '大' | '流';
  /**
   * The branch from which all the topic palaces are counted: the decade's or the year's, depending
   * on the layer.
   */
  life: Branch;
}

function overlapOf({ chart, year }: Frame, label: string, pivot: Branch): string {
  const home = PAL[palaceAt(chart, pivot).index];
  const where = `${label}宫落在你本命的${home}（${ZHI[pivot]}）`;
  // Tested first, so the natal life palace wins when it is also the year's.
  if (pivot === chart.mingBranch) return `${where}——就压在你自己的命宫上，这件事直接冲着你来`;
  return pivot === year.branch ? `${where}——正好是流年命宫，这一年的主题写在你脸上` : where;
}

function topicImage(frame: Frame, topic: ImageTopic): TopicImage {
  const { chart, result, decadeHits, year, layer, life } = frame;
  const { k, label, hint, pivot } = topic;
  // Palaces run backwards through the branches: from life branch 6, 夫妻 at position 2 lands on 4.
  const branch = branchOfRole(life, PALACES.indexOf(pivot));
  const title = LV_NAME[layer] + pivot;
  // The view must be fresh for each topic, because the hints below are written into its own rows.
  // taijiRows shares those row objects but follows the order of the topic's rels. The months come
  // from the year even when a decade is told.
  const view = taiji(chart, branch, title);
  const hints: Partial<Record<PalaceName, string>> = REL_HINT[k];
  const items = collect(topic, result, layer);
  return {
    k,
    label,
    hint,
    pivot,
    taiji: view,
    taijiRows: topic.rels.flatMap((name) =>
      view.rows.filter((row) => row.as === name).map((row) => Object.assign(row, { hint: hints[name] })),
    ),
    overlap: overlapOf(frame, title, branch),
    count: items.length,
    signs: signsOf(topic, items),
    daSigns: decadeSigns(topic, decadeHits),
    months: monthHits(chart, topic, year),
  };
}

/** Which topic leads when several have the same number of formulas. */
const LEADING: readonly TopicKey[] = [
  '财运',
  '出外',
  '房产',
  '健康',
  '六亲',
  '破财',
  '事业',
  '桃花',
  '心情',
  '学业',
];

/**
 * More formulas win, and a tie goes to the topic that stands earlier in LEADING.
 */
const leads = (a: TopicImage, b: TopicImage): boolean =>
  a.count > b.count || (a.count === b.count && LEADING.indexOf(a.k) < LEADING.indexOf(b.k));

function leadOf({ year, layer, life }: Frame, topics: readonly TopicImage[]): string {
  // There is no starting value, so the list of topics must not be empty.
  const { label, count } = topics.reduce((peak, topic) => (leads(topic, peak) ? topic : peak));
  const busiest = `${label}这一块动静最大（${count} 条），`;
  return layer === '大'
    ? `这十年的命宫在${ZHI[life]}，各主题要用自己的宫去立太极；${busiest}一个大限管十年，讲的是路径，不是每一年的结果。`
    : `${year.year} ${year.ganzhi}年，流年命宫在${ZHI[life]}：${busiest}每个主题都从它自己的流年宫立太极——比如桃花看流年夫妻宫走到哪，再把它翻过来看是哪一宫的四化走到你身上，最后落到月份。`;
}

/** Null without a chart, and for a decade that neither the caller nor the formulas know. */
export function produce(
  chart: Chart | null | undefined,
  result: FormulaResult | null,
  opt: ImageOptions = {},
): YearImage | null {
  if (!chart) return null;
  const year = opt.ln ?? ZW.liunian(chart, opt.lnYear ?? new Date().getFullYear());
  // ?? keeps branch 0, a valid decade that || would pass over.
  const decade = opt.dxBranch ?? result?.anchor.大 ?? null;
  const layer = opt.which === 'dx' ? '大' : '流';
  const life = layer === '大' ? decade : year.branch;
  // Compared with null for the same reason: 子 is branch 0. A year always has its branch, so only
  // an unknown decade ends here.
  if (life === null) return null;

  const frame: Frame = { chart, result, decadeHits: daFlow(result), year, layer, life };
  const topics = TOPICS.map((topic) => topicImage(frame, topic));
  return {
    year: year.year,
    ganzhi: year.ganzhi,
    age: year.age,
    which: layer,
    anchor: { 大: decade, 流: year.branch },
    ming: { name: mainStars(chart.palaces[0]).join('、'), zhi: ZHI[chart.mingBranch] },
    lead: leadOf(frame, topics),
    topics,
  };
}
