import type { ToFace, ToHost } from './messages.ts';

/** How the tool and its chart face reach each other, and know that it is the other who speaks. */

/** A page opened from disk has no origin that could be named; there the sender's window alone identifies it. */
const nameable = (origin: string): boolean => origin !== 'null' && !origin.startsWith('file:');

/** True when the message comes from the expected window and, wherever origins have names, from this page's own. */
export const isFrom = (
  event: Pick<MessageEvent, 'source' | 'origin'>,
  sender: Window | null,
  own: string = self.origin,
): boolean => sender !== null && event.source === sender && (event.origin === own || !nameable(own));

export function send(to: Window, message: ToFace | ToHost, own: string = self.origin): void {
  try {
    to.postMessage(message, nameable(own) ? own : '*');
  } catch {
    // The other window is closing; whatever it next needs is sent again with the next drawing.
  }
}
