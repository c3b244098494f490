/** The six-layer law: where each layer's 忌 falls against the life palace of every layer that it may act on. */

import { opposite, palaceAt, starHomes } from '../../core/palaces.ts';
import type { Branch, Chart } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { type LawOptions, type Source, sourcesOf } from './frame.ts';
import { affectMatrix, byLayer, canAffect, LAYER_KEYS, type LawKey, roleAt } from './layers.ts';
import type {
  LawCross,
  LawHit,
  LawItem,
  LawLayer,
  LawPath,
  LawRecord,
  PassingLaw,
  Verdict,
} from './record.ts';
import { HEAD_QUIET, HEAD_REACHED, JI_WEIGHT, LAYER_LABEL, LAYER_NOTE, QUAN_WEIGHT } from './texts.ts';

type Anchors = LawRecord['anchors'];

/**
 * Gives '' when either branch is unknown, so an absent layer or an unplaced star yields no
 * verdict. With the life palace on branch 6, a landing on 6 is 入, one on the opposite branch 0 is
 * 冲, and any other branch gives ''.
 */
function verdictOn(landing: Branch | null, life: Branch | null): Verdict | '' {
  if (landing === null || life === null) return '';
  if (landing === life) return '入';
  return opposite(landing) === life ? '冲' : '';
}

/**
 * Finds the palace of each transformed star, then judges the 忌 against the anchors of all six
 * layers. The anchors must therefore be complete before the first layer is built. A star without a
 * home keeps a null branch and an empty palace name.
 */
function layerOf(chart: Chart, anchors: Anchors, key: LawKey, { title, gan, sihua }: Source): LawLayer {
  const homes = starHomes(chart);
  const items = sihua.map((hua): LawItem => {
    const home = homes.get(hua.star);
    return { ...hua, branch: home?.branch ?? null, pal: home?.name ?? '' };
  });
  // A missing 忌 and a 忌 whose star has no palace both end as null here, which turns every verdict
  // below into ''.
  const ji = items.find(({ type }) => type === '忌')?.branch ?? null;
  // The reach test comes before the position test: a 忌 may stand on a coarser layer's life palace
  // and still get ''. `vs` then drops the empty verdicts, while the `vsMing` to `vsSelf` fields
  // keep them as ''.
  const on = byLayer((dst) => (canAffect(key, dst) ? verdictOn(ji, anchors[dst]) : ''));
  return {
    key,
    title,
    note: LAYER_NOTE[key],
    items,
    ji,
    gan,
    vs: Object.fromEntries(Object.entries(on).filter(([, verdict]) => verdict !== '')),
    vsMing: on.tian,
    vsDx: on.di,
    vsLn: on.ren,
    vsYue: on.yue,
    vsRi: on.ri,
    vsShi: on.shi,
    vsSelf: on[key],
  };
}

/** What one layer's stem does to the life palace of another. */
function crossing({ items, vs }: LawLayer, path: LawPath, life: Branch): LawCross[] {
  const { k, dst } = path;
  const target = `${LAYER_LABEL[dst]}命宫`;
  const found: LawCross[] = [];
  const ji = items.find(({ type }) => type === '忌');
  // Undefined when the 忌 does not touch this target, because `layerOf` leaves empty verdicts out
  // of `vs`.
  const rel = vs[dst];
  if (ji && rel) {
    const t = `${k}：${ji.star}化忌落${ji.pal}，${rel}${target}${JI_WEIGHT[rel]}`;
    found.push({ ...path, rel, target, t, star: ji.star });
  }
  const quan = items.find(({ type }) => type === '权');
  // 权 is told from the palace facing the life palace alone; standing in the life palace itself
  // adds nothing here. One path can thus give no crossing, one, or both a 忌 and a 权.
  if (quan?.branch === opposite(life)) {
    const t = `${k}：${quan.star}化权落${quan.pal}，压${target}${QUAN_WEIGHT}`;
    found.push({ ...path, rel: '压', target, t, star: quan.star, secondary: true });
  }
  return found;
}

const hit = (where: string, rel: Verdict): LawHit => ({ where, rel, w: rel === '冲' ? 2 : 1 });

