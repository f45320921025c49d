/** Where a player asks to revive. */
export const RevivePlace = { point: 0, spot: 1 } as const;

/** What a map offers: its `reviveType`. */
export const ReviveType = { both: 0, pointOnly: 1, spotOnly: 2 } as const;
