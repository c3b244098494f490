/** The lines of work that a main star stands for, as the course tells them and as people commonly do. */

import type { MainStar } from '../../core/main-stars.ts';
import { twoWordings } from '../shared/wording.ts';

const TEACHING: Readonly<Record<MainStar, string>> = {
  紫微: '主管、平台型、管人不管细活',
  天机: '企划、技术、动脑的活，军师幕僚',
  太阳: '公开、传媒、外务，要露脸',
  武曲: '金融、实业，与钱和金属打交道',
  天同: '餐饮、服务、文教',
  廉贞: '法务、业务、电子、公关',
  天府: '财务、管理、仓储，管钱管物',
  太阴: '财务、内务、房产',
  贪狼: '业务、娱乐、应酬，靠人情与场面',
  巨门: '律师、分析、医务，靠嘴与脑吃饭',
  天相: '行政、辅佐、服务窗口（公务员）',
  天梁: '专业、顾问、医药、宗教',
  七杀: '军警、工程、开拓；也有人做行政会计',
  破军: '工程、运输、开拓，从头做起的事',
};

const FOLK: Readonly<Record<Exclude<MainStar, '紫微'>, string>> = {
  天机: '企划、技术、动脑的活',
  太阳: '公开、传媒、外务',
  武曲: '金融、实业、与钱和金属打交道',
  天同: '服务、餐饮、文教',
  廉贞: '业务、公关、电讯',
  天府: '管理、仓储、后勤',
  太阴: '财务、内务、房产',
  贪狼: '销售、娱乐、应酬',
  巨门: '口才、法律、医务',
  天相: '行政、辅佐、窗口',
  天梁: '专业、顾问、医药',
  七杀: '开拓、军警、硬碰硬的活',
  破军: '工程、变革、从头做起的事',
};

export const STAR_TRADE = twoWordings<string>(TEACHING, FOLK);
