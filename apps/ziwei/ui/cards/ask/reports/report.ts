/** The conclusion that a topic gets when its question calls for one, with the years that go with it. */
export interface AskReport {
  kind: 'biz' | 'health' | 'topic' | 'nature' | 'edu' | 'child';
  head: string;
  /** Lists of years, each under its title. */
  years: YearList[];
}

export interface YearList {
  title: string;
  years: readonly number[];
}

/** Without the lists that hold nothing, and those that stay hidden. */
export const listsOf = (
  ...lists: readonly (readonly [title: string, years: readonly number[]])[]
): YearList[] =>
  lists.filter(([title, years]) => title && years.length > 0).map(([title, years]) => ({ title, years }));
