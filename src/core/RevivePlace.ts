/** Where a player asks to revive. */
export const RevivePlace = { point: 0, spot: 1 } as const;
