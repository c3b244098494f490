/** "ziwei-v184" → "ziwei-v": the part of a store's name that its later versions share. */
const family = (name: string): string => name.replace(/\d+$/, '');

/** The stores that a new version replaces: its own earlier ones, never another cache's. */
export const outdated = (names: readonly string[], current: string): string[] =>
  names.filter((name) => name !== current && family(name) === family(current));

export async function deleteOutdated(): Promise<void> {
  await Promise.all(outdated(await caches.keys(), CACHE).map((name) => caches.delete(name)));
}
