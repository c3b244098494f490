import type { Branch, Hua, PalaceName, Role } from '../../core/types.ts';
import type { Category, Grade, Layer } from '../../formula/index.ts';

/** A palace found through another one: the `rel` of `base`, and the matter that it speaks of. */
export interface ViewDef {
  readonly base: Role;
  readonly rel: Role;
  /** That of the palace found when it isn't given. */
  readonly say?: Role;
  /** The plain subject of the sentences. */
  readonly who?: string;
}

export interface ThemeView extends Required<ViewDef> {
  /** The role in the natal chart of the palace found. */
  readonly role: Role;
  readonly label: string;
  readonly pal: PalaceName;
  /** Only of a palace found on a chart. */
  readonly branch?: Branch;
}

export interface LineFormula {
  readonly n: string;
  readonly x: string;
  readonly w: Grade;
  readonly sub: string;
  readonly cat?: Category;
}

export interface WholeLifeMonth {
  readonly m: number;
  readonly name: string;
  readonly why: string;
}

/** One landing of a transformation in one year. */
export interface WholeLifeLine {
  readonly src: string;
  /** Stem and branch of the palace that transforms. */
  readonly gan: string;
  readonly type: Hua;
  /** 冲 of a 权 presses. */
  readonly act: '入' | '冲' | '自化';
  readonly star: string;
  readonly fromLayer?: '大';
  readonly toLayer: Layer;
  readonly toRole: Role;
  readonly toName: string;
  /** The target's name under the view's base. */
  readonly toRel: string;
  readonly viewLabel: string;
  readonly base: Role;
  readonly rel: Role;
  readonly who: string;
  readonly bridge?: string;
  readonly plain: string;
  readonly formula: readonly LineFormula[] | null;
  readonly months: readonly WholeLifeMonth[];
  readonly key: string;
}

export interface WholeLifeTheme {
  readonly k: string;
  readonly note: string;
  readonly views: readonly Pick<ThemeView, 'label' | 'pal' | 'role' | 'who'>[];
  readonly lines: readonly WholeLifeLine[];
}

export interface WholeLifeYear {
  readonly year: number;
  readonly age: number;
  readonly ganzhi: string;
  readonly themes: readonly WholeLifeTheme[];
  /** What the decade does to this year. */
  readonly daLines: readonly WholeLifeLine[];
}

export interface WholeLifeDecade {
  readonly lo: number;
  readonly hi: number;
  readonly dxName: PalaceName;
  readonly years: readonly WholeLifeYear[];
}

export type WholeLifeRecord = readonly WholeLifeDecade[];
