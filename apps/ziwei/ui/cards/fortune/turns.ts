/** Ways to turn from one side of a matter to the other. No two neighbouring rows take the same. */
const TURNS = {
  toGood: ['还好，', '', '不过，', '高兴的是，'],
  toBad: ['不过，', '只是', '有时，', '但是，'],
} as const;

export const turnTo = (side: keyof typeof TURNS, row: number): string => TURNS[side][row % 4] ?? '';
