/*
 * Exchanges the summary wording of some theme sentences for the wording of a year's rows. The
 * search strings come straight from THEME_ACTION, so they follow any edit made there.
 */
import { THEME_ACTION } from './actions.ts';

const { 健康, 夫妻感情, 桃花, 投资, 合伙, 父母感情 } = THEME_ACTION;

/** Sentences that a year's rows say in other words than its summary. */
const SOFTEN = [
  [健康.忌冲[0], '身体出小毛病，旧病容易复发'],
  [健康.权冲[0], '硬撑会累垮，得悠着点'],
  [夫妻感情.忌冲[0], '两人疏远、说话难听'],
  [桃花.忌冲[1], '桃花落空，或感情上受挫'],
  [桃花.权冲[0], '桃花缠着你，甩不开'],
  [投资.忌冲[0], '房子那边出乱子——漏水、纠纷或搬家'],
  [合伙.忌冲[0], '跟合伙人闹翻'],
  [合伙.权冲[0], '合伙人压着你，人情上不好脱身'],
  [父母感情.忌冲[0], '父母之间闹矛盾，你夹在中间'],
  [父母感情.权冲[0], '父母之间谁也不让谁'],
  [健康.禄[0], '身体慢慢缓过来，精神也回来'],
  [夫妻感情.禄[0], '另一半主动对你好，关系转好'],
  [桃花.禄[0], '有年轻的人主动来找你'],
] as const;

/**
 * Each pair works on the result of the one before, so the order of the list counts; text without a
 * match comes back as it was.
 */
export const softSay = (text: string): string =>
  SOFTEN.reduce((softened, [said, instead]) => softened.replaceAll(said, instead), text);
