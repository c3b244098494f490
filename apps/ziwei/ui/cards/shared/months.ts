/** How cards write the months of a year: people know the days on their wall calendar, so these come first. */

const SPAN = /^(农历\S+|公历)\s+(\d{1,2}\/\d{1,2}–\d{1,2}\/\d{1,2})$/;

/** 农历二月 3/19–4/16 → 3/19–4/16（农历二月）; months by solar terms are their days alone. */
export function monthText(month: string | { readonly name: string }): string {
  const name = typeof month === 'string' ? month : month.name;
  const [, label, days] = SPAN.exec(name) ?? [];
  if (!label || !days) return name;
  return label === '公历' ? days : `${days}（${label}）`;
}

export const monthList = (months: readonly (string | { readonly name: string })[], most = 99): string =>
  months
    .slice(0, most)
    .map((month) => monthText(month))
    .join('、');
