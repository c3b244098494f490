/** The tables behind the named techniques. */
import type { Element, GodName, Grade, Kin, Relative, Zhi } from '../types.ts';

/** The fixed god of each branch. */
export const ZHI2GOD = {
  子: '玄武',
  丑: '勾陈',
  寅: '青龙',
  卯: '青龙',
  辰: '勾陈',
  巳: '朱雀',
  午: '朱雀',
  未: '腾蛇',
  申: '白虎',
  酉: '白虎',
  戌: '腾蛇',
  亥: '玄武',
} satisfies Record<Zhi, GodName>;

/** The branches on which a god stands at home, so that its luck or harm counts double. */
export const ZHEN_GOD: Record<GodName, readonly Zhi[]> = {
  青龙: ['卯', '辰'],
  白虎: ['申', '酉'],
  朱雀: ['午'],
  玄武: ['子'],
  勾陈: ['丑'],
  腾蛇: ['未'],
};

export const GODWANG_NOTE = {
  旺: '得令力强，本象尽显，吉者更吉、凶者更凶',
  相: '次旺有气，本象可显，力量略逊于旺',
  休: '失令退气，象意打折，多主事缓、声弱',
  囚: '受制受困，本象难伸，多阻多耗',
  死: '令气克泄最重，本象几近无力，吉者难成、凶者亦凶不起',
} satisfies Record<Grade, string>;

/** An hour god and a day god on one palace; a pair counts in either order. */
export const DUAL: Readonly<Record<string, string>> = {
  '青龙+朱雀': '青龙主喜事，朱雀主言语文书，两者同临多为喜信、证件或好口碑。',
  '腾蛇+勾陈': '腾蛇主缠绕，勾陈主旧事，两者同临多为旧账反复、一时脱不开身。',
  '腾蛇+白虎': '腾蛇主虚惊，白虎主损伤，两者同临宜慢行慎动，先顾身体。',
  '朱雀+玄武': '朱雀主言语，玄武主隐秘，两者同临防传话走样、消息不实。',
  '青龙+青龙': '青龙主贵人，两重青龙主多个贵人、贵人得力。',
  '朱雀+朱雀': '朱雀主言语，两重朱雀主消息频繁，也防话多生事。',
};

export const XUN_QIN = {
  自身: '不自信、没底气',
  妻财: '财空、没钱、女人空',
  官鬼: '工作空、事业空、男人空',
  子孙: '子女空、想法空',
  兄弟: '兄弟空、朋友空、对手空',
  父母: '父母空、证件空、单位空',
} satisfies Record<Kin, string>;

export const MU_KU: Partial<Record<Zhi, string>> = { 辰: '水库', 戌: '火库', 丑: '金库', 未: '木库' };
/** The branch that stores an element; earth has none. */
export const KU_OF: Partial<Record<Element, Zhi>> = { 水: '辰', 火: '戌', 金: '丑', 木: '未' };

export const XIUS = {
  子: { n: '虚', t: '代表丧事，伤心，凶灾；在人事上势单力薄，很无助。' },
  丑: { n: '室', t: '代表房屋、修造与安身之处；在人事上顾家，肯为长远打算。' },
  寅: { n: '亢', t: '代表高处、刚直与争先；在人事上好强，不轻易低头。' },
  卯: { n: '房', t: '代表门户、车马与和合；在人事上待人周到，常有人相助。' },
  辰: { n: '尾', t: '代表收尾、后代与末端；在人事上做事有始有终。' },
  巳: { n: '鬼', t: '代表隐忧、思念与虚惊；在人事上心事重，需要有人倾听。' },
  午: { n: '星', t: '代表光亮、衣饰与名声；在人事上热情外露，爱惜脸面。' },
  未: { n: '翼', t: '代表远行、文艺与帮手；在人事上善于配合，向往开阔。' },
  申: { n: '奎', t: '代表文书、仓库与沟渠；在人事上爱读书，也肯下苦功。' },
  酉: { n: '昴', t: '代表聚集、口舌与边界；在人事上眼光锐利，说话直接。' },
  戌: { n: '觜', t: '代表看守、储藏与小口；在人事上谨慎，守得住秘密。' },
  亥: { n: '斗', t: '代表度量、粮食与长者；在人事上心里有数，处事公道。' },
} satisfies Record<Zhi, { n: string; t: string }>;

export const QIN = {
  父母: '稳重、操心、守旧、护短；代表长辈、房屋、车辆、文书、证件与消息。核心：生我、护我者。',
  兄弟: '义气、冲动、鲁莽、急切；代表贪心、克财、竞争、争斗、争执、合谋。核心：与我同辈者。',
  子孙: '天真、随性、爱玩、心软；代表晚辈、医药、宠物、享乐与解忧之事。核心：我所生、所爱者。',
  妻财: '务实、细致、顾家、惜物；代表钱财、货物、饮食、伴侣与可用之物。核心：我所取、所养者。',
  官鬼: '严肃、守规、多虑、好强；代表职位、上司、压力、疾病与约束我的事。核心：管我、克我者。',
} satisfies Record<Relative, string>;

/** What a kin means when it governs the asker. */
export const ZHU_QIN = {
  父母: '操心之神，利文书、证件、房屋与求学；占求财费力，占子女多牵挂，凡事宜问过长辈再定。',
  兄弟: '劫财之神，不利求财、婚姻、求官求职；占病反复破财；临朱雀防口舌；占官司要破费。',
  子孙: '解忧之神，利求医、求财与出行；占求官求职则心不在此，宜先想清自己要什么。',
  妻财: '养命之神，利求财、婚恋与置办；占考试文书易分心，宜先把正事做完。',
  官鬼: '拘束之神，利求职、升迁与考试；占病、占出行多劳累，宜早作准备。',
} satisfies Record<Relative, string>;

export const TAIJI_DIR = ['东', '南', '西', '北', '中'] as const;

export const ZHI_TO_DIR = {
  子: '北',
  丑: '东北',
  寅: '东北',
  卯: '东',
  辰: '东南',
  巳: '东南',
  午: '南',
  未: '西南',
  申: '西南',
  酉: '西',
  戌: '西北',
  亥: '西北',
} satisfies Record<Zhi, string>;

/** Build, face and gait that a branch suggests. */
export const ZHI_FACE = {
  子: '身材中上，略胖面黑多彩，颧骨高，腰粗',
  丑: '身量敦实，方脸厚唇，肩背微圆，步子慢',
  寅: '身材高大，长脸浓眉，手脚粗长，走路带风',
  卯: '身形修长，瓜子脸，眉目清秀，腰身软',
  辰: '骨架宽，额头饱满，嗓音沉，坐立端正',
  巳: '身材偏瘦，尖下巴，眼睛灵动，手势多',
  午: '高而瘦，尖瓜脸，肩宽',
  未: '中等个头，圆脸微胖，鼻头圆，步履轻缓',
  申: '身形结实，方长脸，眼神利，动作快',
  酉: '身材匀称，白净小脸，眉细，衣着整齐',
  戌: '身量不高，脸形宽正，颈粗，站得稳',
  亥: '高而瘦，弓腰探脖，八字脚，面黑多皱纹',
} satisfies Record<Zhi, string>;
