/** What a palace says of the person it stands for. */

import { fullName, opposite, palaceAt, palaceOf, starsAmong } from '../../core/palaces.ts';
import { landed } from '../../core/sihua.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart, Hua, Palace, PalaceName } from '../../core/types.ts';
import { BN, KIN_GOOD, SHA6, sihuaPlace } from '../shared/chart.ts';
import { type KinSignal, kinTrade } from './trade.ts';

/**
 * Birth transformations weigh more than what merely sits in the palace. 忌 has an empty help, which
 * keeps it out of bestHelp.
 */
const BORN: Readonly<Record<Hua, { w: number; t: string; help: string }>> = {
  禄: { w: 5, t: '化禄，这一位有余力', help: '在钱与机会上给得到' },
  权: { w: 3, t: '化权，这一位说话有分量', help: '能替你拿主意、递门路' },
  科: { w: 3, t: '化科，这一位讲道理', help: '在读书、文书、名声上扶你' },
  忌: { w: -7, t: '化忌，这一位让你牵挂', help: '' },
};

const signal = (w: number, t: string, help = '', rests = false): KinSignal => ({ w, t, help, rests });

/**
 * A brightness without an entry in BN ranks as 平, so the sort has a number to compare.
 */
const brightnessOf = ({ brightness }: Palace['stars'][number]): number => entryOf(BN, brightness) ?? BN.平;

/** The main star that shines brightest gives the image. */
function image(palace: Palace): KinSignal {
  // The sort is stable: of two equally bright stars the one listed first in the palace wins.
  const [star] = palace.stars
    .filter(({ type }) => type === 'main')
    .toSorted((a, b) => brightnessOf(b) - brightnessOf(a));
  const name = fullName(palace.name);
  if (!star) return signal(-1, `${name}无主星，关系随外缘与对方的状态走`);
  const brightness = star.brightness && `（${star.brightness}）`;
  return signal(0, `${name}坐${star.name}${brightness}（取象）`);
}

/**
 * Counts helpers up to three and tough stars up to two, so this part stays between -3 and 4.5.
 * Four helpers still give 4.5, though all four are named in the text.
 */
function company(palace: Palace): KinSignal[] {
  const name = fullName(palace.name);
  const good = starsAmong([palace], KIN_GOOD);
  const tough = starsAmong([palace], SHA6);
  const help = good.some((star) => ['禄存', '天魁', '天钺'].includes(star)) ? '关键时候递得上手' : '肯搭把手';
  return [
    ...(good.length > 0
      ? [signal(1.5 * Math.min(good.length, 3), `${name}见${good.join('、')}（取象：这一位肯出力）`, help)]
      : []),
    ...(tough.length > 0
      ? [signal(-1.5 * Math.min(tough.length, 2), `${name}坐${tough.join('、')}（取象：相处里有磨合）`)]
      : []),
  ];
}

function fromBirth(chart: Chart, palace: Palace): KinSignal[] {
  const name = fullName(palace.name);
  // Palaces are compared as objects, not by name, so landed and palaceOf must both hand out the
  // chart's own palaces; a copied palace would match nothing.
  const inside = landed(chart, chart.sihua).filter(({ home }) => home === palace);
  const seated = inside.map(({ star, type }) => {
    const { w, t, help } = BORN[type];
    return signal(w, `${name}坐生年${star}${t}`, help, true);
  });
  // A birth 忌 in the palace opposite presses on this one for -3 and rests with the person, so it
  // raises the level while lowering the score. If 忌 lands nowhere, the comparison fails and the
  // seated signals stand alone.
  const ji = sihuaPlace(chart, '忌');
  const facing = palaceAt(chart, opposite(palace.branch));
  if (ji?.home !== facing) return seated;
  const t = `生年${ji.star}化忌落${fullName(facing.name)}，冲${name}：这一位常年被对面的事压着`;
  return [...seated, signal(-3, t, '', true)];
}

/**
 * Starts from 50 and adds the palace's own weights. Trade comes in through d, which already holds
 * the sum of its signals and the extra for the pair, so adding those weights again would count
 * them twice. Own weights of 5 and -1.5 with a d of 2 give 55.5. For 命宫 there is no trade and d
 * counts as 0.
 */
export function kinScore(chart: Chart, name: PalaceName): { sc: number; sig: KinSignal[] } {
  const palace = palaceOf(chart, name);
  const own = [image(palace), ...company(palace), ...fromBirth(chart, palace)];
  const trade = kinTrade(chart, name);
  return {
    sc: own.reduce((sum, { w }) => sum + w, 50 + (trade?.d ?? 0)),
    sig: [...own, ...(trade?.sigs ?? [])],
  };
}
