/** What is only told with care. */

const VIOLENCE = /家暴|性暴力|霸凌|被打|性侵|强暴|强来|SM/;

/** Whether a formula's name speaks of violence. Its text leads to help; the name alone only frightens. */
export const namesViolence = (name: string): boolean => VIOLENCE.test(name);
