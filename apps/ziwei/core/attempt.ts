/** What fails leaves only itself out. */
export function attempt<T, Instead = null>(work: () => T, instead: Instead = null as Instead): T | Instead {
  try {
    return work();
  } catch (error) {
    console.warn(error);
    return instead;
  }
}
