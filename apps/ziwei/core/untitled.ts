/** Without the short name that some sentences open with, 分红到手：…, which says the same once more. */
export const untitled = (sentence: string): string => sentence.replace(/^[^：，。；]{2,6}：(?=.{8})/, '');
