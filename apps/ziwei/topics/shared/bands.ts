/** 2027–2029、2033: years told as spans; one missing year doesn't break a span. */
export function bandTxt(years: readonly number[]): string {
  const spans: [first: number, last: number][] = [];
  for (const year of years.toSorted((a, b) => a - b)) {
    const span = spans.at(-1);
    if (span && year - span[1] <= 2) span[1] = year;
    else spans.push([year, year]);
  }
  return spans.map(([first, last]) => (first === last ? `${first}` : `${first}–${last}`)).join('、');
}
