/**
 * What marks a release. Raise both cache names with every release: devices that have the pages stored
 * recognise a new release by its new names alone.
 */
export const RELEASE = {
  version: { name: '1.1.5', code: 115 },
  rootCache: 'Fenwick-v108',
  ziweiCache: 'ziwei-v184',
} as const;
