import type { MainStar } from '../../../../core/main-stars.ts';
import { mainStars, palaceOf, starsSeen } from '../../../../core/palaces.ts';
import { lookup } from '../../../../core/registry.ts';
import { entryOf } from '../../../../core/table.ts';
import type { Chart } from '../../../../core/types.ts';
import type { AskReport } from './report.ts';

/** For a page without the course. */
const NATURE: Readonly<Record<MainStar, string>> = {
  紫微: '有主见、要体面，肯担大事，难处不愿给人看见',
  天机: '脑子转得快，闲不住，主意一天能换三回',
  太阳: '热心敞亮，见人有难处就伸手，忙完才想起自己',
  武曲: '说到做到，讲实在不讲虚话，对自己最不客气',
  天同: '爱过舒服日子，不喜欢争，受了委屈会记在心里',
  廉贞: '聪明好强，分得清亲疏，熟了以后才说真心话',
  天府: '稳重会打算，手里留着余地，不轻易亮家底',
  太阴: '心细、顾家，想得周到，话常常留在心里慢慢转',
  贪狼: '好奇心重，学什么都快，跟谁都能聊上几句',
  巨门: '凡事要问个明白，说话直，看得见别人漏掉的地方',
  天相: '讲礼数、爱整洁，肯替人周全，最怕两头为难',
  天梁: '老成、爱当大哥，讲道理也压人，好为人师',
  七杀: '性子直、干脆；人生波折多，看着冲，未必真敢',
  破军: '敢从头来过，不爱守旧，想到了就先动手试试',
};

/** The course opens with the star's name, which says nothing to whoever asks about themselves. */
function temperOf(chart: Chart, star: string): string {
  const told = lookup('ZWJC')?.starPerson(star, chart, { level: 'deep' });
  return (
    told
      ?.replace(new RegExp(`^${star}，`), '')
      .replace('走到化忌或走弱时', '不顺的时候')
      .replace(/…(?=；|$)/, '')
      .replace(/和..同宫，/g, '') ||
    (entryOf(NATURE, star) ?? '')
  );
}

const firstOf = (chart: Chart, stars: readonly string[]): string =>
  stars.map((star) => temperOf(chart, star)).find((told) => told !== '') ?? '';

/** How somebody is with others, and by themselves. */
export function buildNatureReport(chart: Chart): AskReport {
  const outside = firstOf(chart, starsSeen(chart, '命宫'));
  const inside = firstOf(chart, mainStars(palaceOf(chart, '福德')));
  const head = (outside && `性子：${outside}。`) + (inside && `心里头：${inside}。`);
  const told = head || '性情没有特别突出的一面，随环境调整。';
  return { kind: 'nature', head: told, plain: told, when: '', years: [] };
}
