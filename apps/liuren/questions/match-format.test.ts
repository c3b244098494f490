/*
 * Sample match questions go through detectFmt, and each must yield the expected format id.
 */
import { expect, test } from 'vitest';
import { detectFmt } from './match-format.ts';

// A stage can decide the length within one game: 战队常规赛 gives moba3, 战队总决赛 gives moba5.
test.each([
  ['红云对青石 BO5 谁赢', 'moba5'],
  ['乒乓球决赛谁赢', 'bo7'],
  ['网球巡回赛首轮', 'tennis3'],
  ['温网首轮', 'tennis5'],
  ['今晚 NBA 谁赢', 'basket'],
  ['中超比分', 'foot'],
  ['战队常规赛', 'moba3'],
  ['战队总决赛', 'moba5'],
  ['拔河比赛谁赢', 'generic'],
])('%s', (question, id) => expect(detectFmt(question).id).toBe(id));
