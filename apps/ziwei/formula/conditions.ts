/**
 * What each kind of clause asks of a chart. Whether it holds is a matter of a few numbers; the description is
 * only written once all clauses of a rule hold.
 */

import { branchOf, ZHI } from '../core/ganzhi.ts';
import { branchOfRole, opposite, ROLES } from '../core/palaces.ts';
import type { Branch, RoleIndex, Zhi } from '../core/types.ts';
import { LV_NAME, roleIdx, roleLabel } from './roles.ts';
import type {
  BirthMarkClause,
  BornBranchClause,
  BornClause,
  ClauseMatch,
  FlyClause,
  FormulaBase,
  FormulaClause,
  Layer,
  LayerPair,
  SeatClause,
  SelfBranchClause,
  SelfClause,
  ShootClause,
  SquareClause,
  StarClause,
  StarSelfClause,
} from './types.ts';

type Describe = () => ClauseMatch;
/** Takes the layers it is given: whether the clause may be tested in them is the caller's matter. */
export type Condition = (B: FormulaBase, layers: LayerPair) => Describe | null;

const SPACE = '\u3000';

const named = (lv: Layer, role: string): string => LV_NAME[lv] + roleLabel(role);

/**
 * Outside the natal layer the palace's natal name is added, because the role there is counted from
 * another anchor and no longer tells which natal palace is meant.
 */
function located(B: FormulaBase, lv: Layer, role: string, branch: Branch): string {
  const { name, ganzhi } = B.byBranch[branch];
  return lv === '本' ? `${named(lv, role)}（${ganzhi}）` : `${named(lv, role)}（本命${name}·${ganzhi}）`;
}

/**
 * Null means that the layer has no anchor, as with a year before the first decade. Callers must
 * check it before they compare two seats.
 */
const seatOf = (B: FormulaBase, lv: Layer, role: RoleIndex): Branch | null => {
  const anchor = B.anchor[lv];
  return anchor === null ? null : branchOfRole(anchor, role);
};

/**
 * Roles are resolved while the condition is built, so an unknown palace throws here and not in the
 * middle of testing a chart. The same holds for the other builders that take a role.
 */
function flight({ fr, tr, t, a }: FlyClause): Condition {
  const source = roleIdx(fr);
  const target = roleIdx(tr);
  // 冲 and 压 are tested alike; they part only in the description, where 压 sets press.
  const enters = a === '入';
  return (B, { fl: lvF, tl: lvT }) => {
    const from = seatOf(B, lvF, source);
    const tgt = seatOf(B, lvT, target);
    if (from === null || tgt === null) return null;
    // Layers choose the palace that sends and the one that is aimed at. The landing between them
    // is natal and the same in every year.
    const { to } = B.land[from][t];
    if (to === null) return null;
    const clashes = opposite(to) === tgt;
    // From the decade or the year a 忌 opposite an empty palace only clashes with it.
    const borrow = enters && clashes && B.kong[tgt] && (t !== '忌' || lvF === '本');
    // Take a landing on 8 and a target on 2. 冲 and 压 hold, since 2 lies opposite. 入 fails unless 2
    // is empty, and then it holds as borrowed, except for a 忌 sent from 大 or 流.
    if (enters ? to !== tgt && !borrow : !clashes) return null;
    return () => {
      const arrival = `${SPACE}${t}${a}${SPACE}${named(lvT, tr)}${borrow ? '（借星）' : ''}`;
      const match: ClauseMatch = {
        ok: true,
        text: located(B, lvF, fr, from) + arrival,
        lvF,
        lvT,
        from,
        fromRole: ROLES[source],
        to,
        type: t,
        tgt,
        tgtBranch: tgt,
        tgtRole: ROLES[target],
      };
      // The two kinds of match carry different fields: self and borrow for an entry, chong and
      // press for a clash.
      return enters
        ? Object.assign(match, { self: to === from, borrow })
        : Object.assign(match, { chong: true, press: a === '压' });
    };
  };
}