/** Each placement counts once: on its own life palace here, on another layer's among the crossings. */
function tally(layers: readonly LawLayer[], cross: readonly LawCross[]): LawHit[] {
  const own = layers.flatMap(({ key, vsSelf }) => {
    const label = LAYER_LABEL[key];
    return vsSelf ? [hit(`${label}忌${vsSelf === '冲' ? '冲' : '坐'}${label}命宫`, vsSelf)] : [];
  });
  // 压 is left out, so a 权 never adds to the score. A layer's own palace is not among the
  // crossings, since `lawOf` skips paths from a layer to itself; without that skip it would count
  // twice.
  return [...own, ...cross.flatMap(({ k, rel }) => (rel === '压' ? [] : [hit(k, rel)]))];
}

/**
 * A single 冲 sets the tone, however many 入 stand beside it. Two 冲 and one 入 give 有冲, with 3 places
 * in the head and a score of 2 + 2 + 1 = 5.
 */
function summary(bad: readonly LawHit[]): Pick<LawRecord, 'tone' | 'head'> {
  if (bad.length === 0) return { tone: '没落进来', head: HEAD_QUIET };
  const struck = bad.filter(({ rel }) => rel === '冲').length;
  const entered = bad.length - struck;
  return {
    tone: struck > 0 ? '有冲' : '有入',
    head: `各层忌共落 ${bad.length} 处：忌冲 ${struck} 处、忌入 ${entered} 处；${HEAD_REACHED}`,
  };
}

export function lawOf(
  chart: Chart | null | undefined,
  result: Pick<FormulaResult, 'anchor' | 'liunianYear'> | null | undefined,
  options: LawOptions = {},
): LawRecord | null {
  if (!chart || !result) return null;
  const { tian, di, ren, yue, ri, shi } = sourcesOf(chart, result, options);
  const sources = { tian, di, ren, yue, ri, shi };
  // A layer without a source has a null anchor, which `verdictOn` and the path loop both pass
  // over.
  const anchors = byLayer((key) => sources[key]?.life ?? null);

  const natal = layerOf(chart, anchors, 'tian', tian);
  const passing = (key: LawKey, source: Source): PassingLaw => {
    const layer = layerOf(chart, anchors, key, source);
    return { ...layer, jiRole: roleAt(source.life, layer.ji) };
  };
  const layers = {
    tian: {
      ...natal,
      jiPal: natal.ji === null ? ('' as const) : palaceAt(chart, natal.ji).name,
      jiChongPal: natal.ji === null ? ('' as const) : palaceAt(chart, opposite(natal.ji)).name,
    },
    di: di && passing('di', di),
    ren: ren && passing('ren', ren),
    yue: yue && { ...passing('yue', yue), branch: yue.life, ganzhi: yue.ganzhi },
    ri: ri && { ...passing('ri', ri), branch: ri.life, ganzhi: ri.ganzhi },
    shi: shi && { ...passing('shi', shi), branch: shi.life, hourZhi: shi.hourZhi },
  };

  // Drops the absent layers but keeps the order from birth to hour, which `cross`, `paths` and
  // `bad` inherit.
  const present = LAYER_KEYS.flatMap((key) => layers[key] ?? []);
  const paths: LawPath[] = [];
  const cross: LawCross[] = [];
  for (const layer of present) {
    for (const dst of LAYER_KEYS) {
      const life = anchors[dst];
      if (dst === layer.key || life === null || !canAffect(layer.key, dst)) continue;
      const path = { src: layer.key, dst, k: `${LAYER_LABEL[layer.key]}入${LAYER_LABEL[dst]}` };
      // Recorded even if nothing lands there: with all six layers present there are 15 paths (5
      // from di, 4 from ren, 3, 2 and 1 from the rest, none from tian).
      paths.push(path);
      cross.push(...crossing(layer, path, life));
    }
  }
  const bad = tally(present, cross);
  // The birth stem is taken out because `gans` covers the passing layers; it stays readable as
  // `tian.gan`.
  const { tian: _birth, ...gans } = byLayer((key) => sources[key]?.gan ?? null);
  return {
    ...layers,
    cross,
    score: bad.reduce((sum, { w }) => sum + w, 0),
    ...summary(bad),
    bad,
    paths,
    affect: affectMatrix(),
    anchors,
    gans,
  };
}
