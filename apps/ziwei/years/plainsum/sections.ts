/** A chart told in six sections, so that people can hold it against their life. */

import { ZW } from '../../chart/engine/index.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart, LayerOption } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { NOT_OF_CHILD } from './child-texts.ts';
import { clipClause, readable } from './gates.ts';
import { bondScene, familyParagraph } from './kin.ts';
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
import { auxSelfLines, dedupeAux } from './minor.ts';
import { palaceLine } from './palace-line.ts';
import { parentScene, parentSelf, selfScenes, spouseSelf, starSelfLines, togetherScene } from './persons.ts';
import { baziSelf, baziWorkMoney, habitScene, moneyScene, workScene } from './pillars.ts';
import { palaceFly, pivotHua, pivotPaths } from './pivot.ts';
import { SETTLE_SAY, TREATED_SAY } from './scene-texts.ts';
import { isWorkingAge, type Stage, stageIn } from './stage.ts';
import { cruxLine, decadeLines, yearNews } from './year.ts';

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
        .replace('靠嘴与脑吃饭、', '')
        .split('，')
        .filter((clause) => !NOT_OF_CHILD.test(clause))
        .join('，')
    : trait;

function self({ chart, stage }: Reader): string[] {
  const [first, second] = starSelfLines(chart)
    .map((trait) => fitting(trait, stage))
    .map((trait) => withoutStop(clipClause(readable(trait))))
    .filter((trait) => trait !== '');
  const more = second ? `，同时${withoutStop(second.split('；')[0] ?? '')}` : '';
  const aside = dedupeAux(auxSelfLines(chart), [])
    .map((line) => fitting(line.replace(/^你/, ''), stage))
    .filter((trait) => trait !== '');
  const [seen, unseen] = selfScenes(chart);
  return [
    (first ? `你这个人${first}${more}。` : '你这个人不是一句话框得住的，性子更看后天怎么养。') + seen,
    baziSelf(chart, stage) + habitScene(chart),
    aside.length > 0 ? `还有一面，${aside.join('；')}。` : '',
    unseen && `有一点你不大跟人说，${unseen}`,
  ];
}

function parent(
  { chart, stage }: Reader,
  name: '父母' | '兄弟',
  who: 'father' | 'mother',
  label: string,
): string {
  const sketch = clipClause(readable(parentSelf(name, chart, who, label) || palaceLine(name, chart, label)));
  // The parents of the old are memories.
  return stage === 'retired' || stage === 'old' ? sketch : sketch + parentScene(name, chart, who);
}

function family(reader: Reader): string[] {
  const { chart, stage, layerOpt } = reader;
  const together = familyParagraph(chart, layerOpt, stage);
  return [
    parent(reader, '父母', 'father', '父亲'),
    parent(reader, '兄弟', 'mother', '母亲'),
    together,
    bondScene(chart, together, stage),
  ];
}

/** The clauses of a partnership name money and business once each; the gravest says what to settle. */
function partnership(chart: Chart): string {
  const moved = pivotHua(chart, ['合伙能不能赚到钱', '合伙的事业做得怎样']);
  const clauses = moved.map(({ text }) =>
    text
      .replace(/^(?:在合伙赚到的钱上|合伙赚到的钱)，/, '钱上，')
      .replace(/^(?:在合伙的事业上|合伙的事业)，/, '事业上，')
      .replace('合伙人放不下', '合伙人那边有笔账放不下'),
  );
  const told = clauses.map((clause, i) => {
    const head = clause.slice(0, clause.indexOf('，') + 1);
    return clauses.slice(0, i).some((before) => before.startsWith(head)) ? clause.slice(head.length) : clause;
  });
  const [gravest] = moved;
  if (!gravest) return '合伙这块，眼下没看到明显动静，先把手头的工作和钱顾好。';
  return `真要拉人合伙，${told.join('；')}。${entryOf(SETTLE_SAY, gravest.q)?.[gravest.type] ?? ''}`;
}

function workAndMoney({ chart, stage }: Reader): string[] {
  if (stage === 'child') return [learning(chart), pocketMoney(chart)];
  if (!isWorkingAge(stage)) return [pastWork(chart), moneySelf(chart)];
  const work = stage === 'young' ? firstWork(chart) : workSelf(chart);
  return [
    work + workScene(chart),
    moneySelf(chart),
    baziWorkMoney(chart) + moneyScene(chart),
    partnership(chart),
  ];
}

/** Not everybody has a partner, and those who had one may be alone again. */
function love({ chart, stage }: Reader): string[] {
  if (stage === 'child') return [friends(chart)];
  const partner = (head: string) => clipClause(readable(spouseSelf(chart, head)));
  if (stage === 'young') return [partner('跟你合得来的人，')];
  if (stage === 'old') return [partner('陪在你身边的人，')];
  const together = '两个人在一起';
  const event = palaceLine('夫妻', chart, together);
  const treated = pivotHua(chart, ['配偶怎么待我']);
  const clauses = treated
    .map(({ text }) => readable(text.replace(/^另一半/, '对方')))
    .filter((clause) => clause !== '');
  const [first] = treated;
  return [
    partner('能和你过到一起的人，'),
    (event === '' || event.includes('没有主星') ? `${together}，` : `${event}。`) + togetherScene(chart),
    first && clauses.length > 0 ? `${clauses.join('；')}。${TREATED_SAY[first.type]}` : '',
  ];
}

function thisYear({ chart, R, year, stage }: Reader): string[] {
  const lines = [...yearNews(chart, R, year), ...decadeLines(R, stage)].filter(Boolean);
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
      const [traits = '', ...scenes] = line.split('。');
      const fresh = traits.split('；').filter((piece, i) => i === 0 || !told.includes(piece));
      return [fresh.join('；'), ...scenes].join('。');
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
    section('工作和钱', workAndMoney),
    section('感情', love),
    section('身体', () => [bodySelf(chart, reader.stage)]),
    section(`${year} 年盯这几件（月份给出公历区间，月界按${months}）`, thisYear),
  ]);
}
