/** A titled text of the palace detail. */
import { html } from 'lit-html';
import { wangCls } from '../casting/branches.ts';
import type { Grade } from '../types.ts';

/** Titles over texts; a false one has nothing to say on this palace. */
export type Entry = readonly [title: string, body: unknown];
export type Entries = readonly (Entry | false | undefined)[];

export const gradeView = (grade: Grade) => html`<b class=${wangCls(grade)}>${grade}</b>`;
