export const cut = (text: string, most: number): string =>
  [...text].length > most ? `${[...text].slice(0, most).join('')}…` : text;

/** A whole story told in the question box must not push the answer off the screen. */
export const inShort = (question: string): string => cut(question, 40);
