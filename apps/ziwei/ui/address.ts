import { toast } from '../../shared/toast.ts';
import { linkOf, readLink } from './share-link.ts';
import { loadBirth } from './shared/birth.ts';
import { type Panel, render } from './shared/render.ts';
import { state } from './shared/state.ts';
import { saveTst } from './solar-time/stored.ts';

/** The page's address always carries the chart on screen, so the address itself is the link to share. */

export const address: Panel = {
  on: ['full', 'year', 'layer'],
  draw({ chart }) {
    const link = linkOf(chart, state.tst);
    if (location.hash !== link) history.replaceState(null, '', link);
  },
};

/** Takes over the chart of the address, and says whether there was one. */
export function readHash(): boolean {
  const shared = readLink(location.hash, state.tst);
  if (!shared) {
    if (/[#&]d=/.test(location.hash)) toast('这个链接的出生资料有误，没有载入');
    return false;
  }
  loadBirth(state, shared.birth);
  state.lnYear = shared.year;
  saveTst();
  return true;
}

/** False when the page only came back to its own address: a reload casts nothing new. */
export function isNewVisit(): boolean {
  const [visit] = performance.getEntriesByType('navigation');
  return !(visit instanceof PerformanceNavigationTiming) || visit.type === 'navigate';
}

export async function shareLink(): Promise<void> {
  if (!location.protocol.startsWith('http')) {
    toast('本机文件没有可分享的链接，可从命例库导出');
    return;
  }
  // The address still names the last birth that could be cast; the form may hold an impossible one by now.
  if (!render()) return;
  const [page] = location.href.split(/[?#]/);
  if (!navigator.clipboard) {
    toast('请手动复制地址栏链接');
    return;
  }
  try {
    await navigator.clipboard.writeText(`${page}${location.hash}`);
    toast('链接已复制');
  } catch {
    toast('复制失败，请手动复制地址栏');
  }
}
