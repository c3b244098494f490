/**
 * A text in the common wording ends in " 原句：" and the sentence as it was written, which is the one for people
 * to read. A text without that end is plain already.
 */
export const ownSentence = (text: string): string => text.split(' 原句：').at(-1) ?? text;
