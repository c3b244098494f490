/** Who is read, and from which palace: eight people whom nearly everybody has, and nine whom a question can name. */

import { fullName, indexOfRole, PALACES, relative } from '../../core/palaces.ts';
import { PARENTS_UNTIL } from '../../core/reader.ts';
import type { Chart, PalaceName, Role } from '../../core/types.ts';
import { isMale } from '../shared/chart.ts';
import { LOVE_Q } from '../shared/questions.ts';
import { FATHER, MOTHER } from './asked.ts';
import type { KinKey } from './lines.ts';

export interface KinDef {
  key: KinKey;
  name: string;
  pal: PalaceName;
  note?: string;
  /** Why this palace. */
  basis?: string;
  /** A second palace that has a say. */
  mix?: { pal: PalaceName; why: string; w: number };
  /** Words by which a question means this person. */
  asked: RegExp;
  /** Nominal ages at which people have such a person. */
  ages?: readonly [from: number, until: number];
}

const AT_WORK = [18, 70] as const;
const TEACHER = /老师|班主任|导师/;
const GROWN_UP = [18, 130] as const;
const PARENTS_LIVE = [0, PARENTS_UNTIL] as const;

function standing(q: string, male: boolean): KinDef[] {
  const isLove = LOVE_Q.test(q);
  return [
    {
      key: '父',
      name: '父亲',
      pal: '父母',
      basis: '父母宫看父亲',
      asked: new RegExp(`父母|爸妈|双亲|${FATHER.source}`),
      ages: PARENTS_LIVE,
    },
    {
      key: '母',
      name: '母亲',
      pal: '兄弟',
      basis: '兄弟宫为母宫，看母亲',
      asked: new RegExp(`父母|爸妈|双亲|${MOTHER.source}`),
      ages: PARENTS_LIVE,
    },
    {
      key: '夫',
      name: isLove ? '对象' : male ? '妻子' : '丈夫',
      pal: '夫妻',
      note: isLove ? '恋爱中' : '婚后',
      asked:
        /老公|老婆|丈夫|妻子|太太|爱人|老伴|[我俺]先生|配偶|伴侣|夫妻|另一半|对象|男友|女友|男朋友|女朋友/,
      ages: GROWN_UP,
    },
    {
      key: '子',
      name: '子女',
      pal: '子女',
      note: '有子女后',
      mix: { pal: '田宅', w: 0.3, why: '<子之迁>＝女儿，大女儿另参田宅' },
      asked: /孩子|小孩|宝宝|子女|儿女|儿子|女儿|闺女/,
      ages: GROWN_UP,
    },
    {
      key: '兄',
      name: '兄弟姐妹',
      pal: '兄弟',
      mix: { pal: '父母', w: 0.35, why: '文档：父母宫为大姐妹宫' },
      asked: /兄弟|姐妹|手足|哥哥|姐姐|弟弟|妹妹/,
    },
    {
      key: '领',
      name: '领导',
      pal: '父母',
      note: '职场',
      mix: { pal: '官禄', w: 0.5, why: '主管在职场' },
      asked: new RegExp(`领导|上司|主管|老板|${TEACHER.source}`),
      ages: TEACHER.test(q) ? [0, 130] : AT_WORK,
    },
    {
      key: '同',
      name: '同事',
      pal: '官禄',
      note: '职场',
      mix: { pal: '交友', w: 0.5, why: '同侪往来' },
      asked: /同事|同仁|搭档|下属/,
      ages: AT_WORK,
    },
    {
      key: '友',
      name: '朋友',
      pal: '交友',
      asked: /(?<![男女])朋友|好友|闺蜜|哥们|同学|同桌|室友|战友|邻居|孤单|孤独|寂寞|排挤|孤立/,
    },
  ];
}

type Rotated = Omit<KinDef, 'pal'> & { basis: string; step: readonly [Role, Role] };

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
    asked: /媳妇|儿媳|女婿/,
  },
  {
    key: '孙',
    name: '孙子',
    step: ['子', '子'],
    basis: '子女宫的子女宫（<子之子>＝迁移）',
    asked: /孙子|孙女|孙辈|长孙/,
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
    asked: /公公|岳父|丈人|公婆|婆家/,
  },
  {
    key: '婆',
    name: male ? '岳母' : '婆婆',
    step: ['夫', '兄'],
    basis: '夫妻宫的兄弟宫（<夫之母>＝子女，与子女宫同格，按问句点名才取）',
    asked: /婆婆|岳母|丈母娘|婆媳|公婆|婆家/,
  },
];

function placed({ step: [of, role], ...person }: Rotated): KinDef {
  const pal = PALACES[relative(indexOfRole(of) ?? 0, indexOfRole(role) ?? 0)];
  return { ...person, pal, basis: `${person.basis}，取${fullName(pal)}` };
}

/** Whoever a question calls 闺蜜 or 丈母娘 is called so in the answer. */
const CALLED =
  /闺蜜|同学|同桌|室友|哥们|战友|邻居|老师|班主任|导师|上司|主管|老板|下属|搭档|老公|老婆|老伴|男朋友|女朋友|儿子|女儿|闺女|孩子|哥哥|弟弟|姐姐|妹妹|丈母娘|老?丈人|儿媳|女婿|孙子|孙女|爷爷|奶奶|外公|外婆|姥爷|姥姥/g;

export const calledIn = (q: string, { asked, name }: Pick<KinDef, 'asked' | 'name'>): string =>
  q.match(CALLED)?.find((word) => asked.test(word)) ?? name;

/** The people to read for a question at an age. Whoever is asked about is still there. */
export function peopleFor(chart: Chart, q: string, age: number): KinDef[] {
  const male = isMale(chart);
  const fits = ({ ages: [from, until] = [0, 200], asked }: KinDef) =>
    from <= age && (age <= until || asked.test(q));
  return [
    ...standing(q, male).filter(fits),
    ...named(male)
      .filter(({ asked }) => asked.test(q))
      .map(placed),
  ];
}
