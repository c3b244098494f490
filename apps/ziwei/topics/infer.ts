/** Readings of a chart, topic by topic. This file only puts the module together: a folder holds each topic. */

import { opposite } from '../core/palaces.ts';
import { publish } from '../fxvoice/publish.ts';
import { exam } from './exam/exam.ts';
import { lawOf } from './law/law.ts';
import { affectMatrix, canAffect, LAYER_ORDER, roleAt } from './law/layers.ts';
import { layerRowsOf } from './law/rows.ts';
import { LAYER_LABEL } from './law/texts.ts';
import { peach } from './love/peach.ts';
import { marriage } from './marriage/marriage.ts';
import { hrelOf, relOf, triad } from './shared/chart.ts';
import { setJiaocai } from './shared/wording.ts';
import { jcHits } from './teaching/hits.ts';
import { HUA_WORD, PAL_LIFE } from './teaching/life-words.ts';
import { jcRead } from './teaching/reading.ts';
import { JC_SAY } from './teaching/says.ts';
import { JC_CFG } from './teaching/topics.ts';
import { flowYear } from './year/flow.ts';
import { FLOW_SAY } from './year/words.ts';
import { yearly } from './year/yearly.ts';

export type { LawOptions } from './law/frame.ts';
export type { LawKey } from './law/layers.ts';
export type { LawCross, LawItem, LawLayer, LawRecord } from './law/record.ts';
export type { LayerRow } from './law/rows.ts';
export type { JcHit } from './teaching/hits.ts';
export type { JcReading } from './teaching/reading.ts';

export const ZWINF = publish('ZWINF', {
  lawOf,
  layerRowsOf,
  roleAt,
  canAffect,
  affectMatrix,
  LAYER_LABEL,
  LAYER_ORDER,
  jcRead,
  jcHits,
  JC_CFG,
  JC_SAY,
  PAL_LIFE,
  HUA_WORD,
  yearly,
  flowYear,
  FLOW_SAY,
  exam,
  peach,
  marriage,
  relOf,
  hrelOf,
  oppOf: opposite,
  triad,
  setJiaocai,
});

declare module '../core/registry.ts' {
  interface Optional {
    ZWINF: typeof ZWINF;
  }
}
