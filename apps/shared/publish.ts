/**
 * Makes a module's functions and tables reachable under the module's global name and returns what other
 * modules import. Inside the module the plain functions call each other.
 */
export function publish<Api extends object>(name: string, api: Api): Api {
  Object.defineProperty(globalThis, name, { value: api, configurable: true, writable: true });
  return api;
}
