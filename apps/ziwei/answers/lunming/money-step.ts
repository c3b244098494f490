/*
 * Builds the step keyed 七 from the flights of three palaces: 官禄 and 交友 for income, 财帛 for
 * investment. Each flight is turned into a sentence by its type and by the palace it reaches, and
 * flights that say nothing about income fall away. A last line on timing gathers what the decade
 * and the year land in 财帛 or 官禄, together with formulas from an optional module.
 */
import { palaceOf } from '../../core/palaces.ts';
import { lookup } from '../../core/registry.ts';
import { flightsOf, type Landed } from '../../core/sihua.ts';
import type { Hua, PalaceName } from '../../core/types.ts';
import { type Matter, matterOf } from './palace-texts.ts';
import type { ProcedureStep, Reading } from './reading.ts';

/** Money as two matters: what work brings in, and what becomes of it. */

/** Where money comes from or goes to. */
const PLACE: Readonly<Record<Matter, string>> = {
  命: '自己身上',
  财帛: '口袋',
  官禄: '工作上',
  田宅: '家底',
  福德: '享乐',
  迁移: '车与出门',
  疾厄: '身体',
  夫妻: '另一半',
  子女: '合伙与晚辈',
  交友: '客户朋友',
  父母: '长辈与文书',
  兄弟: '同侪',
};

type Source = '官禄' | '交友';

const INTO_ITSELF = {
  禄: '这一行本身顺，钱从手上过、留不住',
  权: '活儿压在自己身上，忙，但钱是自己挣的',
} as const;
const GIVEN_BY: Readonly<Record<Source, string>> = {
  交友: '客户、朋友给的进项（老师说奴比官好用）',
  官禄: '公司这边给的（加薪、升职、接单）',
};

/**
 * Null means that the flight is no income, and the caller leaves it out.
 */
function incomeLine(source: Source, { type, home }: Landed): string | null {
  if (type !== '禄' && type !== '权') return null;
  const target = matterOf(home);
  // Must come before the list of targets below, because 官禄 is both a source and a target: its own
  // 禄 landing at home is a different case from 交友 sending 禄 to 官禄.
  if (target === source) return `${source}自化${type}：${INTO_ITSELF[type]}`;
  if (target === '田宅') return `${source}的${type}入田宅：钱存进家底，老师说这不算收入`;
  if (target !== '命' && target !== '财帛' && target !== '官禄') return null;
  const means = type === '禄' ? GIVEN_BY[source] : '责任加到身上，忙，多劳多得';
  return `${source}的${type}入${PLACE[target]}：${means}`;
}

interface InvestmentTexts {
  itself: string;
  life: string;
  elsewhere(place: string): string;
}

/**
 * One entry for each type, split by where the flight from 财帛 ends: in itself, in the life palace,
 * or in another palace whose plain name is filled in.
 */
const INVESTMENT: Readonly<Record<Hua, InvestmentTexts>> = {
  禄: {
    itself: '财帛自化禄：钱进来就花出去，留不住',
    life: '财禄入命：这是投资获利，不是收入',
    elsewhere: (place) => `钱从${place}来`,
  },
  权: {
    itself: '财帛自化权：钱自己经手，进出都大',
    life: '财权入命：投资要自己盯、自己担',
    elsewhere: (place) => `钱往${place}那边压，自己担着`,
  },
  科: {
    itself: '财帛自化科：钱要名目清楚',
    life: '财科入命：投资小赚，金额不大但稳',
    elsewhere: (place) => `钱花在${place}上，名目要清楚`,
  },
  忌: {
    itself: '财帛自化忌：钱在这里放不住，人也想把它花掉（不是借出去收不回，那是外面的忌进来）',
    life: '财忌入命：也是投资，但金额最少，多半带止损',
    elsewhere: (place) => `钱卡在${place}那边`,
  },
};

function investmentLine({ type, home }: Landed): string {
  const target = matterOf(home);
  const texts = INVESTMENT[type];
  if (target === '财帛') return texts.itself;
  if (target === '命') return texts.life;
  // Only 禄 counts as savings here. A 忌 into 田宅 goes on to the general text and reads 钱卡在家底那边.
  if (target === '田宅' && type === '禄') return '财禄入田宅：钱进家底，买房、存起来，不算当年收入';
  return texts.elsewhere(PLACE[target]);
}

/** The formulas by which the decade presses on the year's money. They are an extra: without them the step stands. */
function decadeOnYear({ chart, decade, year }: Reading): string[] {
  // Without the module or without a year there is nothing to evaluate, and the timing line rests
  // on the layers alone.
  const formulas = lookup('ZWFORM');
  if (!formulas || !year) return [];
  try {
    const result = formulas.evaluate(chart, { liunianYear: year.year, daxianBranch: decade?.branch });
    // The words are sought in the name and the raw text joined together, and the first two hits
    // are kept in the order of the flow.
    return formulas
      .daFlow(result)
      .filter(({ n, rawX: x }) => /财|钱|进帐|收入|破财|投资|生意/.test(n + x))
      .slice(0, 2)
      .map(({ n }) => `今年十年的钱路压过来：${n}`);
  } catch {
    // A failure in the formulas costs these extra entries, not the whole reading.
    return [];
  }
}

function timingLine(reading: Reading): string[] {
  const landed = (when: string, placed: readonly Landed[]) =>
    placed
      .filter(({ home }) => home.name === '财帛' || home.name === '官禄')
      .map(({ type, home }) => `${when}的${type}落在${home.name}宫`);
  const entries = [
    ...decadeOnYear(reading),
    ...landed('这十年', reading.inDecade),
    ...landed('今年', reading.inYear),
  ].join('、');
  if (!entries) return [];
  // Searches the finished text, so a 忌 in the name of a formula brings on the warning just as a
  // landed one does.
  const tight = entries.includes('忌') ? '；忌一进来就是紧，进得少出得多，别在这上头加杠杆' : '';
  return [`应期：${entries}——钱的这一块被翻到了${tight}。`];
}

const NO_INCOME =
  '官禄和交友的禄、权都没有到命、财、官，进项照常从本分的事情上来，没有额外的加薪和订单，想多赚要自己去找活。';

function itemsOf(reading: Reading): string[] {
  const { chart } = reading;
  const flights = (name: PalaceName): Landed[] => flightsOf(chart, palaceOf(chart, name));
  const sources: readonly Source[] = ['官禄', '交友'];
  // The sources are read in order and cut to two lines later, so two lines from 官禄 leave no room
  // for 交友.
  const income = sources.flatMap((source) =>
    flights(source).flatMap((flight) => incomeLine(source, flight) ?? []),
  );
  const investment = flights('财帛').map(investmentLine);
  // The word before the bar tells the kind of line. With no income found, the stand-by sentence
  // takes its place, so there is at least one such line.
  return [
    ...(income.length > 0 ? income.slice(0, 2) : [NO_INCOME]).map((line) => `收入｜${line}`),
    ...investment.slice(0, 3).map((line) => `投资｜${line}`),
    ...timingLine(reading),
  ];
}

const BODY =
  '钱要分两件事看：收入看官禄（公司派给你的）和交友（客户和口碑），投资看财帛。混在一起看，会把加薪当成投资，把投资亏了当成没收入。' +
  '大小照普通人家定：禄约 100 万、权约 50 万、科约 30 万、忌常不足 30 万，看地方往上调。' +
  '禄落到田宅，是钱存进家底，不算收入。';

export const moneyStep = (reading: Reading): ProcedureStep => ({
  k: '七',
  title: '论钱：收入看官禄与交友，投资看财帛',
  body: BODY,
  items: itemsOf(reading),
});
