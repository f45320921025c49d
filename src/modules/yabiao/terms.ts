/** The window of what an escort pays. */
export const ACTIVITY_REWARD = 'Yabiao_reward';

/** Its window. */
export const YABIAO = 'Yabiao';

/** Activities with fixed hours, as the window of their rewards is told them. */
export const LimitActivityEnum = { YABIAO: 1 } as const;

/** The amounts that a cart pays when robbers have taken so many percent of its load. */
export const payOf = ({ awardPars }: { readonly awardPars: readonly string[] }, lost: number) =>
  awardPars.map((amount) => String(Math.round(Number(amount) * (1 - lost / 100))));
