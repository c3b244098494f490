/** Some tables speak in two wordings, the course's and the folk one. Who holds such a table sees it change. */

interface TwoWordings {
  live: Record<string, unknown>;
  teaching: Readonly<Record<string, unknown>>;
  folk: Readonly<Record<string, unknown>>;
}

const tables: TwoWordings[] = [];
let isTeaching = true;

/** A table that `setJiaocai` refills in place; it begins with the course's wording. */
export function twoWordings<Row>(
  teaching: Readonly<Record<string, Row>>,
  folk: Readonly<Record<string, Row>>,
): Readonly<Record<string, Row>> {
  const live = { ...teaching };
  tables.push({ live, teaching, folk });
  return live;
}

export function setJiaocai(on: boolean): void {
  isTeaching = Boolean(on);
  for (const { live, teaching, folk } of tables) {
    for (const key of Object.keys(live)) delete live[key];
    Object.assign(live, isTeaching ? teaching : folk);
  }
}

/** Whether the course's wording is the live one. */
export const JC_ON = (): boolean => isTeaching;
