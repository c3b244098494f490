import { GLOSSARY, type TermGroup } from './terms.ts';

/** The groups with the items that hold the keyword; an empty keyword finds everything. */
export const findTerms = (keyword: string): TermGroup[] =>
  GLOSSARY.map(({ g, items }) => ({
    g,
    items: items.filter((item) => item.some((text) => text.includes(keyword))),
  })).filter(({ items }) => items.length);
