import type { ReadingCard } from '../../shared/reading-cards.ts';

/** Complete, but on no page yet: a card that should be shown needs a key in fold.ts and its line in readings.ts. */
export type DormantCard = Omit<ReadingCard, 'key'>;
