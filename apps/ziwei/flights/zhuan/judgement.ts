import type { FullName } from '../../core/palaces.ts';
import { PALACES, relative } from '../../core/palaces.ts';
import { landings } from '../../core/sihua.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart, Hua, RoleIndex, SihuaEntry } from '../../core/types.ts';
import { BHUA } from './birth-texts.ts';
import { isNei, PAL } from './roles.ts';

/**
 * 三易: a flight meets a birth transformation (变易), stays in its own palace (本易) or simply lands (交易).
 * Palace stems follow the standard table here, whatever row the chart's settings choose for 庚.
 */

export interface FlightJudgement {
  tag: '交易' | '变易' | '本易';
  cls: 'bj' | 'by' | 'bn';
  txt: string;
}

interface Flight extends FlightJudgement {
  type: Hua;
  star: string;
  /** Lands in the palace it comes from. */
  self: boolean;
}

export interface OutgoingFlight extends Flight {
  to: RoleIndex;
  toName: FullName;
}

export interface IncomingFlight extends Flight {
  from: RoleIndex;
  fromName: FullName;
}

const STAYS = {
  禄: '，随缘、来去自在',
  权: '，更有主见、不冲对宫',
  科: '，小心、想得多',
  忌: '，忌往外射、想放手',
} satisfies Record<Hua, string>;

const LANDS = {
  禄: '喜、想、多',
  权: '怒、占、扛；权为小忌，是责任也是伤',
  科: '乐、名、解；科可解忌，只减不免',
  忌: '哀、欠、粘',
} satisfies Record<Hua, string>;

export const bhuaOf = (idx: number, type: string): string =>
  entryOf(BHUA[PALACES[relative(idx)]], type) ?? '';

/** The birth-year transformations that sit in a palace. */
export const natalOf = (chart: Chart, idx: number): SihuaEntry[] => {
  const stars = chart.palaces[idx]?.stars.map((star) => star.name) ?? [];
  return chart.sihua.filter(({ star }) => stars.includes(star)).map(({ type, star }) => ({ type, star }));
};

/** Judges one flight by the birth transformations of the palace it lands in; the first rule that fits decides. */
export function judge(
  natal: readonly SihuaEntry[],
  self: boolean,
  type: Hua,
  targetIdx: number,
): FlightJudgement {
  const meets = (other: Hua): boolean => natal.some((hua) => hua.type === other);
  const changed = (txt: string): FlightJudgement => ({ tag: '变易', cls: 'by', txt });
  if (meets(type)) {
    const doubled = type === '忌' ? '两重忌，债与执着加倍，付出像无底洞' : '同化重逢，好上加好、力道加倍';
    return changed(`双${type}（变易）：${doubled}${self ? '；又逢自化，力道再折一半' : ''}`);
  }
  if (type === '禄' && meets('忌')) return changed('禄入忌位（变易）：爱恨同源，先喜后累，越给越欠');
  if (type === '忌' && meets('禄')) return changed('忌破禄（变易）：先得后失，禄被冲掉');
  if (self)
    return { tag: '本易', cls: 'bn', txt: `自化${type}（本易）：这一宫自己那一头起变化${STAYS[type]}` };
  const side = isNei(targetIdx) ? '；忌落内局，自己能承受、留得下' : '；忌落外局，怕最后归他人';
  return { tag: '交易', cls: 'bj', txt: `单化（交易）：${LANDS[type]}${type === '忌' ? side : ''}` };
}

export function outgoing(chart: Chart, idx: number): OutgoingFlight[] {
  const palace = chart.palaces[idx];
  if (!palace) return [];
  return landings(chart, palace, 'standard').flatMap(({ type, star, home }) => {
    if (!home) return [];
    const to = home.index;
    const self = to === palace.index;
    return [{ type, star, to, toName: PAL[to], self, ...judge(natalOf(chart, to), self, type, to) }];
  });
}

export function incoming(chart: Chart, idx: number): IncomingFlight[] {
  const target = chart.palaces[idx];
  if (!target) return [];
  const natal = natalOf(chart, idx);
  return chart.palaces.flatMap((palace) =>
    landings(chart, palace, 'standard')
      .filter(({ home }) => home === target)
      .map(({ type, star }) => {
        const from = palace.index;
        const self = palace === target;
        return { from, fromName: PAL[from], type, star, self, ...judge(natal, self, type, target.index) };
      }),
  );
}
