/** A stem's four transformations (四化), and where a palace's stem sends them. */
import { GAN } from './ganzhi.ts';
import { starHomes } from './palaces.ts';
import type { BirthInput, Chart, ChartSettings, Gan, Hua, Palace, Sihua, SihuaEntry, Stem } from './types.ts';

export const SIHUA_LABEL = ['禄', '权', '科', '忌'] as const satisfies readonly Hua[];

/** Four stars, for 禄 权 科 忌. */
export type SihuaRow = readonly [string, string, string, string];

export const SIHUA: Readonly<Record<Gan, SihuaRow>> = {
  甲: ['廉贞', '破军', '武曲', '太阳'],
  乙: ['天机', '天梁', '紫微', '太阴'],
  丙: ['天同', '天机', '文昌', '廉贞'],
  丁: ['太阴', '天同', '天机', '巨门'],
  戊: ['贪狼', '太阴', '右弼', '天机'],
  己: ['武曲', '贪狼', '天梁', '文曲'],
  庚: ['太阳', '武曲', '太阴', '天同'],
  辛: ['巨门', '太阳', '文曲', '文昌'],
  壬: ['天梁', '紫微', '左辅', '武曲'],
  癸: ['破军', '巨门', '太阴', '贪狼'],
};

/** Rows that other schools use, keyed by stem and number. */
export const SIHUA_VARIANTS: Readonly<Record<string, SihuaRow>> = {
  甲2: ['廉贞', '破军', '文曲', '太阳'],
  戊2: ['贪狼', '太阴', '太阳', '天机'],
  庚2: ['太阳', '武曲', '天同', '太阴'],
  庚3: ['太阳', '武曲', '天府', '天同'],
  庚4: ['太阳', '武曲', '天府', '天相'],
  庚5: ['太阳', '武曲', '天同', '天相'],
  辛2: ['巨门', '太阳', '武曲', '文昌'],
  壬2: ['天梁', '紫微', '天府', '武曲'],
  壬3: ['天梁', '紫微', '天相', '武曲'],
  癸2: ['破军', '巨门', '太阳', '贪狼'],
};

const rowOf = (gan: Stem, variant: string): SihuaRow => SIHUA_VARIANTS[GAN[gan] + variant] ?? SIHUA[GAN[gan]];

/** The stars that a stem transforms under a chart's settings, which choose a row for 庚 alone. */
export const transformedBy = (gan: Stem, settings: ChartSettings | undefined): SihuaRow =>
  rowOf(gan, gan === 6 ? String(settings?.sihuaGeng ?? '') : '');

export const entriesOf = ([lu, quan, ke, ji]: SihuaRow): Sihua => [
  { star: lu, type: '禄' },
  { star: quan, type: '权' },
  { star: ke, type: '科' },
  { star: ji, type: '忌' },
];

export const sihuaOf = (gan: Stem, variant = ''): Sihua => entriesOf(rowOf(gan, variant));

export const sihuaFor = (chart: Chart<BirthInput>, gan: Stem): Sihua =>
  entriesOf(transformedBy(gan, chart.settings));

export interface Landing extends SihuaEntry {
  /** The palace in which the star stands, if any does. */
  home: Palace | null;
}

export interface Landed extends Landing {
  home: Palace;
}

/** Transformations with the palaces that their stars stand in; a star that the chart lacks drops out. */
export function landed(chart: Chart, sihua: readonly SihuaEntry[]): Landed[] {
  const homes = starHomes(chart);
  return sihua.flatMap((hua) => {
    const home = homes.get(hua.star);
    return home ? [{ ...hua, home }] : [];
  });
}

/** Where a palace's stem sends its transformations, by the row that the chart chose for 庚. */
export const flightsOf = (chart: Chart, { gan }: Pick<Palace, 'gan'>): Landed[] =>
  landed(chart, sihuaFor(chart, gan));

/**
 * Where the transformations of a palace's stem land. The flights follow the row that the chart's settings
 * choose for 庚; readings between people follow the standard table whatever the chart chose.
 */
export function landings(
  chart: Chart,
  { gan }: Pick<Palace, 'gan'>,
  row: 'chosen' | 'standard',
): [Landing, Landing, Landing, Landing] {
  const homes = starHomes(chart);
  const landing = (hua: SihuaEntry): Landing => ({ ...hua, home: homes.get(hua.star) ?? null });
  const [lu, quan, ke, ji] = row === 'chosen' ? sihuaFor(chart, gan) : sihuaOf(gan);
  return [landing(lu), landing(quan), landing(ke), landing(ji)];
}
