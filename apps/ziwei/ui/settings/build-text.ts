import { lookup } from '../../registry.ts';

/** What the running tool is made of; a module that isn't loaded counts nothing. */
export function buildText(): string {
  return lookup('__ZW_BUILD__') || '开发版';
}
