/** Activities with fixed hours, as the window of their rewards is told them. */
export const LimitActivityEnum = { YABIAO: 1 } as const;
