/** What the browser measures on screen contains the page's zoom, and what a style is given doesn't. */
export const pageZoom = (): number => Number.parseFloat(getComputedStyle(document.documentElement).zoom) || 1;
