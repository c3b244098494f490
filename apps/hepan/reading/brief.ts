/** The paragraph to send: finished sentences picked from the layers, under short headings. */
import type { PairBrief, PairSections, PairView } from './types.ts';

/**
 * Finds sentences by fragments of their wording, at most n, in the order of the view and not of
 * the words. A sentence matching several fragments comes once.
 */
const pick = (view: PairView, words: readonly string[], n: number): string[] =>
  view.lines
    .filter(({ t }) => words.some((word) => t.includes(word)))
    .slice(0, n)
    .map(({ t }) => t);

/** Nothing for a heading that has nothing to say. */
const paragraph = (heading: string, sentences: readonly string[]): string[] =>
  sentences.length > 0 ? [`· ${heading}：${sentences.join('')}`] : [];

export function briefLayer(sections: PairSections): PairBrief {
  // Sections and views are taken by position, so their order matters.
  const [match, getalong, timing] = sections;
  const { title, pct, text } = match.summary;
  // The fragments below must stay in the sentences they seek: 憋着, for one, finds the mixed pair in
  // STRENGTHS. Rewording there silently drops a sentence here, and an empty heading goes with it.
  const [strengths, palaces] = getalong.views;
  return {
    key: 'brief',
    title: '给客户的一段话（可直接复制）',
    text: [
      '光看你们两张盘，就能说出个大概：',
      `· 合不合：按两张盘看，你们是「${title}」，匹配度约 ${pct} 分。${text}`,
      ...paragraph('在对方眼里', pick(palaces, ['命宫落在'], 2)),
      ...paragraph('容易卡在哪、怎么避开', [
        ...pick(strengths, ['谁也不肯先低头', '拍板', '憋着'], 2),
        ...pick(palaces, ['拿主意'], 2),
      ]),
      ...paragraph('哪年容易被推一把', pick(timing.views[0], ['红鸾', '机会窗'], 1)),
      '仅供传统文化研究与娱乐，不构成预测、建议或任何承诺。',
    ].join('\n'),
  };
}
