/*
 * Gathers the functions and tables of the yearly reading into one object and publishes it as ZWZD.
 * Its build makes the whole record of a year, and the smaller functions let a caller make single
 * pieces, such as a verdict or a sentence, from lines already at hand. The closing list names some
 * of the functions and none of the tables.
 */
import { publish } from '../../fxvoice/publish.ts';
import { actName, fromShort, groupOf } from './acts.ts';
import { BAND_NOTE, bandOf, KID_WHO } from './bands.ts';
import { BASE_PICK, baseOf } from './base.ts';
import { build } from './build.ts';
import { DA_SAY, daOf, daPlain, daTextOf } from './decade.ts';
import { bigEventSay } from './events.ts';
import { listOf } from './inventory.ts';
import { plainOfTopic, topicRows } from './rows.ts';
import { huaLine } from './telling.ts';
import { BE_EVENT } from './texts/events.ts';
import { HUA } from './texts/landings.ts';
import { verdictOf } from './verdict.ts';

export type { AgeBand } from './bands.ts';
export type { ZhidaDetail, ZhidaRecord, ZhidaTopic } from './build.ts';
export type { ZhidaRow } from './rows.ts';

/** One year of a life in plain words. */
export const ZWZD = publish(
  'ZWZD',
  {
    build,
    verdictOf,
    // Callers pass a chart first, but the formula results already hold what is needed, so it is
    // dropped and the rest handed on.
    baseOf: (_chart: unknown, ...asked: Parameters<typeof baseOf>) => baseOf(...asked),
    BASE_PICK,
    bandOf,
    BAND_NOTE,
    KID_WHO,
    groupOf,
    actName,
    fromShort,
    huaLine,
    HUA,
    listOf,
    plainOfTopic,
    topicRows,
    daTextOf,
    daOf,
    daPlain,
    DA_SAY,
    bigEventSay,
    BE_EVENT,
  },
  [
    'build',
    'verdictOf',
    'baseOf',
    'listOf',
    'plainOfTopic',
    'daTextOf',
    'huaLine',
    'groupOf',
    'actName',
    'fromShort',
    'daOf',
  ],
);
