/*
 * Supplies the wording for the health reading, and through bodySay also chooses it. Two tables are
 * looked up by star: ORGAN_H for body parts and advice, SHA_ILL for the form of a complaint. The
 * sentences about the four 化 are built from the type and the palace it lands in, and the constants
 * at the end fill places where a chart offers nothing more specific.
 */
import type { MainStar } from '../../core/main-stars.ts';
import type { Hua, PalaceName } from '../../core/types.ts';

interface OrganRow {
  /** The parts of the body. */
  o: string;
  /** What does them good; the rest for men (m) and women (f) alone. */
  d: string;
  /**
   * organOf adds m or f after the shared d and skips a missing one, so advice for one gender must
   * never be put in d.
   */
  m?: string;
  f?: string;
}

export const ORGAN_H: Readonly<Record<MainStar | '文昌' | '文曲', OrganRow>> = {
  紫微: { o: '头、脑、脾胃', d: '想得多就睡不好，血压和颈椎要留意' },
  天机: { o: '肝胆、筋骨手足、神经', d: '容易头晕、手脚发麻，作息一乱就出症状' },
  太阳: {
    o: '心血管、心脏、眼目、大肠',
    d: '血压容易忽高忽低，眼底也要定期查',
    f: '子宫和经血多留意',
  },
  武曲: { o: '肺、鼻、气管、大肠', d: '护好气管，防金属之伤' },
  天同: {
    o: '泌尿、肾、膀胱、耳、胰脏',
    d: '留意浮肿和代谢',
    f: '妇科和内分泌定期查',
  },
  廉贞: {
    o: '血液、心血管、十二指肠',
    d: '留意炎症和血液指标',
    f: '妇科小毛病和贫血也要管',
  },
  天府: { o: '脾胃、消化、代谢', d: '吃到七分饱，血糖和体重容易往上走' },
  太阴: {
    o: '肾、泌尿、风湿、皮肤',
    d: '怕湿怕冷，皮肤容易过敏',
    m: '血糖也要看着',
    f: '经期保暖，妇科按时检查',
  },
  贪狼: {
    o: '肝胆、生殖器官、脚',
    d: '少熬夜、少喝酒，肝和脚先吃不消',
    f: '妇科检查别落下',
  },
  巨门: { o: '骨、口、食道、脾胃、呼吸道', d: '小毛病藏得深，气喘和胃痛容易回头' },
  天相: { o: '膀胱、下体、皮肤、水道', d: '留意泌尿和浮肿' },
  天梁: { o: '脾胃、消化道', d: '慢性的小毛病多，好在总能找到对症的办法' },
  七杀: { o: '肺、肠胃', d: '防意外、手术和金属之伤' },
  破军: { o: '泌尿、生殖、排泄', d: '多是消耗的病，老毛病爱回头' },
  文昌: { o: '结石、大肠、耳、神经', d: '防结石，也防神经耗弱' },
  文曲: { o: '心血管、呼吸道', d: '留意心悸和气管' },
};

/** The form that a complaint takes when this star is involved; it says nothing about how bad it is. */
export const SHA_ILL = {
  擎羊: '外伤、开刀或金属之伤',
  陀罗: '慢性病拖成老毛病、筋骨酸痛',
  火星: '急症、高烧、发炎',
  铃星: '隐疾、久病、神经耗弱',
  地空: '查不出缘由的毛病、头晕心悸',
  地劫: '体力骤降、突发耗损',
  天刑: '刑伤、手术或缝针',
  天月: '病星缠身，小病不断',
  天虚: '虚耗、久病体虚',
  天伤: '损伤、旧伤复发',
  阴煞: '暗疾、说不清的慢性症状',
  破碎: '小伤小病不断，恢复慢',
};

/** Where the body's strength goes. */
const HEALTH_FIELD = {
  命宫: '自己',
  兄弟: '手足',
  夫妻: '配偶',
  子女: '子女与房事',
  财帛: '钱',
  迁移: '外出奔波',
  交友: '朋友往来',
  官禄: '工作',
  田宅: '家里',
  福德: '情绪',
  父母: '长辈与文书',
} satisfies Partial<Record<PalaceName, string>>;

/**
 * Used when the 化 stays in 疾厄 itself, where no other field of life can be named.
 */
const OWN = {
  禄: '身体底子好，吃得下，恢复也快',
  权: '身体被催着用力，劳累、硬撑',
  科: '查得出来，体检和看诊都留着记录',
  忌: '老毛病反复来，总有一处没养好，也没去查',
} satisfies Record<Hua, string>;

/**
 * For 权 landing in 官禄 the field is 工作, which gives 工作催着身体用力.
 */
const TO_FIELD = {
  禄: (field: string) => `体力花在${field}这边`,
  权: (field: string) => `${field}催着身体用力`,
  科: (field: string) => `身体的记录落在${field}这边`,
  忌: (field: string) => `病从${field}这边来`,
} satisfies Record<Hua, (field: string) => string>;

export function bodySay(type: Hua, landing: PalaceName): string {
  // HEALTH_FIELD has no entry for 疾厄, so this return must come before the lookup at the end.
  if (landing === '疾厄') return OWN[type];
  if (landing === '命宫' && type === '忌') return '病从自己起，作息和脾气先乱';
  return TO_FIELD[type](HEALTH_FIELD[landing]);
}

export const EMPTY_SEAT = '疾厄空宫，病位随大限走，哪一步忌压到，那几年就弱';
/**
 * Last resort in illnessIn, as NO_RISK is, when neither the year's palace nor the natal ones yield
 * a row.
 */
export const NO_PART = '体质上被压的一处';
export const NO_RISK = '作息一乱就出症状';
export const CALM = '四化没有压到疾厄，按上面的底子保养即可';

export const METHOD =
  '判据是疾厄宫干的四化、生年忌有没有落到疾厄、流年四化有没有压到疾厄。煞星和病星只说不舒服的样子，不论轻重。' +
  '部位从主星取象，只指个方向，不是诊断。';
export const FOR_A_MAN = '男命，妇科、经血一类条目已略去。';
export const FOR_A_CHILD =
  '孩子的健康，多是儿科常见的事：喂养、积食、发烧、咳嗽、湿疹、受惊。' +
  '上面的部位只是体质的倾向，不是大人的病名，一切以儿科医生的诊断为准。';
