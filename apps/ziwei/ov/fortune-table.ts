import { ZHI } from '../core/ganzhi.ts';
import { palaceAt } from '../core/palaces.ts';
import type { Branch } from '../core/types.ts';
import {
  birthYear,
  decadeBranch,
  decadeOfAge,
  decadeStart,
  gzOfYear,
  hasDecade,
  NO_LAYERS,
  type Pager,
  type Person,
} from './fortune.ts';
import { ZW } from './lib/engine.ts';
import type { Choice } from './state.ts';

/** The table below the board of a face that is opened alone: five rows, from the decade to the hour. */

export interface TableCell {
  lines: string[];
  on: boolean;
  /** What a tap on the cell chooses. */
  choice: Choice;
}

export interface TableRow {
  title: string;
  cellWidth: number;
  /** The day row stacks three days in each column. */
  columns: TableCell[][];
}

const numbers = (from: number, count: number): number[] => Array.from({ length: count }, (_, i) => from + i);

function decadeRow({ person, pk }: Table): TableRow {
  const { chart } = person;
  const childhood: TableCell = {
    lines: ['起限前', '(童限)'],
    on: !hasDecade(pk),
    choice: { pk: NO_LAYERS, layer: '' },
  };
  const decades = numbers(0, 12).map((dx): TableCell => {
    const from = decadeStart(chart, dx);
    const { ganzhi } = palaceAt(chart, decadeBranch(person, dx));
    return {
      lines: [`${from}~${from + 9} ${ganzhi}`],
      on: pk.dx === dx,
      choice: { pk: { ...NO_LAYERS, dx }, layer: '大限' },
    };
  });
  return { title: '大限', cellWidth: 80, columns: [childhood, ...decades].map((cell) => [cell]) };
}

function yearRow({ person: { chart }, pk, firstYear }: Table): TableRow {
  const columns = numbers(firstYear, 10).map((ln): TableCell[] => {
    const year = birthYear(chart) + ln;
    const dx = Math.max(0, decadeOfAge(chart, ln + 1));
    return [
      {
        lines: [`${year}年`, gzOfYear(year)],
        on: pk.ln === ln,
        choice: { pk: { ...NO_LAYERS, dx, ln }, layer: '流年' },
      },
    ];
  });
  return { title: '流年小限', cellWidth: 74, columns };
}

const monthRow = ({ pk, withYear }: Table): TableRow => ({
  title: '流月',
  cellWidth: 50,
  columns: numbers(1, 12).map((month) => {
    const on = pk.mo === month;
    return [
      {
        lines: [ZW.lunarMonthName(month)],
        on,
        choice: {
          pk: { ...withYear, mo: on ? null : month, day: null, hour: null },
          layer: on ? '流年' : '流月',
        },
      },
    ];
  }),
});

function dayRow({ pk, withYear }: Table): TableRow {
  const cell = (day: number): TableCell => {
    const on = pk.day === day;
    return {
      lines: [ZW.lunarDayName(day)],
      on,
      choice: {
        pk: { ...withYear, mo: pk.mo ?? 1, day: on ? null : day, hour: null },
        layer: on ? '流月' : '流日',
      },
    };
  };
  return {
    title: '流日',
    cellWidth: 60,
    columns: numbers(1, 10).map((day) => [cell(day), cell(day + 10), cell(day + 20)]),
  };
}

const hourRow = ({ pk, withYear }: Table): TableRow => ({
  title: '流时',
  cellWidth: 50,
  columns: ZHI.map((zhi, i) => {
    const hour = i as Branch;
    const on = pk.hour === hour;
    return [
      {
        lines: [`${zhi}时`],
        on,
        choice: {
          pk: { ...withYear, mo: pk.mo ?? 1, day: pk.day ?? 1, hour: on ? null : hour },
          layer: on ? '流日' : '流时',
        },
      },
    ];
  }),
});

interface Table {
  person: Person;
  pk: Pager;
  /** The offset of the shown decade's first year. */
  firstYear: number;
  /** A month, day or hour needs a year: the shown decade's first one when none is chosen. */
  withYear: Pager;
}

export function fortuneTable(person: Person, pk: Pager): TableRow[] {
  const dx = hasDecade(pk) ? pk.dx : 0;
  const firstYear = decadeStart(person.chart, dx) - 1;
  const table = { person, pk, firstYear, withYear: pk.ln === null ? { ...pk, dx, ln: firstYear } : pk };
  return [decadeRow, yearRow, monthRow, dayRow, hourRow].map((row) => row(table));
}

const STRIP_WIDTH = 606;

/** Where "▸" moves a strip: on by a step, and from its end back to its start. */
export function nextShift(shift: number, row: TableRow): number {
  const hidden = Math.max(0, row.cellWidth * row.columns.length - STRIP_WIDTH);
  return shift >= hidden ? 0 : Math.min(hidden, shift + 300);
}
