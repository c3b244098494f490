/*
 * Checks star badges and the cells of the board against one fixed chart. The first test calls
 * starBadge directly; the others use cells, which lays a choice over the initial state, builds the
 * context from that same state and returns a lookup by branch.
 */
import { expect, test } from 'vitest';
import { CHART } from '../../../chart/test-charts.ts';
import type { Branch } from '../../../core/types.ts';
import { xianContext } from '../../shared/layers.ts';
import { initialState, type UiState } from '../../shared/state.ts';
import { gridCells } from './cells.ts';
import { starBadge } from './star-badges.ts';

/** The cells of a man of 1990 with the life palace at 寅, by branch. */
function cells(choice: Partial<UiState>) {
  // The choice is spread last, so it can replace the year 2026 too.
  const state = { ...initialState(), lnYear: 2026, ...choice };
  const list = gridCells(CHART, xianContext(CHART, state), state, false);
  return (branch: Branch) => {
    const cell = list.find((each) => each.branch === branch);
    // Names the branch that has no cell, and lets the tests read the result without a check for
    // undefined.
    if (!cell) throw new Error(`no cell at ${branch}`);
    return cell;
  };
}

test('a star is marked by its birth year first, then by the chosen layers', () => {
  const star = { name: '太阳', type: 'main', brightness: '得', mutagen: '禄' } as const;
  // 禄 is both the birth mark and one of the layers' marks, yet it appears once and moves ahead of
  // 忌, which was passed first.
  expect(starBadge(star, ['忌', '禄'], null, true)).toMatchObject({
    types: ['禄', '忌'],
    title: '禄（生年）　忌（流年/大限）',
    light: '',
  });
  expect(starBadge({ ...star, brightness: '陷' }, [], null, true).light).toBe('lo');
  expect(starBadge({ ...star, brightness: '陷' }, [], null, false)).toMatchObject({
    brightness: '',
    light: '',
  });
});

test('in the year layer the cells count the years on from the year palace', () => {
  const at = cells({ lnSrc: 'ln' });
  expect(at(6).when).toMatchObject({ text: '2026年 37岁', className: 'cur' });
  expect(at(7).when).toMatchObject({ text: '2027年 38岁', className: '' });
});

test('without a chosen decade the roles follow the one that holds the age', () => {
  // The year's role comes first and is skipped. Age 37 in 2026 falls into the decade 35–44, whose
  // palace is branch 5.
  const [, decade] = cells({})(5).roles;
  expect(decade).toMatchObject({
    text: '大命',
    title: '大限命宫（35–44 岁，2024–2033 年） · 按流年虚岁自动对应',
  });
  expect(cells({ dxBranch: 2 })(2).marks.map(({ text }) => text)).toContain('大限 5–14');
});

test('a picked palace lights the stars it transforms and names the others from its view', () => {
  const at = cells({ selectedBranch: 2, flyPicked: true, flyPinned: true });
  // Searches the stars of all palaces, so one lit by mistake anywhere fails the test as well.
  const lit = CHART.palaces.flatMap(({ branch }) => at(branch).stars.filter((star) => star.lit));
  expect(lit.map(({ name, lit }) => lit + name).sort()).toEqual(
    ['忌天机', '权太阴', '禄贪狼', '科右弼'].sort(),
  );
  expect(at(2).relation).toMatchObject({ text: '本宫', title: '以命宫立太极（本宫）' });
  // Branch 0 lies two places on from the life palace at 2, since names run against the branches.
  expect(at(0).relation?.text).toBe('命之夫');
});