function selfTransformation({ fr, t }: SelfClause): Condition {
  const role = roleIdx(fr);
  return (B, { fl: lvF, tl: lvT }) => {
    const branch = seatOf(B, lvF, role);
    // Includes what an empty palace borrows from opposite; own.kind tells the two apart, and the
    // text marks the borrowed one.
    const own = branch === null ? undefined : B.selfOf[branch][t];
    if (branch === null || !own) return null;
    return () => ({
      ok: true,
      text: `${located(B, lvF, fr, branch)}${SPACE}自化${t}${own.kind === 'borrow' ? '（借星）' : ''}`,
      self: true,
      kind: own.kind,
      star: own.star,
      branch,
      lvF,
      lvT,
      from: branch,
      fromRole: ROLES[role],
      type: t,
    });
  };
}

function shot({ fr, t }: ShootClause): Condition {
  const role = roleIdx(fr);
  return (B, { fl: lvF, tl: lvT }) => {
    const from = seatOf(B, lvF, role);
    if (from === null) return null;
    const to = opposite(from);
    // Asks only that the landing is opposite, with or without main stars at the source. From an
    // empty palace such a landing therefore satisfies this clause and, as a borrowed one, also the
    // 自化 clause.
    if (B.land[from][t].to !== to) return null;
    return () => ({
      ok: true,
      text: `${located(B, lvF, fr, from)}${SPACE}射出${t}（自冲）`,
      shoot: true,
      self: true,
      type: t,
      lvF,
      lvT,
      from,
      fromRole: ROLES[role],
      to,
    });
  };
}

function born({ tr, t }: BornClause): Condition {
  const role = roleIdx(tr);
  return (B, { tl: lvT }) => {
    const { star, branch } = B.born[t];
    // The null check must come first. A star without a palace and a layer without an anchor are
    // both null and would otherwise count as the same place.
    if (branch === null || branch !== seatOf(B, lvT, role)) return null;
    return () => ({
      ok: true,
      text: `生年${t}（${star}）落${SPACE}${located(B, lvT, tr, branch)}`,
      branch,
      star,
      lvT,
    });
  };
}

function seat({ fr, tr }: SeatClause): Condition {
  const source = roleIdx(fr);
  const target = roleIdx(tr);
  return (B, { fl: lvF, tl: lvT }) => {
    const branch = seatOf(B, lvF, source);
    // As with birth transformations, null is ruled out before comparing: two layers without
    // anchors would seem to share a palace.
    if (branch === null || branch !== seatOf(B, lvT, target)) return null;
    const text = () => `${named(lvF, fr)} 与 ${named(lvT, tr)} 同宫（${B.byBranch[branch].ganzhi}）`;
    return () => ({ ok: true, text: text(), branch, lvF, lvT });
  };
}

/**
 * Holds as soon as one of the palaces has one of the stars. The text then names the palaces that
 * do, but lists all stars asked for, found or not.
 */
function starsIn({ roles, stars }: StarClause): Condition {
  const palaces = roles.map((role) => ({ label: roleLabel(role), index: roleIdx(role) }));
  const names = stars.join('/');
  return (B, { tl: lvT }) => {
    const anchor = B.anchor[lvT];
    if (anchor === null) return null;
    const holds = ({ index }: { index: RoleIndex }) => B.hasStar(branchOfRole(anchor, index), stars);
    if (!palaces.some(holds)) return null;
    return () => {
      // Testing stops at the first palace that fits, so the full list is gathered only here.
      // Different roles can be one branch, such as 兄之财 (1 + 4) and 疾 (5), hence the Set.
      const found = palaces.filter(holds);
      return {
        ok: true,
        text: `${LV_NAME[lvT]}${found.map(({ label }) => label).join('、')}${SPACE}见${SPACE}${names}`,
        lvT,
        branches: [...new Set(found.map(({ index }) => branchOfRole(anchor, index)))],
      };
    };
  };
}

