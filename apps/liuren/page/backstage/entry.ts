/** Titled texts, the form in which the parts behind the answer speak. */
import { html, nothing } from 'lit-html';
import type { LrDualSide } from '../../techniques/lookups.ts';
import type { Grade, LrChart } from '../../types.ts';

/** A title over a text; a false one has nothing to say on this cast. */
export type Entry = readonly [title: string, body: unknown];
export type Entries = readonly (Entry | false | undefined)[];

const GRADE_CLASS = { 旺: 'w0', 相: 'w1', 休: 'w2', 囚: 'w3', 死: 'w4' } satisfies Record<Grade, string>;

export const gradeView = (grade: Grade) => html`<b class="wangx ${GRADE_CLASS[grade]}">${grade}</b>`;

export const entriesView = (entries: Entries) => html`
  <dl>${entries.map((entry) => (entry ? html`<div class="vbox"><dt class="h">${entry[0]}</dt><dd>${entry[1]}</dd></div>` : nothing))}</dl>
`;

export const monthText = ({ yueM, yueZhi }: LrChart): string => `${yueM}月建${yueZhi}`;

export const sideText = ({ god, wang, zhen }: LrDualSide): string => `${god}（${wang}）${zhen ? '·真' : ''}`;
