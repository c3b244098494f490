/** The clause language: 命权入官 is the life palace's 权 entering the career palace. */

import type { Hua, Zhi } from '../core/types.ts';
import { LV, TYPES } from './roles.ts';
import type { FormulaClause, Layer } from './types.ts';

/**
 * The part after 之 is taken greedily. That is how a run of roles without separators splits: 兄之财官
 * gives 兄之财 and 官.
 */
const ROLE = '[命兄夫子财疾迁奴官田福父](?:之[命兄夫子财疾迁奴官田福父])?';
/**
 * The layer signs 本, 大 and 流 are not among the role signs, so the optional prefix can't be
 * mistaken for a palace.
 */
const SOURCE = `(?<fl>[本大流])?(?<fr>${ROLE})`;
const TARGET = `(?<tl>[本大流])?(?<tr>${ROLE})`;
const TYPE = '(?<t>[禄权科忌])';
const BRANCH = '(?<zhi>[子丑寅卯辰巳午未申酉戌亥])';

type Parts = Readonly<Record<string, string | undefined>>;

// The tables' own strings: tests look records up by them, and a string cut out of a text is slow to look up by.
const layer = (written: string | undefined): Layer => LV.find((lv) => lv === written) ?? '本';
/**
 * A clause without a type means 忌, so 命冲官 reads as 命忌冲官.
 */
const type = ({ t }: Parts): Hua => TYPES.find((hua) => hua === t) ?? '忌';
const text = (part: string | undefined): string => part ?? '';
/**
 * flGiven keeps a written 本 apart from the 本 filled in by default; the layer alone can't tell them
 * apart.
 */
const source = ({ fl, fr }: Parts) => ({ fl: layer(fl), fr: text(fr), flGiven: fl !== undefined });
const target = ({ tl, tr }: Parts) => ({ tl: layer(tl), tr: text(tr), tlGiven: tl !== undefined });
const owner = ({ fl, fr }: Parts) => ({ lv: layer(fl), role: text(fr), lvGiven: fl !== undefined });
/**
 * Takes |, the plain comma and the full-width one. A separator at the end leaves an empty last
 * name, which is kept.
 */
const starList = ({ stars }: Parts): string[] => text(stars).split(/[|,，]/);

/**
 * Brings the traditional signs to the simplified ones, so later comparisons need to know one form
 * of each action.
 */
const ACTION = { 入: '入', 冲: '冲', 沖: '冲', 压: '压', 壓: '压' } as const;

/** Tried in order; each pattern takes the whole clause. */
const PATTERNS: readonly (readonly [form: string, build: (parts: Parts, raw: string) => FormulaClause])[] = [
  [
    `${SOURCE}${TYPE}?(?<a>[入冲沖压壓])${TARGET}`,
    (p, raw) => ({
      k: 'fly',
      ...source(p),
      t: type(p),
      a: ACTION[p.a as keyof typeof ACTION],
      ...target(p),
      raw,
    }),
  ],
  [`${SOURCE}自[化冲沖]${TYPE}`, (p, raw) => ({ k: 'self', ...source(p), t: type(p), a: '自化', raw })],
  [`${SOURCE}射出${TYPE}`, (p, raw) => ({ k: 'shoot', ...source(p), t: type(p), a: '射出', raw })],
  [`生${TYPE}在${TARGET}`, (p, raw) => ({ k: 'born', t: type(p), ...target(p), raw })],
  [`${SOURCE}坐${TARGET}`, (p, raw) => ({ k: 'seat', ...source(p), a: '坐', ...target(p), raw })],
  [
    `星@(?<roles>(?:${ROLE})+):(?<stars>.+)`,
    (p, raw) => ({
      k: 'star',
      roles: text(p.roles).match(new RegExp(ROLE, 'g')) ?? [],
      stars: starList(p),
      raw,
    }),
  ],
  [
    `星方@(?<fr>${ROLE}):(?<stars>.+)`,
    (p, raw) => ({ k: 'square', role: text(p.fr), stars: starList(p), raw }),
  ],
  [`生${TYPE}@支${BRANCH}`, (p, raw) => ({ k: 'bornZhi', t: type(p), zhi: p.zhi as Zhi, raw })],
  [
    `(?<a>自化|射出)${TYPE}@支${BRANCH}`,
    (p, raw) => ({ k: 'selfZhi', a: p.a === '射出' ? '射出' : '自化', t: type(p), zhi: p.zhi as Zhi, raw }),
  ],
  [`${SOURCE}净`, (p, raw) => ({ k: 'clean', ...owner(p), raw })],
  [`${SOURCE}只忌`, (p, raw) => ({ k: 'onlyJi', ...owner(p), raw })],
  [`${SOURCE}自冲`, (p, raw) => ({ k: 'shoot', ...source(p), t: '忌', a: '射出', raw })],
  [`(?<star>[一-龥]{2,3})自化${TYPE}`, (p, raw) => ({ k: 'starSelf', star: text(p.star), t: type(p), raw })],
];
/**
 * The group inside ^ and $ makes the anchors cover the whole form. Order decides where forms
 * overlap: 大命自化忌 would also fit the last pattern as a star called 大命, but the palace pattern comes
 * first. 命宫自化忌 fits no palace form, because 宫 stands before 自, and so reaches the star pattern.
 */
const COMPILED = PATTERNS.map(([form, build]) => ({ form: new RegExp(`^(?:${form})$`), build }));

/**
 * Holds successes alone; a text that can't be read goes through all patterns again each time.
 */
const parsed = new Map<string, FormulaClause>();

/** The same text gives the same record each time: read it, don't write to it. */
export function parseClause(raw: string): FormulaClause {
  const known = parsed.get(raw);
  if (known) return known;
  for (const { form, build } of COMPILED) {
    const match = form.exec(raw);
    if (!match) continue;
    const clause = build(match.groups ?? {}, raw);
    parsed.set(raw, clause);
    return clause;
  }
  throw new Error(`公式子句无法解析：${raw}`);
}

/**
 * For callers to whom a text that is no clause is an ordinary answer, not an error.
 */
export function parsedOrNull(text: string): FormulaClause | null {
  try {
    return parseClause(text);
  } catch {
    return null;
  }
}
