import type { Branch, PalaceName, SihuaEntry, Stem } from '../../core/types.ts';
import type { AffectMatrix, LawKey } from './layers.ts';

export interface LawItem extends SihuaEntry {
  /** The palace that holds the star, if any does. */
  branch: Branch | null;
  pal: PalaceName | '';
}

export type Verdict = '入' | '冲';

export interface LawLayer {
  key: LawKey;
  title: string;
  note: string;
  items: LawItem[];
  /** Where the layer's 忌 lands. */
  ji: Branch | null;
  gan: Stem;
  /** What that 忌 does to the life palaces it may reach. */
  vs: Partial<Record<LawKey, Verdict>>;
  vsMing: Verdict | '';
  vsDx: Verdict | '';
  vsLn: Verdict | '';
  vsYue: Verdict | '';
  vsRi: Verdict | '';
  vsShi: Verdict | '';
  vsSelf: Verdict | '';
}

/** A layer that passes over the birth chart; `jiRole` is what its 忌 meets in its own frame. */
export type PassingLaw = LawLayer & { jiRole: PalaceName | '' };

export interface LawPath {
  src: LawKey;
  dst: LawKey;
  k: string;
}

export interface LawCross extends LawPath {
  rel: Verdict | '压';
  target: string;
  t: string;
  star: string;
  /** Told, but never counted. */
  secondary?: true;
}

export interface LawHit {
  where: string;
  rel: Verdict;
  w: 1 | 2;
}

export interface LawRecord {
  tian: LawLayer & { jiPal: PalaceName | ''; jiChongPal: PalaceName | '' };
  di: PassingLaw | null;
  ren: PassingLaw | null;
  yue: (PassingLaw & { branch: Branch; ganzhi: string }) | null;
  ri: (PassingLaw & { branch: Branch; ganzhi: string }) | null;
  shi: (PassingLaw & { branch: Branch; hourZhi: Branch }) | null;
  cross: LawCross[];
  score: number;
  tone: '有冲' | '有入' | '没落进来';
  head: string;
  bad: LawHit[];
  paths: LawPath[];
  affect: AffectMatrix;
  /** The life branch of each layer. */
  anchors: Record<LawKey, Branch | null>;
  gans: Record<Exclude<LawKey, 'tian'>, Stem | null>;
}
