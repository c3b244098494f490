/** Ways to turn from one side of a matter to the other. No two neighbouring rows take the same. */
const TURNS = {
  toGood: ['另一面，', '', '还好，', '不过，'],
  toBad: ['另一面，', '不过，', '只是', '有时，'],
} as const;

export const turnTo = (side: keyof typeof TURNS, row: number): string => TURNS[side][row % 4] ?? '';
