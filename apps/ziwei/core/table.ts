/** A table's entry under a text from outside; "constructor" and its like are no entries. */
export const entryOf = <T>(table: Readonly<Record<string, T>> | undefined, text: string): T | undefined =>
  table && Object.hasOwn(table, text) ? table[text] : undefined;
