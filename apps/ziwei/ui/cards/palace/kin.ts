/*
 * Builds the sections that treat a palace as someone's life palace, and those on the
 * transformations that rest on it, enter it and leave it. The first comes from a view looked up by
 * the palace's name and can be null. The other three come from the palace's index and are always
 * returned, if need be with empty rows.
 */
import { indexOfPalace } from '../../../core/palaces.ts';
import type { Chart, LayerKey, Palace, SihuaEntry } from '../../../core/types.ts';
import { bhuaOf, incoming, natalOf, outgoing } from '../../../flights/zhuan/judgement.ts';
import { kinView } from '../../../flights/zhuan/kin-view.ts';
import { isNei } from '../../../flights/zhuan/roles.ts';
import { meaningOf } from '../shared/meaning.ts';
import type { Row, Section } from './section.ts';

/** 立太极: the palace taken as the life palace of whom or what it stands for, and what changes on it. */

export function kinSection(chart: Chart, { name }: Palace, lnSrc: LayerKey): Section | null {
  const view = kinView(chart, name);
  if (!view) return null;
  // `own` holds the senses of this palace itself, `treat` the place that gets the note on 对待位, and
  // `rows` the palaces named anew from here.
  const { subj, own, treat, rows } = view;
  // Senses without a meaning are dropped, so the joined note has no stray separators.
  const meanings = own.map(({ sense }) => meaningOf(sense)).filter(Boolean);
  // The meaning is worked out once here, because both the links and the rows below need it.
  const cells = rows.map((row) => ({ ...row, meaning: meaningOf(row.sense) }));
  // The links show each palace of the view, while the rows keep only those with a meaning and
  // leave out the palace itself. Notes that don't apply are empty strings until the filter removes
  // them.
  return {
    title: '立 太 极 · 他 自 己 的 十 二 宫',
    notes: [
      lnSrc === 'ben' ? '' : '这一块固定按本命算。',
      subj === '你' ? '这是你自己的十二宫。' : `把${name}当成${subj}的命宫。`,
      meanings.length ? `本义：${meanings.join('；')}。` : '',
      `对待位 ${treat.rel}＝本命${treat.home}（${treat.who}）。`,
    ].filter(Boolean),
    links: cells.map(({ branch, home, rel, meaning, isTreat }) => ({
      branch,
      label: home,
      name: rel,
      detail: '',
      title: `${name}立太极：${home}＝${rel}${meaning && `\n${meaning}`}`,
      strong: isTreat,
    })),
    rows: cells
      .filter(({ meaning, isSelf }) => meaning && !isSelf)
      .map(({ home, rel, meaning, isTreat }) => ({
        text: `${rel} · ${home}`,
        note: meaning + (isTreat ? '（对待位）' : ''),
      })),
  };
}

function natalRow(index: number, { type, star }: SihuaEntry): Row {
  // Worked out for each type but added to the note only for 忌, since it tells who ends up bearing
  // it.
  const side = isNei(index) ? '｜忌落内局，自己扛得住' : '｜忌落外局，怕最后归他人';
  return {
    hua: type,
    text: `${star} 生年化${type}`,
    note: bhuaOf(index, type) + (type === '忌' ? side : ''),
  };
}

/** 三易: what each flight into and out of the palace changes. */
export function changeSections(chart: Chart, { name }: Palace): Section[] {
  // The three lookups below go by this index and not by the branch.
  const index = indexOfPalace(name) ?? 0;
  const natal = natalOf(chart, index);
  const into = incoming(chart, index);
  const out = outgoing(chart, index);
  return [
    {
      title: '四 化 底 层 · 三 易',
      rows: natal.length ? natal.map((hua) => natalRow(index, hua)) : [{ text: '本宫无生年四化。' }],
    },
    {
      title: '飞 入 本 宫',
      rows: into.map(({ type, star, self, fromName, tag, cls, txt }) => ({
        hua: type,
        text: `${self ? '本宫自化' : fromName} · ${star}`,
        tag,
        cls: `sytag ${cls}`,
        note: txt,
      })),
    },
    {
      title: '本 宫 飞 出',
      rows: out.map(({ type, star, self, toName, tag, cls, txt }) => ({
        hua: type,
        text: `${star} → ${self ? '本宫' : toName}`,
        tag,
        cls: `sytag ${cls}`,
        note: txt,
      })),
    },
  ];
}
