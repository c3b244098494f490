import { forMinors } from '../../../core/minors.ts';

/** What of a record a minor may read: each text without its unfit sentences. A row that loses a text leaves its list. */
export function forYoung<Told>(record: Told): Told {
  const texts = (value: unknown): unknown => {
    if (typeof value === 'string') return forMinors(value);
    if (Array.isArray(value)) return value.map(texts).filter((row, i) => !lacks(row, value[i]));
    if (typeof value !== 'object' || value === null) return value;
    return Object.fromEntries(Object.entries(value).map(([key, text]) => [key, texts(text)]));
  };
  return texts(record) as Told;
}

function lacks(row: unknown, before: unknown): boolean {
  if (typeof before === 'string') return row === '' && before !== '';
  if (typeof before !== 'object' || before === null || Array.isArray(before)) return false;
  return Object.entries(before).some(([key, text]) => lacks((row as Record<string, unknown>)[key], text));
}
