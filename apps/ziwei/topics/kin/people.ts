/** Who is read, and from which palace: eight people whom nearly everybody has, and nine whom a question can name. */

import { isMinor } from '../../core/minors.ts';
import { fullName, indexOfRole, PALACES, relative } from '../../core/palaces.ts';
import { LOVE_Q } from '../../core/questions.ts';
import type { Chart, PalaceName, Role } from '../../core/types.ts';
import { isMale } from '../shared/chart.ts';
import type { KinKey } from './lines.ts';

/**
 * One person to read: `pal` is the palace that speaks for them, and the optional parts explain or
 * refine that choice.
 */
export interface KinDef {
  key: KinKey;
  name: string;
  pal: PalaceName;
  note?: string;
  /** Why this palace. */
  basis?: string;
  /** A second palace that has a say. */
  mix?: { pal: PalaceName; why: string; w: number };
}

/**
 * Eight people in a fixed order, which is also the order of the rows. A question about love turns
 * the partner into 对象, whatever the gender, and changes the note from 婚后 to 恋爱中.
 */
function standing(q: string, male: boolean): KinDef[] {
  const isLove = LOVE_Q.test(q);
  return [
    { key: '父', name: '父亲', pal: '父母', basis: '父母宫看父亲' },
    { key: '母', name: '母亲', pal: '兄弟', basis: '兄弟宫为母宫，看母亲' },
    {
      key: '夫',
      name: isLove ? '对象' : male ? '妻子' : '丈夫',
      pal: '夫妻',
      note: isLove ? '恋爱中' : '婚后',
    },
    {
      key: '子',
      name: '子女',
      pal: '子女',
      note: '有子女后',
      mix: { pal: '田宅', w: 0.3, why: '<子之迁>＝女儿，大女儿另参田宅' },
    },
    {
      key: '兄',
      name: '兄弟姐妹',
      pal: '兄弟',
      mix: { pal: '父母', w: 0.35, why: '文档：父母宫为大姐妹宫' },
    },
    { key: '领', name: '领导', pal: '父母', note: '职场', mix: { pal: '官禄', w: 0.5, why: '主管在职场' } },
    { key: '同', name: '同事', pal: '官禄', note: '职场', mix: { pal: '交友', w: 0.5, why: '同侪往来' } },
    { key: '友', name: '朋友', pal: '交友' },
  ];
}

interface Rotated {
  key: KinKey;
  name: string;
  /** A之B, the B of A. */
  step: readonly [Role, Role];
  /**
   * Explains the step only; `placed` adds the palace that comes out of it.
   */
  basis: string;
  /**
   * One word can bring in two people: 公婆 and 婆家 match both parents-in-law. The patterns have no
   * `g` flag, so `test` starts from the beginning each time.
   */
  asked: RegExp;
}

/**
 * Built anew for each question because the names of the parents-in-law depend on the asker's
 * gender. Their keys and palaces don't.
 */
const named = (male: boolean): Rotated[] => [
  {
    key: '祖',
    name: '祖母／奶奶',
    step: ['福', '夫'],
    basis: '福德宫的夫妻宫（<福之夫>＝命宫）；<父之兄>、<兄之父> 亦指祖母，同格',
    asked: /祖母|奶奶|阿嬷/,
  },
  {
    key: '祖父',
    name: '祖父／爷爷',
    step: ['父', '父'],
    basis: '父母宫的父母宫（<父之父>＝福德），主祖德祖荫；与祖母不同宫',
    asked: /祖父|爷爷|祖上|祖荫/,
  },
  {
    key: '外公',
    name: '外公／姥爷',
    step: ['父', '兄'],
    basis: '父母宫的兄弟宫（<父之兄>＝命宫），与伯叔、祖母同格；<兄之父> 同',
    asked: /外公|姥爷/,
  },
  {
    key: '外',
    name: '外婆／姥姥',
    step: ['夫', '迁'],
    basis: '夫妻宫的迁移宫（<夫之迁>＝官禄），第二部分明记「外婆宫」',
    asked: /外婆|姥姥|姥婆/,
  },
  {
    key: '媳',
    name: '媳妇',
    step: ['子', '夫'],
    basis: '子女宫的夫妻宫（<子之夫>＝疾厄）',
    asked: /媳妇|儿媳/,
  },
  {
    key: '孙',
    name: '孙子',
    step: ['子', '子'],
    basis: '子女宫的子女宫（<子之子>＝迁移）',
    asked: /孙子|孙女|长孙/,
  },
  {
    key: '次',
    name: '次子',
    step: ['子', '兄'],
    basis: '子女宫的兄弟宫（<子之兄>＝财帛）',
    asked: /次子|二儿子|老二|第二胎/,
  },
  {
    key: '公',
    name: male ? '岳父' : '公公',
    step: ['夫', '父'],
    basis: '夫妻宫的父母宫（<夫之父>＝兄弟）',
    asked: /公公|岳父|公婆|婆家/,
  },
  {
    key: '婆',
    name: male ? '岳母' : '婆婆',
    step: ['夫', '兄'],
    basis: '夫妻宫的兄弟宫（<夫之母>＝子女，与子女宫同格，按问句点名才取）',
    asked: /婆婆|岳母|婆媳|公婆|婆家/,
  },
];

function placed({ key, name, step: [of, role], basis }: Rotated): KinDef {
  // Adds the two positions round the circle: for 祖母, 福 is 10 and 夫 is 2, and 12 wraps to 0, 命宫.
  // For 外婆, 2 + 6 = 8 is 官禄.
  const pal = PALACES[relative(indexOfRole(of) ?? 0, indexOfRole(role) ?? 0)];
  // The palace in the text is the computed one, so the reason given and the palace read can't
  // drift apart.
  return { key, name, pal, basis: `${basis}，取${fullName(pal)}` };
}

/** Partner, children, and the relatives whom these bring. */
const OF_GROWN_UPS: readonly KinKey[] = ['夫', '子', '媳', '孙', '次', '公', '婆'];

/** The people to read for a question. */
export function peopleFor(chart: Chart, q: string): KinDef[] {
  const male = isMale(chart);
  // The standing eight come first and keep their places; those the question names follow in the
  // order of `named`, not in the order of the question.
  const people = [
    ...standing(q, male),
    ...named(male)
      .filter(({ asked }) => asked.test(q))
      .map(placed),
  ];
  // Done last, so a minor doesn't hear of a partner, children or in-laws even when the question
  // names them. Grandparents are not in the list and stay.
  return isMinor(chart) ? people.filter(({ key }) => !OF_GROWN_UPS.includes(key)) : people;
}
