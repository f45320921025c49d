/** The measures of the hall in which the figure stands; the layout and the painter of its picture share them. */
export const hall = {
  width: 710,
  height: 580,
  /** From the middle to that of each pillar. */
  pillar: 226,
  /** The round gate behind the figure. */
  gate: { y: 268, radius: 160 },
  /** The board with the name, below the roof. */
  board: { y: 46, width: 340, height: 44 },
  /** The upper edge of the dais's front. */
  dais: 490,
} as const;
