import { indexOfPalace } from '../../../core/palaces.ts';
import type { Chart, LayerKey, Palace, SihuaEntry } from '../../../core/types.ts';
import { ZWZ } from '../../../flights/zhuan/index.ts';
import type { Row, Section } from './section.ts';
import { senseFor } from './senses.ts';

/** 立太极: the palace taken as the life palace of whom or what it stands for, and what changes on it. */

/** What is said of anybody's twelve palaces, where nothing is known of this one's. */
const GENERAL = /^他(的|在外)/;

/** Work, money or a body has no partner and no friends. */
const fitting = (sense: string, isPerson: boolean): string =>
  !isPerson && GENERAL.test(sense) ? '' : sense.replace('他在外、', '').replace(/、[你他]的对待位/, '');

export function kinSection(chart: Chart, { name }: Palace, lnSrc: LayerKey): Section {
  const view = ZWZ.kinView(chart, name);
  if (!view) return { title: '' };
  const { subj, isPerson, own, treat, rows } = view;
  const senses = own.map(({ sense }) => senseFor(chart, sense)).filter(Boolean);
  const who = senseFor(chart, treat.who);
  return {
    title: '立 太 极 · 他 自 己 的 十 二 宫',
    notes: [
      lnSrc === 'ben' ? '' : '这一块固定按本命算。',
      subj === '你' ? '这是你自己的十二宫。' : `把${name}当成${subj}的命宫。`,
      senses.length ? `本义：${senses.join('；')}。` : '',
      `对待位 ${treat.rel}＝本命${treat.home}${who && `（${who}）`}。`,
    ].filter(Boolean),
    links: rows.map(({ branch, home, rel, sense, isSelf, isTreat }) => ({
      branch,
      label: home,
      name: rel,
      detail: isSelf ? '' : senseFor(chart, fitting(sense, isPerson)) + (isTreat ? '（对待位）' : ''),
      title: `${name}立太极：${home}＝${rel}`,
      strong: isTreat,
    })),
  };
}

/** Nobody needs to hear these of the birth-year 忌. */
const HARD = /，(童年多灾|四十岁前财难守)/g;

function natalRow(index: number, { type, star }: SihuaEntry): Row {
  const side = ZWZ.isNei(index) ? '｜忌落内局，自己扛得住' : '｜忌落外局，怕最后归他人';
  return {
    hua: type,
    text: `${star} 生年化${type}`,
    note: ZWZ.bhuaOf(index, type).replace(HARD, '') + (type === '忌' ? side : ''),
  };
}

/** 三易: what each flight into and out of the palace changes. */
export function changeSections(chart: Chart, { name }: Palace): Section[] {
  const index = indexOfPalace(name) ?? 0;
  const natal = ZWZ.natalOf(chart, index);
  const into = ZWZ.incoming(chart, index);
  const out = ZWZ.outgoing(chart, index);
  return [
    {
      title: '四 化 底 层 · 三 易',
      rows: natal.length ? natal.map((hua) => natalRow(index, hua)) : [{ text: '本宫无生年四化。' }],
    },
    {
      title: '飞 入 本 宫',
      rows: into.map(({ type, star, self, fromName, tag, txt }) => ({
        hua: type,
        text: `${self ? '本宫自化' : fromName} · ${star}`,
        tag,
        note: txt,
      })),
    },
    {
      title: '本 宫 飞 出',
      rows: out.map(({ type, star, self, toName, tag, txt }) => ({
        hua: type,
        text: `${star} → ${self ? '本宫' : toName}`,
        tag,
        note: txt,
      })),
    },
  ];
}
