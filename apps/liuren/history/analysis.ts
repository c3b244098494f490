/** Why a reading may have failed, and what to do better next time. */
import { type DeviceStore, readJson, writeJson } from '../../shared/device-store.ts';
import { MATCH } from '../casting/categories.ts';
import type { Grade } from '../types.ts';
import { newId } from './entries.ts';
import type { LrSnap } from './snapshot.ts';

/**
 * The palace, god and question are copied from the snapshot, so a record can be shown without its
 * cast.
 */
export interface LrLearn {
  id: string;
  at: number;
  cat: string;
  q: string;
  gong: string;
  god: string;
  why: string[];
  fix: string[];
}

interface Rule {
  when: (snap: LrSnap) => boolean;
  text: (snap: LrSnap) => string;
}

/**
 * The two lowest grades in the sense of these rules; 休 does not count as weak.
 */
const weak = (grade: Grade): boolean => grade === '死' || grade === '囚';

/**
 * The rules do not exclude each other: each one that holds adds its text, in this order. A void
 * palace in a weak season gives at least two reasons.
 */
const REASONS: readonly Rule[] = [
  {
    when: ({ wang }) => weak(wang),
    text: ({ gongName, wang }) =>
      `用神宫${gongName}当令${wang}，失令力弱——吉凶都要打折扣，本例断得过重是最可疑的一处。`,
  },
  {
    when: ({ kong }) => kong === 1,
    text: ({ zi }) => `用神宫地支${zi}值旬空，「空着、没有」：吉减吉、凶减凶，最容易把有断成无、把无断成有。`,
  },
  {
    when: ({ dual }) => dual === 1,
    text: () => '日宫与身宫同落一宫（拆双宫），主客信息叠在一起，单看一宫容易张冠李戴。',
  },
  {
    when: ({ gw }) => weak(gw),
    text: ({ god, gw }) => `用神所临${god}在月令为${gw}，六神自身无力，其吉凶色彩被削弱，不宜当主证据。`,
  },
  {
    when: ({ zhen }) => zhen === 1,
    text: ({ god }) =>
      `用神临${god}真位，真六神吉凶加倍——若实际反着来，说明被别的信号压住了（查飞宫与墓库）。`,
  },
  {
    // This rule and the next read the verdict of a cast already marked as missed; a verdict that
    // is neither 吉 nor 凶 adds no reason here.
    when: ({ lu }) => lu === '吉',
    text: () => '本例原断为吉而未验，属「吉断落空」：常见于用神旺相却被墓库收藏、旬空，或临腾蛇缠绕。',
  },
  {
    when: ({ lu }) => lu === '凶',
    text: () => '本例原断为凶而未验，属「凶断过重」：常见于凶宫旬空、或凶神失令。',
  },
  {
    when: ({ q }) => q === '',
    text: () => '本例只选了分类、没写具体所问，用神只能按分类默认取——问得越具体，用神越准。',
  },
];

const NOTHING_STANDS_OUT = '本例各信号无显眼异常，偏差可能来自问句信息不足或事有外力，先看问法是否写清。';

/**
 * The first rule holds for every snapshot, so the advice is never empty and needs no fallback,
 * unlike the reasons.
 */
const ADVICE: readonly Rule[] = [
  { when: () => true, text: () => '下次同类问题把问句写具体：对象＋时间＋想问的结果。' },
  {
    when: ({ cat }) => cat === MATCH,
    text: () => '比赛类写清赛制（BO5/篮球/足球）与队名：胜负看日时强弱，比分看宫数，两者分开核。',
  },
  { when: ({ kong }) => kong === 1, text: () => '用神旬空时，改用同一六亲的「飞宫」落宫看实事。' },
  { when: ({ dual }) => dual === 1, text: () => '日时同宫时用「单宫拆双宫」分开读主客，别并成一句断。' },
];

const said = (rules: readonly Rule[], snap: LrSnap): string[] =>
  rules.filter(({ when }) => when(snap)).map(({ text }) => text(snap));

/**
 * Expects the snapshot of a cast that did not come true; nothing here checks the mark. The time
 * comes from the caller and serves both the id and the record.
 */
export function analyzeWrong(snap: LrSnap, now: number): LrLearn {
  const { cat, q, gongName: gong, god } = snap;
  const why = said(REASONS, snap);
  return {
    id: newId(now, Math.random),
    at: now,
    cat,
    q,
    gong,
    god,
    why: why.length > 0 ? why : [NOTHING_STANDS_OUT],
    fix: said(ADVICE, snap),
  };
}

const KEY = 'xlr_learn';
const KEPT = 50;

const isText = (value: unknown): value is string => typeof value === 'string';
const isTexts = (value: unknown): value is string[] => Array.isArray(value) && value.every(isText);

function isLearn(value: unknown): value is LrLearn {
  // Null and undefined become an empty object, since destructuring them would throw; the missing
  // fields then fail the text checks.
  const { cat, q, gong, god, why, fix } = (value ?? {}) as Partial<LrLearn>;
  return [cat, q, gong, god].every(isText) && isTexts(why) && isTexts(fix);
}

/**
 * Anything but a list reads as no records, and a malformed entry is dropped without losing the
 * others.
 */
export function loadLearn(store: DeviceStore): LrLearn[] {
  const stored = readJson(store, KEY);
  return Array.isArray(stored) ? stored.filter(isLearn) : [];
}

/**
 * The newest record goes first, so the cut at 50 drops the oldest. Entries that loadLearn filtered
 * out disappear from the store with this write.
 */
export const pushLearn = (store: DeviceStore, record: LrLearn): boolean =>
  writeJson(store, KEY, [record, ...loadLearn(store)].slice(0, KEPT));
