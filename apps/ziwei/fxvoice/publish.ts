import { wrapExports } from './wrap.ts';

/**
 * Makes a module's functions and tables reachable under the module's global name and returns what other
 * modules import. Inside the module the plain functions call each other.
 *
 * The text functions named here return their texts in the common wording; without any, all is published as
 * it is.
 */
export function publish<Api extends object>(
  name: string,
  api: Api,
  textFunctions: readonly (keyof NoInfer<Api> & string)[] = [],
): Api {
  const value = textFunctions.length > 0 ? wrapExports(api, { fns: textFunctions }) : api;
  Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
  return value;
}
