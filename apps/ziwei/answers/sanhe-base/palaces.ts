import type { PalaceName } from '../../core/types.ts';

/** How a palace is spoken of. */

/** Put before a star sentence. */
export const FRAME: Readonly<Record<PalaceName, string>> = {
  命宫: '你自己、你的状态',
  兄弟: '跟同辈、手足相处',
  夫妻: '在两个人的关系里',
  子女: '对孩子、对晚辈',
  财帛: '在钱这件事上',
  疾厄: '身体的底子',
  迁移: '出门在外、换个环境',
  交友: '跟同事朋友相处',
  官禄: '做事的方式',
  田宅: '家里、房子这件事',
  福德: '放松下来的时候',
  父母: '跟长辈、上级相处',
};

/** The same for a minor, where the frame would not fit one. */
export const KID_FRAME: Readonly<Partial<Record<PalaceName, string>>> = {
  兄弟: '跟兄弟姐妹、堂表相处',
  夫妻: '跟最亲近的人相处',
  子女: '身边比你小的',
  财帛: '零花钱这件事',
  交友: '跟同学、朋友相处',
  官禄: '念书、考试这件事',
  父母: '跟爸妈、老师相处',
};

/** In the sentence on why a star stands in a palace; the life palace needs no reason. */
export const WHY_PAL: Readonly<Record<Exclude<PalaceName, '命宫'>, string>> = {
  兄弟: '兄弟这一块',
  夫妻: '夫妻这一块',
  子女: '子女这一块',
  财帛: '钱这一块',
  疾厄: '身体这一块',
  迁移: '出门这一块',
  交友: '朋友这一块',
  官禄: '工作这一块',
  田宅: '家宅这一块',
  福德: '心态这一块',
  父母: '长辈这一块',
};
