/** Words that several ways of asking look for. */

export const words = (text: string): string[] => text.split(' ');

/** Some words settle what a question is about, whatever else it names: they count many times over. */
export const settling = (text: string): string[] =>
  words(text).flatMap((word) => Array<string>(9).fill(word));

export const ANIMALS = words('宠物 猫 狗 鹦鹉 仓鼠 兔子 乌龟 毛孩子');

/** Whoever asks for one of them needs other advice than the one it happens to. */
export const OTHERS = words(
  '他 她 爸 妈 父亲 母亲 老公 老婆 丈夫 妻子 爱人 老伴 爷爷 奶奶 外公 外婆 姥 公公 婆婆 岳父 岳母 孩子 儿子 女儿 孙 宝宝 哥 姐 弟 妹 叔 姑 舅 姨 家人 家里人 男友 女友 男朋友 女朋友 对象 朋友 闺蜜',
);
