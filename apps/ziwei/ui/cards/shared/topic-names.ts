import type { TopicKey } from '../../../pillars/plain/index.ts';

/** What the topics of a life are called, on every card alike: most of their own names are the craft's. */
const NAMES: readonly { k: TopicKey; from?: number; to?: number; name: string }[] = [
  { k: '自身', name: '你自己' },
  { k: '事业', to: 23, name: '手上的事' },
  { k: '事业', from: 60, name: '手上的事' },
  { k: '财运', to: 17, name: '零花钱' },
  { k: '父母', from: 60, name: '上一辈' },
  { k: '双亲', to: 49, name: '父母之间' },
  { k: '双亲', name: '亲戚' },
  { k: '田宅', name: '家和房子' },
  { k: '福德', name: '心情' },
];

export const topicName = (topic: TopicKey, age: number): string =>
  NAMES.find(({ k, from = 0, to = Infinity }) => k === topic && from <= age && age <= to)?.name ?? topic;
