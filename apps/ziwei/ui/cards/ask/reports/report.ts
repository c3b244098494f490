/** The conclusion that a topic gets when its question calls for one, with the years that go with it. */
export interface AskReport {
  kind: 'biz' | 'health' | 'topic' | 'nature' | 'edu' | 'child';
  head: string;
  /** What people who read no chart are told beside the years. */
  plain: string;
  /** Names the years to whoever asks for a time. */
  when: string;
  /** Lists of years, each under its title. */
  years: YearList[];
}

export interface YearList {
  title: string;
  /** Whether the matter moves in these years or is held up. */
  tone: 'good' | 'bad';
  years: readonly number[];
}

/** Without the lists that hold nothing. */
export const listsOf = (...lists: readonly YearList[]): YearList[] =>
  lists.filter(({ years }) => years.length > 0);
