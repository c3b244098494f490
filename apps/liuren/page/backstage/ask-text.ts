/** The answer with its grounds as plain text for the clipboard. */
import { verdictPalace } from '../../casting/cast.ts';
import { MATCH, useGods } from '../../casting/categories.ts';
import { layersAt } from '../../casting/layers.ts';
import { GONGS } from '../../casting/palaces.ts';
import { scorePred } from '../../match/score.ts';
import { teamsOf, withTeams } from '../../match/sides.ts';
import { yinInfo } from '../../places/grave.ts';
import { zhaiInfo } from '../../places/house.ts';
import { oneLine } from '../../questions/ask.ts';
import { feiGong, godWang, isZhenZhi, splitDual, storeOf } from '../../techniques/lookups.ts';
import { XUN_QIN } from '../../techniques/tables.ts';
import { isTimeQ, yqText } from '../../timing/when.ts';
import type { LrChart, Palace } from '../../types.ts';
import { monthText } from './entry.ts';

/**
 * Gives three lines when teamsOf finds two teams in the question and two lines otherwise, since a
 * missing pairing spreads as an empty array.
 */
function matchLines(chart: LrChart): string[] {
  const teams = teamsOf(chart.cfg.question);
  const { fmtName, main, unit, winner, alt, why, detail } = scorePred(chart);
  // The score is first written for 我方 and 对方, then withTeams puts the names in: the pair 1 and 3
  // comes out as "HongYun 1 : 3 Q7" when those two were asked about.
  const score = (pair: readonly number[]) => withTeams(`我方 ${pair.join(' : ')} 对方`, teams);
  // An absent unit has to be an empty string, because `&&` inside a template would print null as a
  // word. The alternative score goes through a ternary and may be missing altogether.
  return [
    ...(teams ? [`对阵：${teams.a}（我方） 对 ${teams.b}（对方）`] : []),
    `比分预测（${fmtName}）：${score(main)}${unit && `（按${unit}计）`}` +
      `，胜方：${withTeams(winner, teams)}${alt ? `；备选 ${score(alt)}` : ''}`,
    `赛制：${why}；${detail}换算为工具延展，资料无明文比分，仅供参考`,
  ];
}

function houseLine(chart: LrChart): string {
  const { gong, luck, zhi, jing, god, godNote } = zhaiInfo(chart);
  return `阳宅：父母（房子）落${gong}（${luck}地，地支${zhi}）——${jing}；六神临父母${god}：${godNote}`;
}

function graveLine(chart: LrChart): string {
  const { gong, jing, hunGong, hun, dir } = yinInfo(chart);
  // An empty dir drops the closing clause together with its separator.
  return `阴宅：勾陈（坟茔）落${gong}——坟场${jing}；腾蛇（亡魂）落${hunGong}——${hun}${dir && `；阴宅方位：${dir}`}`;
}

/**
 * A technique that does not apply leaves a falsy entry for askText to filter out, so what remains
 * keeps this order.
 */
function techniqueLines(chart: LrChart, i: Palace): (string | false | null)[] {
  const { zhi, zhiWx, qin, kong } = layersAt(chart, i);
  const { dayGZ, xk } = chart;
  const fly = feiGong(chart, i);
  const split = splitDual(chart);
  const holder = storeOf(chart, i);
  // A palace is an index into GONGS and 大安 is 0, so the holder is compared with null; a plain
  // truth test would lose a store standing there.
  const store = holder !== null && layersAt(chart, holder);
  return [
    fly &&
      `飞宫：${fly.qin}（${fly.zhi}）化${fly.god}，${fly.god}临${fly.gong.n}（${fly.gong.luck}）——${fly.qin}的实况在这一宫`,
    split &&
      `日时同宫·拆双宫：日宫与身宫同落${GONGS[split.i].n}（${split.zhi}），` +
        `我＝${split.me.god}（${split.me.wang}），对方＝${split.other.god}（${split.other.wang}）`,
    kong && `旬空：${dayGZ.gz}日居${xk.xun}旬空${xk.kong.join('、')}，用神宫地支${zhi}落空——${XUN_QIN[qin]}`,
    store && `墓库：${zhi}（${zhiWx}）入库于${store.zhi}，落${store.gong.n}宫——入库主收藏、受制、被困`,
  ];
}

/**
 * The answer's grounds are read at the one palace verdictPalace picks, whichever palace is
 * selected on the page. The date is handed in, which lets the tests fix it.
 */
export function askText(chart: LrChart, now: Date): string {
  const { selfQin, shen, ri, season, catLabel } = chart;
  const { ask, question, answer } = oneLine(chart);
  const i = verdictPalace(chart);
  const { gong, god, star, zhi, wang } = layersAt(chart, i);
  const seat = isZhenZhi(god.n, zhi) ? `，且临${god.n}真位——真六神吉凶加倍` : '';
  // The closing filter drops empty strings as well as false and null, so a blank separator line
  // cannot be placed in this list. House and grave lines stay at the end, where the tests look for
  // them.
  return [
    '【小六壬 · 直断】',
    `问：${question}`,
    `断：${answer}`,
    isTimeQ(question) && `应期：${yqText(chart, i, ask.when, now)}`,
    `用神：${useGods(ask.cat)} → ${gong.n}（${gong.luck}），临 ${god.n}、${star.n}`,
    `取用之法：${ask.how}`,
    `自身六亲：${selfQin}　身宫：${GONGS[shen].n}　日宫：${GONGS[ri].n}`,
    `旺衰：${monthText(chart)}（${season}），用神宫${gong.wx}为${wang}`,
    `六神旺衰：${god.n}（${god.wx}）为${godWang(season, god.n)}${seat}`,
    ...(catLabel === MATCH ? matchLines(chart) : []),
    ...techniqueLines(chart, i),
    catLabel === '阳宅风水' && houseLine(chart),
    catLabel === '阴宅风水' && graveLine(chart),
  ]
    .filter(Boolean)
    .join('\n');
}
