/*
 * Builds the steps keyed 四 and 五, one for the decade and one for the year. Both find the palace on
 * the layer's branch, list where the layer's transformations land, and point out those that share
 * a palace with a birth transformation. Each returns null without its layer, and the caller drops
 * it.
 */
import { palaceAt } from '../../core/palaces.ts';
import type { Landed } from '../../core/sihua.ts';
import { type Matter, matterOf } from './palace-texts.ts';
import { nameOf, type ProcedureStep, type Reading, starsOf, typesOf } from './reading.ts';

/** The decade as a stage, and the year that is played on it. */

/** The plain matter that a palace stands for. */
const GIST: Readonly<Record<Matter, string>> = {
  命: '你自己',
  兄弟: '兄弟姐妹',
  夫妻: '另一半',
  子女: '孩子',
  财帛: '钱',
  疾厄: '身体',
  迁移: '出门在外',
  交友: '朋友同事',
  官禄: '工作',
  田宅: '家和房子',
  福德: '心情',
  父母: '长辈和文书',
};

/**
 * Makes text from placed transformations, for example 禄落在财帛宫; it does not place them.
 */
const landed = (placed: readonly Landed[]): string =>
  placed.map(({ type, home }) => `${type}落在${nameOf(home)}`).join('、');

/** Those that meet a transformation of the birth year, whichever it is. */
const onBirth = ({ birth }: Reading, placed: readonly Landed[]): Landed[] =>
  placed.filter(({ home }) => birth.some((born) => born.home === home));

export function decadeStep(reading: Reading): ProcedureStep | null {
  const { chart, decade, inDecade } = reading;
  if (!decade) return null;
  const life = palaceAt(chart, decade.branch);
  const [from, to] = decade.range;
  // Those that land in the decade's own palace count as leaving it, and they appear in the full
  // list as well.
  const leaving = inDecade.filter(({ home }) => home === life);
  const meeting = onBirth(reading, inDecade);
  // Parts that do not apply are empty strings and vanish when joined, so each part has to bring
  // its own full stop.
  const parts = [
    `这十年走${nameOf(life)}（${from}–${to} 岁，${decade.ganzhi}）。`,
    `${starsOf(life)}。`,
    inDecade.length > 0 ? `这十年的四个四化：${landed(inDecade)}。` : '',
    leaving.length > 0
      ? `这十年的命宫自己往外化${typesOf(leaving)}——力气往外泄，开头热、后面弱，容易起头不守尾。`
      : '',
    meeting.length > 0
      ? `和生年撞在同一宫的有：${meeting.map(({ type, star, home }) => `这十年的${type}（${star}）落在${nameOf(home)}`).join('、')}——两层压在一处，全盘最重就是这里。`
      : '',
  ];
  return { k: '四', title: '再看大限：这十年的舞台', body: parts.join(''), items: [] };
}

export function yearStep(reading: Reading): ProcedureStep | null {
  const { chart, year, inYear } = reading;
  if (!year) return null;
  const life = palaceAt(chart, year.branch);
  const meeting = onBirth(reading, inYear);
  // The branch of the year picks the palace, and its plain matter becomes the theme: a year in 财帛
  // is about 钱.
  const parts = [
    `今年（${year.year} ${year.ganzhi}，${year.age} 岁）流年命宫落在${nameOf(life)}——今年的重心就在「${GIST[matterOf(life)]}」这件事上。`,
    inYear.length > 0 ? `今年的四个四化：${landed(inYear)}。` : '',
    meeting.length > 0
      ? `和生年撞在同一宫的有：${meeting.map(({ type, home }) => `今年的${type}落在${nameOf(home)}`).join('、')}——今年正好翻到这一宫的旧账。`
      : '',
  ];
  return { k: '五', title: '最后看流年：今年的事', body: parts.join(''), items: [] };
}
