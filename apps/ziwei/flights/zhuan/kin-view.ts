/*
 * Lays the chart out from the seat of one palace, in the natal layer or in a later one. kinView
 * checks the input, and viewFrom finds the layer's life palace, counts on to the palace asked for
 * and packs both into a Seat that the helpers share. Two kinds of numbers run side by side: natal
 * palace indices, which address chart.palaces, and roles, which are counted from the seat's base.
 * Mixing them up still gives a valid index, but the wrong palace.
 */
import type { FullName } from '../../core/palaces.ts';
import { opposite, ROLES, relative } from '../../core/palaces.ts';
import { landings } from '../../core/sihua.ts';
import type {
  Branch,
  Chart,
  Hua,
  LayerKey,
  LayerOption,
  Palace,
  PalaceName,
  RoleIndex,
  Stem,
} from '../../core/types.ts';
import { flySay } from './fly-say.ts';
import { type IncomingFlight, incoming, type OutgoingFlight, outgoing } from './judgement.ts';
import { IS_PERSON, PAL_BRIEF, PLACE_BRIEF, SUBJ_WORD, TREAT_WHO } from './kin-words.ts';
import { layerMingBranch, layerWordOf } from './layers.ts';
import { PAL, palIdx, relOf } from './roles.ts';
import { senseOf } from './rotation.ts';

/** One palace taken as the life palace of a relative or a matter, laid out as that subject's own twelve palaces. */

export interface KinViewFlight {
  type: Hua;
  star: string;
  /**
   * Natal index of the landing palace, whatever the layer.
   */
  toIdx: RoleIndex;
  /** The role that the landing palace has for the subject. */
  toRole: RoleIndex;
  toRel: string;
  toHome: PalaceName;
  /**
   * The role opposite the landing; it is filled in for all four types, not just for 忌.
   */
  clashRole: RoleIndex;
  clashRel: string;
  /**
   * The short natal name in the natal layer, 本命 and the full name in the others.
   */
  clashHome: string;
  say: string;
}

export interface KinViewRow {
  /**
   * Counted from the subject's own cell, which is 0; role repeats the same number.
   */
  k: RoleIndex;
  role: RoleIndex;
  roleName: FullName;
  rel: string;
  home: string;
  homeShort: PalaceName;
  branch: Branch;
  gan: Stem;
  ganzhi: string;
  stars: string[];
  sense: string;
  isSelf: boolean;
  isTreat: boolean;
  hua: KinViewFlight[];
}

/** 对待位: the subject's 夫 cell, where the partner sits. */
export interface KinViewTreat {
  k: 2;
  idx: RoleIndex;
  home: FullName;
  homeShort: PalaceName;
  ganzhi: string;
  rel: string;
  /**
   * In the natal layer this comes from the rotation's meanings, elsewhere it is composed from the
   * subject.
   */
  who: string;
  layerWord: string;
  sense: string;
  stars: string[];
}

export interface KinView {
  pal: FullName;
  /**
   * The palace asked for, as a role within the layer; baseIdx is the natal palace where that role
   * falls.
   */
  palIdx: RoleIndex;
  layer: LayerKey;
  layerWord: string;
  baseIdx: RoleIndex;
  baseBranch: Branch;
  baseHome: FullName;
  baseShort: PalaceName;
  baseGanzhi: string;
  subj: string;
  isPerson: boolean;
  oppIdx: RoleIndex;
  /** The life palace of the layer. */
  mingIdx: RoleIndex;
  /**
   * Equal to baseIdx, since the subject's own cell is role 0.
   */
  selfIdx: RoleIndex;
  own: { rel: string; sense: string; src: string }[];
  treat: KinViewTreat;
  rows: KinViewRow[];
  /** What the subject sends to the life palace, and the life palace to the subject. */
  toMe: OutgoingFlight[];
  fromMe: OutgoingFlight[];
  /** Only in the natal layer. */
  incoming: IncomingFlight[];
}

/** The chart as one subject sees it in one layer. */
interface Seat {
  chart: Chart;
  /**
   * Equals base in the natal layer, where the life palace has index 0.
   */
  asked: RoleIndex;
  base: RoleIndex;
  subject: string;
  /** Empty in the natal layer. */
  layerWord: string;
}

const starNames = (palace: Palace): string[] => palace.stars.map((star) => star.name);

function cellName({ base, layerWord }: Seat, k: RoleIndex): string {
  if (layerWord) return layerWord + PAL[k];
  // relOf takes two palace indices, so the role is added to the base first.
  return base === 0 && k === 0 ? '你自己' : relOf(base, base + k);
}

/**
 * A sentence or label about a landing says 你, where the row itself is headed 你自己.
 */
const landingName = (seat: Seat, k: RoleIndex): string =>
  k === 0 && seat.base === 0 && !seat.layerWord ? '你' : cellName(seat, k);

function briefOf(seat: Seat, k: RoleIndex): string {
  const brief = PLACE_BRIEF[ROLES[k]];
  // The briefs are written in the third person and turn to the second when the life palace is
  // asked for.
  return seat.asked === 0 ? brief.replaceAll('他本人', '你本人').replaceAll('他的', '你的') : brief;
}

/**
 * The rotation's meanings hold for the natal layer only. An empty meaning must fall through to the
 * brief as well, hence || and not ??.
 */
const senseIn = (seat: Seat, k: RoleIndex): string =>
  (!seat.layerWord && senseOf(seat.base, seat.base + k)) || briefOf(seat, k);

