/** How large the page area, 680 units wide, stands in the width that there is. */

const WIDTH = 680;
/** The board alone; opened by itself, the page has the fortune table below it. */
const baseH = (embedded: boolean): number => (embedded ? 566 : 714);

export interface Fit {
  scale: number;
  /** From the left edge, in page pixels. */
  shift: number;
  top: number;
  /** What the page needs in all. */
  height: number;
}

export interface Room {
  embedded: boolean;
  /** The page's own layout width. */
  width: number;
  /** The width that the tool says may be used; 0 before it has said so. */
  usable: number;
}

export function fitBoard({ embedded, width, usable }: Room): Fit {
  const margin = 16;
  if (!embedded && width >= WIDTH) {
    const scale = Math.min(1, (width - 60) / WIDTH);
    const height = Math.round(baseH(embedded) * scale) + 2 * margin;
    return { scale, shift: (width - WIDTH * scale) / 2, top: margin, height };
  }
  const room = embedded && usable > 0 && usable < width ? usable : width;
  const scale = Math.min((room - 8) / WIDTH, 1.35);
  return {
    scale,
    shift: Math.max(0, (room - WIDTH * scale) / 2),
    top: 0,
    height: Math.max(1, Math.ceil(baseH(embedded) * scale)),
  };
}
