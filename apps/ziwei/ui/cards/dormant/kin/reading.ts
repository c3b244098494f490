/*
 * Turns the palaces of relatives into ready sentences for the card. For each palace kinView
 * supplies the raw view, whose meanings, counterpart and flights in both directions are put into
 * words here. Missing pieces are filtered out before joining, so no separator is left hanging.
 */
import { fullName, PALACES } from '../../../../core/palaces.ts';
import type { Chart, Hua, PalaceName } from '../../../../core/types.ts';
import { kinView } from '../../../../flights/zhuan/kin-view.ts';
import { aliasOf } from '../../../../flights/zhuan/rotation.ts';
import { meaningOf } from '../../shared/meaning.ts';

/** What the palace of each relative stands for, and what goes on between them and the person. */

export interface KinReading {
  name: string;
  ganzhi: string;
  own: string;
  /** Where that relative's partner sits. */
  partner: { where: string; text: string };
  aliases: { rel: string; base: string; sense: string }[];
  /** What moves between the two; may be empty. */
  flights: string;
}

/**
 * The order here is the order on the card. The names are short; fullName adds 宫 where it is due.
 */
const KIN: readonly PalaceName[] = ['命宫', '兄弟', '夫妻', '子女', '交友', '父母'];

const WORD = {
  禄: '给钱或关心',
  权: '管着、要你听',
  科: '帮衬、讲得清',
  忌: '放不下、为这件事烦',
} satisfies Record<Hua, string>;

/**
 * These limits cut after the filters, so entries without a meaning don't use up a place.
 */
const MOST_ALIASES = 5;
const MOST_FLIGHTS = 2;

function kinReading(chart: Chart, palace: PalaceName): KinReading[] {
  const name = fullName(palace);
  const view = kinView(chart, name);
  // An empty list instead of null lets flatMap skip a palace that has no view.
  if (!view) return [];
  const { palIdx, baseGanzhi, subj, own, treat, toMe, fromMe } = view;
  const meaning = meaningOf(treat.sense);
  const relation = `以${name}立太极，这一格的飞化讲的是「${treat.who}」与${subj}之间怎么相处`;
  // A target of 0 is the reader's life palace; another target is worded as the palace opposite,
  // which strikes it.
  const toYou = toMe.map(
    ({ type, to }) => `${subj}化${type}${to === 0 ? '入你命' : '入你的迁移（冲你）'} → ${WORD[type]}`,
  );
  // The same in the other direction, measured against this relative's palace instead of 0.
  const fromYou = fromMe.map(
    ({ type, to }) => `你化${type}入${name}${to === palIdx ? '' : '的对宫（冲它）'} → ${WORD[type]}`,
  );
  // Aliases marked 例 or starting from this very palace are left out. Flights are cut for each
  // direction apart: three towards the reader and one back give two and one.
  return [
    {
      name,
      ganzhi: baseGanzhi,
      own:
        own
          .map(({ sense }) => meaningOf(sense))
          .filter(Boolean)
          .join('；') || '教材未单列本义',
      partner: {
        where: `${treat.rel} ＝ ${treat.home}（${treat.who}）`,
        text: [meaning, relation].filter(Boolean).join('｜'),
      },
      aliases: aliasOf(palIdx)
        .filter(({ src, from }) => src !== '例' && from !== palIdx)
        .map(({ rel, sense, from }) => ({
          rel,
          base: `${PALACES[from].replace('宫', '')}立太极`,
          sense: meaningOf(sense),
        }))
        .filter(({ sense }) => sense !== '')
        .slice(0, MOST_ALIASES),
      flights: [...toYou.slice(0, MOST_FLIGHTS), ...fromYou.slice(0, MOST_FLIGHTS)].join('｜'),
    },
  ];
}

export const kinReadings = (chart: Chart): KinReading[] => KIN.flatMap((palace) => kinReading(chart, palace));
