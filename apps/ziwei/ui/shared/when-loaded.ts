import { lookup, type Optional } from '../../core/registry.ts';

/** A module that loads with the readings, for a tap that may come before them. None if they can't be had. */
export async function whenLoaded<Name extends keyof Optional>(
  name: Name,
): Promise<Optional[Name] | undefined> {
  await import('../readings.ts').catch(console.warn);
  return lookup(name);
}
