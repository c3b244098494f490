/** A sentence that the common wording couldn't place stands between its head and its advice. */
const UNPLACED = /^【表达口径】[^；]*；(.*)。(?:若问到这一项，|问[^：]*时：).*$/s;

/**
 * A text in the common wording ends in " 原句：" and the sentence as it was written, which is the one for people
 * to read. A text without that end is plain already.
 */
export const ownSentence = (text: string): string =>
  (text.split(' 原句：').at(-1) ?? text).replace(UNPLACED, '$1');

/** Without the short name that some sentences open with, 分红到手：…, which says the same once more. */
export const untitled = (sentence: string): string => sentence.replace(/^[^：，。；]{2,6}：(?=.{8})/, '');
