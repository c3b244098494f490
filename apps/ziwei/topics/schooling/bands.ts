/** How far somebody will study, as a range. */

export type SchoolLevel = '初中' | '中专' | '高中' | '大专' | '本科' | '硕士' | '博士';

export interface EduBand {
  low: SchoolLevel;
  high: SchoolLevel;
  note: string;
}

/** The limits follow the spread of scores over random births, so that the bands match how far people study. */
const BANDS: readonly (EduBand & { from: number })[] = [
  { from: 78, low: '硕士', high: '博士', note: '科名一路送到文书宫，读研究生有底子' },
  { from: 70, low: '硕士', high: '硕士', note: '硕士这一档，考专业资格也合适' },
  { from: 64, low: '本科', high: '硕士', note: '本科打底，能不能再往上，看考研那几年的科' },
  { from: 57, low: '本科', high: '本科', note: '本科这一档，专业选对了就读得顺' },
  { from: 50, low: '大专', high: '本科', note: '大专和本科之间，看那几年的科' },
  { from: 43, low: '高中', high: '大专', note: '走技术和职业这条路合适，以后再升本科也行' },
  { from: 36, low: '中专', high: '高中', note: '科名落得浅，早点学一门手艺更踏实' },
];
const LOWEST: EduBand = {
  low: '初中',
  high: '中专',
  note: '文书宫长年受压，一门手艺或家里的行当更踏实',
};

export function eduSpan(score: number): EduBand {
  const { low, high, note } = BANDS.find(({ from }) => score >= from) ?? LOWEST;
  return { low, high, note };
}