function flightsOf(seat: Seat, k: RoleIndex, palace: Palace): KinViewFlight[] {
  return landings(seat.chart, palace, 'standard').flatMap(({ type, star, home }) => {
    // A star without a home palace in this chart yields no flight.
    if (!home) return [];
    // Turns a natal index into a role: from base 10 a landing in palace 3 gives 3 − 10 = −7, which
    // wraps to 5, 疾.
    const toRole = relative(home.index, -seat.base);
    const clashRole = opposite(toRole);
    // The same opposition on natal indices, needed for the name of the natal palace.
    const clashed = opposite(home.index);
    return [
      {
        type,
        star,
        toIdx: home.index,
        toRole,
        toRel: landingName(seat, toRole),
        toHome: home.name,
        clashRole,
        clashRel: landingName(seat, clashRole),
        clashHome: seat.layerWord ? `本命${PAL[clashed]}` : seat.chart.palaces[clashed].name,
        say: flySay(seat.subject, k, toRole, type),
      },
    ];
  });
}

function rowsOf(seat: Seat): KinViewRow[] {
  return PAL.map((roleName, i) => {
    const k = relative(i);
    // The role counts on from the base to reach the palace: base 10 and role 3 give palace 1.
    const palace = seat.chart.palaces[relative(seat.base, k)];
    return {
      k,
      role: k,
      roleName,
      rel: cellName(seat, k),
      home: (seat.layerWord && '本命') + PAL[palace.index],
      homeShort: palace.name,
      branch: palace.branch,
      gan: palace.gan,
      ganzhi: palace.ganzhi,
      stars: starNames(palace),
      sense: senseIn(seat, k),
      isSelf: k === 0,
      isTreat: k === 2,
      hua: flightsOf(seat, k, palace),
    };
  });
}

/** Who sits there by the rotation's first meaning, without its asides. */
function partnerOf({ asked, base }: Seat): string {
  const meaning = senseOf(base, base + 2);
  if (meaning.includes('等于本人')) return '你本人';
  // Meanings of several rows are joined by ；, so the part before the first one is the leading
  // meaning.
  const [first = ''] = meaning.split('；');
  // When nothing is left after the cut, TREAT_WHO answers by the palace asked for.
  return first.replace(/（[^）]*）/g, '').trim() || TREAT_WHO[PAL[asked]];
}

function treatOf(seat: Seat): KinViewTreat {
  const { chart, asked, base, subject, layerWord } = seat;
  const palace = chart.palaces[relative(base, 2)];
  const layered = asked === 0 ? '配偶眼中的你' : `${subject}的配偶`;
  return {
    k: 2,
    idx: palace.index,
    home: PAL[palace.index],
    homeShort: palace.name,
    ganzhi: palace.ganzhi,
    rel: cellName(seat, 2),
    who: layerWord ? layered : partnerOf(seat),
    layerWord,
    sense: layerWord ? layered : senseIn(seat, 2),
    stars: starNames(palace),
  };
}

/** 忌 and 权 also reach the palace opposite their landing. */
const reaching = (flights: OutgoingFlight[], target: RoleIndex): OutgoingFlight[] =>
  flights.filter(
    ({ type, to }) => to === target || ((type === '忌' || type === '权') && to === opposite(target)),
  );

export function kinView(
  chart: Chart | null | undefined,
  palaceName: string,
  opt: LayerOption = {},
): KinView | null {
  const asked = palIdx(palaceName);
  // palIdx gives −1 for an unknown name; past this check the index is a real role, which the cast
  // below relies on.
  if (!chart?.palaces || asked < 0) return null;
  return viewFrom(chart, asked as RoleIndex, opt);
}

function viewFrom(chart: Chart, asked: RoleIndex, opt: LayerOption): KinView {
  const { layer = 'ben' } = opt;
  const layerWord = layerWordOf(layer);
  const lifeBranch = layerMingBranch(chart, layer, opt);
  // Palace indices run against the order of the branches, hence the subtraction: life branch 2 and
  // a decade at branch 11 give 2 − 11 = −9, which wraps to 3. Role 2 of that decade then sits in
  // palace 5.
  const mingIdx = relative(chart.mingBranch, -lifeBranch);
  const base = relative(mingIdx, asked);
  const palace = chart.palaces[base];
  const pal = PAL[asked];
  const seat: Seat = { chart, asked, base, subject: SUBJ_WORD[pal], layerWord };
  // False when the layer's life palace is itself the subject; toMe and fromMe then stay empty
  // instead of listing its flights to itself.
  const apart = base !== mingIdx;
  return {
    pal,
    palIdx: asked,
    layer,
    layerWord,
    baseIdx: base,
    baseBranch: palace.branch,
    baseHome: PAL[base],
    baseShort: palace.name,
    baseGanzhi: palace.ganzhi,
    subj: seat.subject,
    isPerson: IS_PERSON[pal],
    oppIdx: opposite(base),
    mingIdx,
    selfIdx: base,
    own: [{ rel: '本宫', sense: PAL_BRIEF[pal], src: '本义' }],
    treat: treatOf(seat),
    rows: rowsOf(seat),
    toMe: apart ? reaching(outgoing(chart, base), mingIdx) : [],
    fromMe: apart ? reaching(outgoing(chart, mingIdx), base) : [],
    incoming: layerWord ? [] : incoming(chart, asked),
  };
}
