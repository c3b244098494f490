/** The wording wrapper: one way of speaking about transformations for the whole tool. */

import { polish, readable } from './polish.ts';
import { publish } from './publish.ts';
import { frame, human } from './voice.ts';
import { wrapExports } from './wrap.ts';

export type { VoiceContext, VoiceFrame, VoiceMeta } from './voice.ts';

export const ZWFXV = publish('ZWFXV', { frame, human, polish, readable, wrapExports });
