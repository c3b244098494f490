/**
 * Runs inside a page: the texts whose ink leaves the box that cuts them off, or runs into another text.
 * A line's box is taller than its characters, so the ink is taken as the em square in the middle of it.
 */
export function textFaults(): string[] {
  const inked: { text: string; left: number; right: number; top: number; bottom: number }[] = [];
  const faults: string[] = [];
  const slack = 1;

  const visibleBox = (element: Element): DOMRect | null => {
    for (let e: Element | null = element; e; e = e.parentElement) {
      if (getComputedStyle(e).overflowX === 'hidden') return e.getBoundingClientRect();
    }
    return null;
  };

  const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  for (let node = walker.nextNode(); node; node = walker.nextNode()) {
    const parent = node.parentElement;
    const text = node.textContent?.trim();
    if (!parent || !text || !parent.checkVisibility()) continue;
    const scale = parent.closest('#app')?.getBoundingClientRect().width ?? 680;
    const em = (Number.parseFloat(getComputedStyle(parent).fontSize) * scale) / 680;
    const clip = visibleBox(parent);
    const range = document.createRange();
    range.selectNodeContents(node);
    for (const line of range.getClientRects()) {
      if (!line.width) continue;
      const middle = (line.top + line.bottom) / 2;
      const ink = { text, left: line.left, right: line.right, top: middle - em / 2, bottom: middle + em / 2 };
      // A strip shows only a part of its row until it is moved on.
      if (clip && parent.closest('.strip') && ink.right > clip.right) continue;
      const cut =
        clip &&
        (ink.left < clip.left - slack ||
          ink.right > clip.right + slack ||
          ink.top < clip.top - slack ||
          ink.bottom > clip.bottom + slack);
      if (cut) faults.push(`${text} is cut off`);
      inked.push(ink);
    }
  }
  inked.forEach((a, i) => {
    for (const b of inked.slice(i + 1)) {
      const across = Math.min(a.right, b.right) - Math.max(a.left, b.left);
      const down = Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top);
      if (across > slack && down > slack) faults.push(`${a.text} runs into ${b.text}`);
    }
  });
  return faults;
}
