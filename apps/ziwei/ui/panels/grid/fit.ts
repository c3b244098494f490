/** The classic grid has a least width. Where its card is narrower it is scaled down as a whole. */

export interface Size {
  width: number;
  height: number;
}

/** Null when it fits as it is. */
export function fitOf({ width, height }: Size, available: number): { scale: number; height: number } | null {
  if (!width || !height || available <= 0 || width <= available + 1) return null;
  const scale = available / width;
  return { scale, height: Math.ceil(height * scale) };
}

export function fitChart(): void {
  const box = document.getElementById('chartFit');
  const holder = document.getElementById('chartWrap');
  if (!box || !holder) return;
  const fit = fitOf({ width: holder.offsetWidth, height: holder.offsetHeight }, box.clientWidth);
  holder.style.transform = fit ? `scale(${fit.scale.toFixed(4)})` : '';
  box.style.height = fit ? `${fit.height}px` : '';
}
