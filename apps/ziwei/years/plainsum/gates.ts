/** What a sentence from another module has to pass before it is read aloud. */

const PAL_WORD: readonly (readonly [palace: string, word: string])[] = [
  ['命宫', '你'],
  ['兄弟宫', '兄弟姐妹'],
  ['夫妻宫', '另一半'],
  ['子女宫', '孩子'],
  ['财帛宫', '钱'],
  ['疾厄宫', '身体'],
  ['迁移宫', '出门'],
  ['交友宫', '朋友'],
  ['官禄宫', '工作'],
  ['田宅宫', '家里'],
  ['福德宫', '心情'],
  ['父母宫', '父母'],
];

/** A sentence on what palaces do to each other, in plain words. */
export function plainish(text: string): string {
  let said = text
    .replace(/（[^）]*化[^）]*）/g, '')
    .replace(/（[^）]*宫[^）]*）/g, '')
    .replace(/流年|大限|大运|流月|流日|流时|本命/g, '');
  for (const [palace, word] of PAL_WORD) said = said.replaceAll(palace, word);
  return said
    .replace(/^配偶的/, '他的')
    .replace(/^另一半的/, '他的')
    .replace(/放不下[^，]{1,14}，为这件事扯不清/g, '放不下这件事，扯不清')
    .replace(/宫/g, '')
    .replace(/你和你的/g, '你和')
    .replace(/[：:]/g, '')
    .replace(/^(.{2,6})的身体放不下这件事，扯不清/, '$1的身体被这件事拖着')
    .replace(/同时压到/g, '同时碰上')
    .replace(/\s+/g, ' ')
    .trim();
}

/** Talk of the mechanism. A clause that holds any isn't read. */
const MECH = new RegExp(
  [
    '这件事|这一位|你自己|该位|底色|现实落点|四化|宫干|飞进|入到|冲流|飞[禄权科忌]|本命|大限|流年',
    '宫位|星曜|教材|公式|不要直接说|先查|同上|原句|力道次之|仍主|可参考|不能绝对',
  ].join('|'),
);
/** 工作顶到工作, or a placeholder that was never filled. */
const MACHINE_MADE = /^(.{2,10})(?:正面)?[顶冲]到\1|把.{0,8}带到/;
const SHORTEST = 6;

/** Only what can be read aloud; empty when too little is left. */
export function readable(text: string): string {
  const written = text.trim();
  if (MACHINE_MADE.test(written)) return '';
  const told = written
    .split('；')
    .map((segment) =>
      segment
        .split('，')
        .filter((clause) => clause.trim() !== '' && !MECH.test(clause))
        .join('，'),
    )
    .filter((segment) => segment !== '')
    .join('；')
    .replace(/[，；、]+$/, '')
    .trim();
  return told.length >= SHORTEST ? told : '';
}

/** The first pieces between ；, as a sentence. */
export function clipClause(text: string): string {
  const told = text
    .split('；')
    .filter((piece) => piece.trim() !== '')
    .slice(0, 2)
    .join('；')
    .replace(/[，；、。]+$/, '');
  return told === '' || /[！？!?]$/.test(told) ? told : `${told}。`;
}

const OUTSIDE = /朋友|同事|工作|出外|老板|客户|学校|功课/;

/** A sentence about the family doesn't go on to friends and work. */
export function trimOutside(text: string): string {
  if (!OUTSIDE.test(text)) return text;
  const [first = ''] = text.split(/[；。]/);
  return OUTSIDE.test(first) ? '' : first;
}

/** Without brackets, and without the remark that the other side doesn't listen, which is told once for all. */
export const tidyKin = (text: string): string =>
  text
    .replace(/（[^）]*）/g, '')
    .replace(/。?[^，。；]{1,6}根本不听，两个人容易吵起来/g, '')
    .trim();
