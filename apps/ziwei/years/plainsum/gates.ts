/** What a sentence from another module has to pass before it is read aloud. */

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
