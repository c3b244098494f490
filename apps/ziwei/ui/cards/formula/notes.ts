/*
 * Builds the list of notes, as plain strings, that tell how formula results are to be read on one
 * chart. Three texts are fixed; the others take their ages and counts from the evaluated result.
 */
import { palaceAt } from '../../../core/palaces.ts';
import type { Chart } from '../../../core/types.ts';
import type { FormulaResult } from '../../../formula/index.ts';

/** By which conventions the formulas are read. */

const REACH =
  '六层怎样相及：本命只说本命；大限及于本命、大限、流年、流月、流日、流时；流年及于本命、流年和更细的各层，碰不到大限；流月及于本命、流月、流日、流时；流日及于本命、流日、流时；流时只及本命与流时。细的一层从不冲粗的一层。';
const THREE =
  '公式只按本命、大限、流年三层标出命中，出象层也按这三层筛选。流月、流日、流时没有自己的公式，由各层命宫的宫干飞化来看，见「四化六层」「运限飞化」，不计入命中；一条公式可以同时在几层出象，所以三层相加会多于命中总数。';
const BORROW =
  '空宫借对宫的星：禄、权、科入空宫，也算入了对宫；忌只在本命借星，在运限里只作冲看；射出从不借星。自化忌气往外射，会冲对宫，也就是命盘宫边那枚红色小箭头；自化权与生年权一样，不冲对宫，对宫没有主星而看似借星自化权的，也不算真冲；自化禄、自化科不冲。';

export function notesOf(chart: Chart, { anchor, tally }: FormulaResult, decadeChosen: boolean): string[] {
  const ages = anchor.大 === null ? null : palaceAt(chart, anchor.大).daxian.join('–');
  const { swap, swOnly, total } = tally;
  const both = `原文注明「忌可改权」者共 ${swap} 式，已就改读式一并验算：标「改读权/忌」即原式与改读两读并行，标「双读」者同分类另立条目、此处只验原式。`;
  const notes = [
    !decadeChosen && ages && `大限未指定，已按流年虚岁自动取用 ${ages} 岁；点上方岁数可指定。`,
    REACH,
    THREE,
    BORROW,
    swap > 0 && both + (swOnly > 0 ? `本盘有 ${swOnly} 式仅改读出象。` : ''),
    `规则依课程第三编「四化公式」整理，共 ${total} 式。公式只主「现象」，吉凶仍须并看星曜、家运与命主作为。`,
  ];
  // An entry whose condition failed is false or null by now. Keeping only strings drops it and
  // lets the array pass as string[].
  return notes.filter((note) => typeof note === 'string');
}
