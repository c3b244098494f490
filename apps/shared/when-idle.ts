/** Safari has no idle time to offer; a short wait lets the tap's own drawing through. */
export const whenIdle = (work: () => void): unknown =>
  'requestIdleCallback' in globalThis ? requestIdleCallback(work, { timeout: 300 }) : setTimeout(work, 20);
