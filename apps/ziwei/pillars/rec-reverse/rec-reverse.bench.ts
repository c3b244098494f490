/*
 * Times a full four-pillar search; the bare imports load modules it looks up globally.
 */
import { bench } from 'vitest';
import '../bazi/index.ts';
import '../../chart/engine/index.ts';
import { ZWREV } from './index.ts';

bench('four pillars searched through 56 years', async () => {
  await ZWREV.reverse({ bazi: ['庚午', '辛巳', '丁丑', '丙午'] });
});
