import {
  type DeviceStore,
  isRecord,
  readJson,
  readText,
  writeJson,
  writeText,
} from '../../../../shared/device-store.ts';

/** What a reader answers when a card asks whether its text was right; it holds no birth data. */

export const VERDICTS = { yes: '准', no: '不准', unsure: '说不清' } as const;
export type Verdict = keyof typeof VERDICTS;

export interface FeedbackReport {
  anon: string;
  card: string;
  verdict: Verdict;
  note: string;
  app: 'ziwei';
}

const DONE = 'zw.fb.done.v1';
const ANON = 'zw.fb.anon.v1';

const answers = (store: DeviceStore): Record<string, unknown> => {
  const done = readJson(store, DONE);
  return isRecord(done) ? done : {};
};

/** The line for a card that this device has answered for, or null. */
export function thanks(store: DeviceStore, card: string): string | null {
  const done = answers(store);
  if (!Object.hasOwn(done, card)) return null;
  const given = Object.entries(VERDICTS).find(([verdict]) => verdict === done[card]);
  return `✓ 已反馈（${given?.[1] ?? '谢谢'}），谢谢你`;
}

export const markAnswered = (store: DeviceStore, card: string, verdict: Verdict): boolean =>
  writeJson(store, DONE, { ...answers(store), [card]: verdict });

/** One id for all reports of a device, made of random bytes and nothing else. */
export function anonId(store: DeviceStore, randomBytes: (count: number) => Uint8Array): string {
  const stored = readText(store, ANON);
  if (stored && /^[\w-]{8,40}$/.test(stored)) return stored;
  const id = Array.from(randomBytes(12), (byte) => byte.toString(16).padStart(2, '0')).join('');
  writeText(store, ANON, id);
  return id;
}
