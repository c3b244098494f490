/**
 * Holds the search's refusals: noEngine is thrown, the others are returned as error.
 */
export const ERRORS = {
  noEngine: '排盘引擎未加载',
  noPillars: '八字模块未加载',
  badRange: '年份范围不正确',
  nothingWanted: '请填八字，或至少选一项盘面特征（命宫地支 / 五行局 / 四化 / 主星）',
};
