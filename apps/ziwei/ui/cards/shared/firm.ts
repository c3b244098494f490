import { ZWPR } from '../../../years/private/index.ts';

/** Finished cards say outright what they have to say: their sentences lose the hedges that modules put around them. */

const HEDGE = /参考|定论|断定|娱乐|民俗|文化研究|为准|不宜据此/;
/** Whoever is sent to somebody for help is sent there in full. */
const HELP = /医|药|律师|法律|大人|家长|老师|信得过|热线|报警/;
const SHORTEST = 6;

export function firmText(text: string): string {
  if (text.length < SHORTEST || !HEDGE.test(text) || HELP.test(text)) return text;
  return ZWPR.harden(text) || text;
}

/** Rewrites the card's texts in place. The bar that asks for a verdict isn't part of the reading. */
export function hardenPanel(card: Element): void {
  const texts = document.createTreeWalker(card, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const text = texts.currentNode as Text;
    const firm = firmText(text.data);
    if (firm !== text.data && !text.parentElement?.closest('.feedback')) text.data = firm;
  }
}
