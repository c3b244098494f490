/*
 * Makes a short note on body build from two values of a four-pillar chart: the day master's
 * element picks the shape and the strength level picks the build. For 木 and 偏弱 the lead speaks of
 * 修长清瘦 and then of 偏清瘦单薄. The basis names both values, so a reader can see what the sentence rests
 * on.
 */
import type { Element } from '../core/types.ts';
import { publish } from '../fxvoice/publish.ts';
import type { BaziChart } from '../pillars/bazi-fusion/index.ts';

/** The build that folk sayings give to the five elements, read from the day master. */

const NOTE = '仅作民俗文化娱乐参考——真实高矮胖瘦主要由遗传、饮食和运动决定，八字看不准。';

const SHAPE: Readonly<Record<Element, { level: string; detail: string }>> = {
  木: { level: '修长清瘦', detail: '木主生发，传统多说木形人高而瘦、肢节细长、须发偏直' },
  火: { level: '丰润有神', detail: '火主炎上，传统多说火形人上宽下窄、面色红润、发须偏少' },
  土: { level: '敦厚结实', detail: '土主厚重，传统多说土形人壮实、圆脸、肩背宽厚' },
  金: { level: '白净利落', detail: '金主收敛，传统多说金形人面方、肤色白、骨相清晰' },
  水: { level: '圆润柔和', detail: '水主润下，传统多说水形人面圆、体丰、动作缓' },
};

/**
 * The key type takes in every strength level, so a level added to the chart's type fails the type
 * check until it has words here.
 */
const BUILD: Readonly<Record<BaziChart['wang']['level'], string>> = {
  身强: '看着结实、有精神',
  偏强: '偏结实饱满',
  中和: '匀称适中',
  偏弱: '偏清瘦单薄',
  身弱: '偏单薄秀气',
};

export interface BodyBuildNote {
  lead: string;
  note: string;
  basis: [dayMaster: string, strength: string, shape: string, source: string];
}

/** What is read of a four-pillar chart. */
interface PillarsWithStrength {
  dayMaster?: Pick<BaziChart['dayMaster'], 'name' | 'wxName'>;
  wang?: Pick<BaziChart['wang'], 'level' | 'score'>;
}

function of(chart: PillarsWithStrength | null | undefined): BodyBuildNote | null {
  const dayMaster = chart?.dayMaster;
  // Without an element there is no shape to tell, so there is no note.
  if (!chart || !dayMaster?.wxName) return null;
  const { name, wxName } = dayMaster;
  // A chart without a strength still gets a note: it is read as 中和, and the basis shows 0 分.
  const { level, score } = chart.wang ?? { level: '中和', score: 0 };
  const shape = SHAPE[wxName];
  return {
    lead: `传统说法里，${wxName}形人多${shape.level}；你这一盘${BUILD[level]}。`,
    note: NOTE,
    basis: [
      `日主${name}，五行属${wxName}`,
      `旺衰：${level}（${score} 分）`,
      shape.detail,
      '此说法出自民间「五行人」体态通说，非课堂视频内容',
    ],
  };
}

export const ZWXIANG = publish('ZWXIANG', { of, NOTE });
