import { forMinors } from '../../../core/minors.ts';
import type { Branch, Hua } from '../../../core/types.ts';

/** One matter of a palace: a heading and what there is to say under it. */

export interface Row {
  hua?: Hua;
  text: string;
  /** What the row comes to, in one word. */
  tag?: string;
  /** How the tag is coloured. */
  cls?: string;
  note?: string;
}

/** Leads to a palace. */
export interface PalaceLink {
  branch: Branch;
  label: string;
  name: string;
  detail: string;
  title?: string;
  /** Stands out among the others. */
  strong?: boolean;
}

export interface Section {
  title: string;
  notes?: string[];
  links?: PalaceLink[];
  rows?: Row[];
  /** Short words side by side instead of rows. */
  chips?: Row[];
}

/** A heading never stands alone. */
export const hasContent = ({ links = [], rows = [], chips = [] }: Section): boolean =>
  links.length + rows.length + chips.length > 0;

const rowForMinors = (row: Row): Row[] => {
  const note = forMinors(row.note ?? '');
  return row.note && !note ? [] : [{ ...row, note }];
};

/** The names of palaces and stars stay; what is said of them is chosen. */
export const sectionForMinors = (section: Section): Section => ({
  ...section,
  notes: section.notes?.map(forMinors).filter(Boolean) ?? [],
  links: section.links?.map(({ title: _, ...link }) => link) ?? [],
  rows: section.rows?.flatMap(rowForMinors) ?? [],
});
