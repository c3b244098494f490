import { publish } from '../../fxvoice/publish.ts';
import { DROP, RULES } from './rules.ts';

/** A verdict's event in one plain sentence. */

const SHORTEST = 5;

/** Whether a text may be read to somebody at all. */
const gate = (text: string | null | undefined): boolean =>
  text != null && text.length >= SHORTEST && !DROP.test(text);

/** Empty when no text is recognised; the texts are of one tone, since none is weighed against another. */
function say(cat: string, texts: readonly string[] | null | undefined): string {
  const heard = (texts ?? []).filter(gate);
  const rule = RULES.find(({ cat: cats, re }) => cats.includes(cat) && heard.some((text) => re.test(text)));
  return rule?.say ?? '';
}

export const ZWSP = publish('ZWSP', { say, gate, RULES }, ['say']);
