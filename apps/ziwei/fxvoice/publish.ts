import { wrapExports } from './wrap.ts';

/**
 * Makes a module's functions and tables reachable under the module's global name and returns them as they
 * are, for other modules to import.
 *
 * Callers of the global get the texts of the functions named here in the common wording.
 */
export function publish<Api extends object>(
  name: string,
  api: Api,
  textFunctions: readonly (keyof NoInfer<Api> & string)[] = [],
): Api {
  const value = textFunctions.length > 0 ? wrapExports(api, { fns: textFunctions }) : api;
  Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
  return api;
}
