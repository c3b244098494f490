/*
 * Pins harden by pairs of soft text and firm result, covering cut disclaimers, replaced words,
 * particles before punctuation, missing input and longer words that must survive.
 */
import { expect, test } from 'vitest';
import { harden } from './harden.ts';

test.each([
  ['这一年进账稳，仅供参考。', '这一年进账稳。'],
  ['身体要歇（具体诊断请以医院检查为准）。', '身体要歇。'],
  ['先查一查，具体情况请以医生说的为准，别自己吃药。下个月再看。', '先查一查。下个月再看。'],
  ['有可能换工作，可能是好事，钱也可能多', '会换工作，是好事，钱也会多'],
  ['慢慢来吧，你来吧台', '慢慢来，你来吧台'],
  ['本内容仅作文化研究', '本内容'],
  ['仅供参考，不构成建议', ''],
  [undefined, ''],
])('%s → %s', (soft, firm) => expect(harden(soft)).toBe(firm));

test('a longer word that holds a soft one stays', () =>
  expect(harden('这种可能性不大，听医生的建议')).toBe('这种可能性不大，听医生的建议'));
