/** The reading of a house or a grave, in one box of the cards. */
import { html } from 'lit-html';
import { type CatName, catName } from '../../casting/categories.ts';
import { GONGS } from '../../casting/palaces.ts';
import { type KinPlace, yinInfo } from '../../places/grave.ts';
import { zhaiInfo } from '../../places/house.ts';
import type { LrChart, Relative } from '../../types.ts';
import type { Entry } from './entry.ts';

/** A label over what it says; a line with nothing to say is left out. */
type PlaceLine = readonly [label: string, text: unknown];

/**
 * Drops rows whose text is false, null or empty, which lets the callers write a condition in place
 * of the text and keep their lists flat.
 */
const lines = (rows: readonly PlaceLine[]) =>
  rows.filter(([, text]) => text).map(([label, text]) => html`<p><b>${label}</b>${text}</p>`);

/**
 * Shared by both readings. With nothing missing the text is false, and lines leaves the row out.
 */
const missingLine = ({ shen }: LrChart, missing: readonly Relative[]): PlaceLine => [
  '缺项：',
  missing.length > 0 &&
    `本课六亲无 ${missing.join('、')}（同我者只有身宫一位，六亲生克排法所致），该项从缺，可按身宫 ${GONGS[shen].n} 与对宫参看。`,
];

/**
 * The title and the first paragraph both tell where 父母 fell, since that palace stands for the
 * house; the rows after them go through lines.
 */
function house(chart: LrChart): Entry {
  const { gong, luck, zhi, god, jing, godNote, rooms, around, special, missing } = zhaiInfo(chart);
  const roomTexts = rooms.map(
    (room) => `${room.use}（${room.qin}）落${room.gong}·临${room.god}（${room.luck}）`,
  );
  const sideTexts = around.map((side) => `${side.pos}方（${side.qin}）落${side.gong}——${side.jing}`);
  return [
    `阳宅 · 父母（房子）落${gong} · ${luck}地`,
    html`
      <p>父母落 <b>${gong}</b>（${luck}地，地支${zhi}，临${god}）——${jing}。</p>
      ${lines([
        ['六神临父母：', `${god}——${godNote}。`],
        ['宅内各处：', `${roomTexts.join('；')}。`],
        ['前后左右：', `${sideTexts.join('；')}。`],
        ['特例：', special.join('　')],
        missingLine(chart, missing),
      ])}
    `,
  ];
}

/**
 * A kin that is not on the cast comes as null and passes straight through, so its row disappears.
 * An empty note is replaced by the second argument, which is why the test is for falsy and not for
 * null.
 */
const placed = (kin: KinPlace | null, otherwise = '') =>
  kin && `落 ${kin.gong}，临 ${kin.god}——${kin.note || otherwise}。`;

const UNLISTED = '原文未单列此组合，按宫吉凶参看';

function grave(chart: LrChart): Entry {
  const { gong, luck, jing, hunGong, hun, zi, cai, lin, men, si4, dir, missing } = yinInfo(chart);
  // Here the four sides are named by their gods, where the house names them by kin.
  const sideTexts = si4.map((side) => `${side.pos}（${side.god}）落${side.gong}——${side.jing}`);
  return [
    `阴宅 · 勾陈（坟茔）落${gong}`,
    html`
      <p>坟茔（勾陈）落 <b>${gong}</b>（${luck}宫）——坟场${jing}。</p>
      ${lines([
        ['亡魂（腾蛇）：', `落 ${hunGong}——${hun}。`],
        ['后代（子孙）：', placed(zi)],
        ['家收（妻财）：', placed(cai, UNLISTED)],
        ['邻里（兄弟）：', placed(lin, UNLISTED)],
        ['坟门（官鬼）：', men && `落 ${men.gong}，临 ${men.god}（兼看名望）。`],
        ['四象环境：', `${sideTexts.join('；')}。`],
        ['阴宅方位：', dir && html`以自身宫为太极点顺起，勾陈在「<b>${dir}</b>」——阴宅多在此方。`],
        missingLine(chart, missing),
      ])}
    `,
  ];
}

/**
 * Only these two categories have a reading. For the others the lookup below gives undefined, which
 * Entries accepts as nothing to say.
 */
const READINGS: Partial<Record<CatName, (chart: LrChart) => Entry>> = { 阳宅风水: house, 阴宅风水: grave };

export const fengShuiBox = (chart: LrChart): Entry | undefined => READINGS[catName(chart.catLabel)]?.(chart);
