import type { Element } from '../../../../core/types.ts';
import type { TenGod } from '../../../../core/wuxing.ts';

/** What kind of work suits whom, by the ten gods and the elements. */

/** Of equals the first one leads. */
export const GOD_CAREER = {
  正官: { type: '管理 / 体制型', note: '按规矩、带团队、走组织路线更顺' },
  七杀: { type: '攻坚 / 开拓型', note: '压力大、要拍板的活反而激得起劲' },
  正印: { type: '教学 / 专业型', note: '靠学历、证书和耐心慢慢站稳' },
  偏印: { type: '研究 / 技术型', note: '冷门但要钻得深的手艺更留得住你' },
  食神: { type: '手艺 / 服务型', note: '把一样东西做得讨人喜欢，回头客就多' },
  伤官: { type: '创意 / 表达型', note: '有主意、能露脸的活做得比别人出彩' },
  正财: { type: '财务 / 实务型', note: '账目清楚、按月有进项的活做得踏实' },
  偏财: { type: '生意 / 资源型', note: '跑客户、谈合作、找机会是你的长处' },
  比肩: { type: '独立 / 专长型', note: '各管一摊、凭自己本事吃饭最自在' },
  劫财: { type: '竞争 / 销售型', note: '抢单、拼业绩的活能激发你' },
} satisfies Record<TenGod, { type: string; note: string }>;

export const WX_IND = {
  木: '教育文化、医药、林木',
  火: '能源电子、餐饮、传媒',
  土: '房产建筑、农业、仓储',
  金: '金融、机械、法律',
  水: '贸易物流、旅游、水产',
} satisfies Record<Element, string>;