function starsAround({ role, stars }: SquareClause): Condition {
  const index = roleIdx(role);
  return (B, { tl: lvT }) => {
    const centre = seatOf(B, lvT, index);
    if (centre === null) return null;
    // The palace itself, its trines and its opposite are looked at one by one; only those with a
    // wanted star stay in branches.
    const branches = B.squareOf(centre).filter((branch) => B.hasStar(branch, stars));
    if (branches.length === 0) return null;
    return () => {
      const names = branches.flatMap((branch) => B.byBranch[branch].stars.map(({ name }) => name));
      // Names just the stars that are really there, in the order in which the palaces show them,
      // each once.
      const found = [...new Set(names.filter((name) => stars.includes(name)))];
      return {
        ok: true,
        text: `${named(lvT, role)}三方四正${SPACE}见${SPACE}${found.join('/')}`,
        lvT,
        branches,
      };
    };
  };
}

const branchNamed = (zhi: Zhi): Branch => branchOf(ZHI.indexOf(zhi));

function bornInBranch({ t, zhi }: BornBranchClause): Condition {
  const branch = branchNamed(zhi);
  // A fixed branch needs no anchor, so the layers are ignored and the answer is the same for every
  // decade and year.
  return (B) => {
    const { star, branch: seated } = B.born[t];
    return seated === branch ? () => ({ ok: true, text: `生年${t}（${star}）落在${zhi}宫`, branch }) : null;
  };
}

function selfInBranch({ t, a, zhi }: SelfBranchClause): Condition {
  const branch = branchNamed(zhi);
  return (B) => (B.selfOf[branch][t] ? () => ({ ok: true, text: `${zhi}宫${a}${t}`, branch }) : null);
}

/** 净: no birth transformation and none of its own. 只忌: a birth 忌 alone. */
function birthMark({ k, lv, role }: BirthMarkClause): Condition {
  const index = roleIdx(role);
  const wanted = k === 'clean' ? '' : '忌';
  const text = k === 'clean' ? '无自化、无生年四化' : '仅生年忌，宫干净';
  // The layer comes from the clause itself, not from the pair that is passed in.
  return (B) => {
    const branch = seatOf(B, lv, index);
    // A borrowed transformation counts as well: one entry of either kind rules out both 净 and 只忌.
    if (branch === null || Object.keys(B.selfOf[branch]).length > 0) return null;
    const marks = B.chart.sihua.filter(({ type }) => B.born[type].branch === branch).map(({ type }) => type);
    // Joining the marks compares the whole set at once. 忌 alone equals 忌, whereas 禄 and 忌 in one
    // palace give 禄忌 and fail, and 净 needs no mark at all.
    if (marks.join('') !== wanted) return null;
    return () => ({ ok: true, text: `${named(lv, role)}${SPACE}${text}`, lvT: lv, branch });
  };
}

function starSelf({ star, t }: StarSelfClause): Condition {
  // Looks at natal palaces alone. The star has to sit in the palace, and the transformation is
  // then looked up by that palace's branch.
  return (B) => {
    const palace = B.P.find(({ stars }) => stars.some(({ name }) => name === star));
    if (!palace || !B.selfOf[palace.branch][t]) return null;
    const { branch, name } = palace;
    return () => ({
      ok: true,
      text: `本命${name}（${B.byBranch[branch].ganzhi}）${SPACE}坐${star}自化${t}`,
      self: true,
      branch,
      star,
    });
  };
}

/**
 * Turns a parsed clause into its test, once for all charts. There is no default on purpose of
 * typing: with strict null checks, a new kind without a case here won't compile.
 */
export function conditionOf(clause: FormulaClause): Condition {
  switch (clause.k) {
    case 'fly':
      return flight(clause);
    case 'self':
      return selfTransformation(clause);
    case 'shoot':
      return shot(clause);
    case 'born':
      return born(clause);
    case 'seat':
      return seat(clause);
    case 'star':
      return starsIn(clause);
    case 'square':
      return starsAround(clause);
    case 'bornZhi':
      return bornInBranch(clause);
    case 'selfZhi':
      return selfInBranch(clause);
    case 'clean':
    case 'onlyJi':
      return birthMark(clause);
    case 'starSelf':
      return starSelf(clause);
  }
}
