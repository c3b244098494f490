/** A piece of a card that fails is left out, and the card stands without it. */
export function attempt<T, Instead = null>(work: () => T, instead: Instead = null as Instead): T | Instead {
  try {
    return work();
  } catch (error) {
    console.warn(error);
    return instead;
  }
}
