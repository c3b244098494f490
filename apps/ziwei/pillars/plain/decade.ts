/*
 * Turns the running decade of a four-pillar chart into topic cards in everyday words. plainDayun
 * looks up the decade at the asked age, keeps the topics that suit that age and has each judged
 * either by the balance of the elements or by the ten gods that the decade brings. The resulting
 * variant picks the text from COPY, and it also ranks the card. Callers must tell three results
 * apart: null without an age, started: false before the first decade, and a full verdict.
 */
import type { TenGod } from '../../core/wuxing.ts';
import { dayunAt } from '../bazi-fusion/decades.ts';
import type { BaziChart } from '../bazi-fusion/index.ts';
import { COPY } from './texts.ts';
import { countOf, isLopsided, isStrong, LOPSIDED } from './tone.ts';
import { suits, TOPICS, type Topic, type TopicKey } from './topics.ts';

type DecadeVariant = 'strong' | 'none' | 'weak';

export interface PlainDecadeCard {
  k: TopicKey;
  plain: string;
  title: string;
  reason: string;
  variant: DecadeVariant;
  tone: DecadeVariant;
  /** The first of the topic's ten gods that the decade brings. */
  god: TenGod | '';
  note: string;
}

export type PlainDecadeVerdict =
  | { started: false; cards: []; meta: { started: false; age: number } }
  | {
      started: true;
      ganzhi: string;
      /**
       * The decade's own age as dayunAt gives it; the age that was asked for stands in meta.
       */
      age: number;
      ageTo: number;
      cards: PlainDecadeCard[];
      meta: {
        started: true;
        dayun: string;
        age: number;
        startAge: number;
        ganGod: TenGod;
        zhiGod: TenGod | '';
      };
    };

/**
 * Position is rank. The sort is stable, so cards of one variant keep the order of TOPICS.
 */
const ORDER: readonly DecadeVariant[] = ['strong', 'none', 'weak'];

type Moved = Pick<PlainDecadeCard, 'variant' | 'god' | 'note'>;

/**
 * Imbalance is tested first and outweighs strength: a strong but lopsided chart still gets "weak".
 * The decade itself plays no part.
 */
function healthIn(b: BaziChart): Moved {
  if (isLopsided(b)) return { variant: 'weak', god: '', note: LOPSIDED };
  return { variant: isStrong(b) ? 'strong' : 'none', god: '', note: '' };
}

/** Null when the decade leaves the topic alone. */
function movedBy(gods: readonly TenGod[], b: BaziChart, topic: Topic): Moved | null {
  const brought = gods.filter((god) => topic.gods.includes(god));
  const [god] = brought;
  // Without a god from the decade, a topic still gets a neutral card if the chart itself holds at
  // least two of its gods; otherwise it is dropped.
  if (!god) return countOf(b, topic) >= 2 ? { variant: 'none', god: '', note: '' } : null;

  const useful = b.xiyong.xiyong.flatMap((element): TenGod[] => element.gods);
  const helping = brought.filter((each) => useful.includes(each));
  const variantOf = (): DecadeVariant => {
    // Must come first: with no useful gods nothing could be helping, and the last line would call
    // the decade weak.
    if (useful.length === 0) return 'none';
    // Full agreement is needed for "strong". If the decade brings 正财 and 偏财 and only 正财 is useful,
    // one of two helps and the result is "none".
    if (helping.length === brought.length) return 'strong';
    return helping.length === 0 ? 'weak' : 'none';
  };
  return { variant: variantOf(), god, note: '' };
}

/**
 * COPY also speaks of this year or this phase, which would be wrong on a card about ten years.
 */
const forDecade = (text: string): string => text.replace(/今年|这个阶段/g, '这十年');

export function plainDayun(
  b: BaziChart,
  { age = null }: { age?: number | null } = {},
): PlainDecadeVerdict | null {
  if (age === null) return null;
  const decade = dayunAt(b, age);
  if (!decade) return { started: false, cards: [], meta: { started: false, age } };

  // The stem's god goes first, so it is the one named on a card when stem and branch both touch
  // the topic.
  const gods = [decade.gods.gan, ...decade.gods.zhi];
  // Topics are chosen by the asked age, not by the span of the decade, so two ages within one
  // decade can give different cards.
  const cards = TOPICS.filter((topic) => suits(topic, age)).flatMap((topic): PlainDecadeCard[] => {
    const moved = topic.special === 'health' ? healthIn(b) : movedBy(gods, b, topic);
    if (!moved) return [];
    const { t, r } = COPY[topic.k][moved.variant];
    const { k, plain } = topic;
    return [{ k, plain, title: forDecade(t), reason: forDecade(r), ...moved, tone: moved.variant }];
  });
  return {
    started: true,
    ganzhi: decade.ganzhi,
    age: decade.age,
    ageTo: decade.ageTo,
    cards: cards.toSorted((a, c) => ORDER.indexOf(a.variant) - ORDER.indexOf(c.variant)),
    meta: {
      started: true,
      dayun: decade.ganzhi,
      age,
      startAge: b.dayun.startAge,
      ganGod: decade.gods.gan,
      zhiGod: decade.gods.zhi[0] ?? '',
    },
  };
}
