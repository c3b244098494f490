/** A chart told in six sections, so that people can hold it against their life. */

import { ZW } from '../../chart/engine/index.ts';
import type { Chart, LayerOption } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { NOT_OF_CHILD } from './child-texts.ts';
import { readable } from './gates.ts';
import { familyParagraph } from './kin.ts';
import {
  bodySelf,
  firstWork,
  friends,
  learning,
  moneySelf,
  pastWork,
  pocketMoney,
  workSelf,
} from './matters.ts';
import { auxSelfLines } from './minor.ts';
import { parentSelf, selfScenes, spouseSelf, starSelfLines, togetherLine, treatment } from './persons.ts';
import { baziSelf, baziWorkMoney } from './pillars.ts';
import { palaceFly, partnership, pivotPaths } from './pivot.ts';
import { isWorkingAge, type Stage, stageIn } from './stage.ts';
import { cruxLine, decadeLines, yearLines } from './year.ts';

export interface SummarySection {
  title: string;
  lines: string[];
  /** Of the family: how the mother is found from the father, and where the parents' palaces send help. */
  pivot?: string[];
  fly?: string;
}

export interface SummaryOptions {
  /** The device's own year unless given. */
  year?: number | null | undefined;
  /** The layer in which the family is told; the natal one unless given. */
  layerOpt?: LayerOption | undefined;
}

interface Reader {
  chart: Chart;
  R: FormulaResult | null | undefined;
  year: number;
  stage: Stage;
  layerOpt: LayerOption | undefined;
}

const withoutStop = (text: string): string => text.replace(/。$/, '');

/** A child isn't told how it makes money. */
const fitting = (trait: string, stage: Stage): string =>
  stage === 'child'
    ? trait
        .split('，')
        .filter((clause) => !NOT_OF_CHILD.test(clause))
        .join('，')
    : trait;

function self({ chart, stage }: Reader): string[] {
  const trait = fitting(starSelfLines(chart)[0] ?? '', stage);
  const [seen, unseen] = selfScenes(chart);
  const aside = auxSelfLines(chart).map((line) => line.replace(/^你/, ''));
  return [
    `你这个人${trait || '不是一句话框得住的'}。${seen}`,
    baziSelf(chart),
    aside.length > 0 ? `还有一面，${aside.join('；')}。` : '',
    unseen && `有一点你不大跟人说，${unseen}`,
  ];
}

const family = ({ chart, stage, layerOpt }: Reader): string[] => [
  parentSelf('父母', chart, 'father', '父亲'),
  parentSelf('兄弟', chart, 'mother', '母亲'),
  familyParagraph(chart, layerOpt, stage),
];

function workAndMoney({ chart, stage }: Reader): string[] {
  if (stage === 'child') return [learning(chart), pocketMoney(chart)];
  if (!isWorkingAge(stage)) return [pastWork(chart), moneySelf(chart)];
  const work = stage === 'young' ? firstWork(chart) : workSelf(chart);
  return [work, moneySelf(chart), baziWorkMoney(chart), partnership(chart)];
}

/** Not everybody has a partner, and those who had one may be alone again. */
function love({ chart, stage }: Reader): string[] {
  if (stage === 'child') return [friends(chart)];
  if (stage === 'young') return [spouseSelf(chart, '跟你合得来的人，')];
  if (stage === 'old') return [spouseSelf(chart, '陪在你身边的人，')];
  return [spouseSelf(chart, '能和你过到一起的人，'), togetherLine(chart), treatment(chart)];
}

function thisYear({ chart, R, year, stage }: Reader): string[] {
  const lines = [...yearLines(chart, R, year).map(readable), ...decadeLines(R, stage)].filter(Boolean);
  if (lines.length > 0) return lines;
  return [(R && cruxLine(chart, year)) || '今年没看到特别强的引动，日子照前面说的过就行。'];
}

/** A section that fails leaves the others standing. */
function linesOf(tell: (reader: Reader) => string[], reader: Reader): string[] {
  try {
    return tell(reader).filter((line) => line !== '');
  } catch {
    return [];
  }
}

/** What an earlier section says in the same words isn't said again; a line's first piece carries its subject. */
function withoutRepeats(sections: readonly SummarySection[]): SummarySection[] {
  let told = '';
  return sections.map((section) => {
    const lines = section.lines.map((line) => {
      const fresh = withoutStop(line)
        .split('；')
        .filter((piece, i) => i === 0 || !told.includes(piece));
      return fresh.join('；') + (line.endsWith('。') ? '。' : '');
    });
    told += lines.join('\n');
    return { ...section, lines };
  });
}

export function produce(
  chart: Chart | null | undefined,
  R?: FormulaResult | null,
  { year: asked, layerOpt }: SummaryOptions = {},
): SummarySection[] {
  if (!chart?.palaces) return [];
  const year = asked || new Date().getFullYear();
  const reader = { chart, R, year, stage: stageIn(chart, year), layerOpt };
  const isChild = reader.stage === 'child';
  const months = ZW.monthMode() === 'jieqi' ? '节气' : '农历';
  const section = (title: string, tell: (reader: Reader) => string[]): SummarySection => ({
    title,
    lines: linesOf(tell, reader),
  });
  return withoutRepeats([
    section('你这个人', self),
    {
      ...section('家里人', family),
      pivot: linesOf(() => pivotPaths(chart, ['父亲与母亲之间']), reader),
      fly: linesOf(() => [palaceFly(chart, '兄弟')], reader)[0] ?? '',
    },
    section(isChild ? '学习和零花钱' : '工作和钱', workAndMoney),
    section(isChild ? '朋友' : '感情', love),
    section('身体', () => [bodySelf(chart, reader.stage)]),
    section(`${year} 年盯这几件（月份给出公历区间，月界按${months}）`, thisYear),
  ]);
}
