import { lookup } from '../../core/registry.ts';

/** When the running tool was built, and how much knowledge it holds. */
export function buildText(): string {
  const parts = [lookup('__ZW_BUILD__') || '开发版'];
  const rules = lookup('ZWFORM')?.RULES;
  const cases = lookup('ZWCASE')?.count();
  if (rules) parts.push(`公式 ${rules.length} 条（子句 ${rules.flatMap((rule) => rule.r).length}）`);
  if (cases) parts.push(`课堂命例 ${cases} 例`);
  return parts.join('　·　');
}
