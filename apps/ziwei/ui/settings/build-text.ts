import { lookup } from '../../core/registry.ts';

/** When the running tool was built, and how much knowledge it holds. */
export function buildText(): string {
  const rules = lookup('ZWFORM')?.RULES ?? [];
  const clauses = rules.flatMap((rule) => rule.r).length;
  const formulas = `公式 ${rules.length} 条（子句 ${clauses}）`;
  const cases = `课堂命例 ${lookup('ZWCASE')?.count() ?? 0} 例`;
  return [lookup('__ZW_BUILD__') || '开发版', formulas, cases].join('　·　');
}
