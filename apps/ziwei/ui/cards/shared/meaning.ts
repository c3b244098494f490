/** A meaning without its worked example. */
export const meaningOf = (sense: string): string => sense.split('；飞化例：')[0] ?? '';
