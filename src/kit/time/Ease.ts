/** Turns the share of the time that has passed into the share of the way that is done. */
export type Easing = (t: number) => number;

export const Ease = {
  linear: (t) => t,
  quadIn: (t) => t * t,
  quadOut: (t) => t * (2 - t),
  cubicOut: (t) => 1 + (t - 1) ** 3,
  circIn: (t) => 1 - Math.sqrt(1 - t * t),
  circOut: (t) => Math.sqrt(1 - (t - 1) ** 2),
  circInOut: (t) =>
    t < 0.5 ? (1 - Math.sqrt(1 - (2 * t) ** 2)) / 2 : (Math.sqrt(1 - (2 * t - 2) ** 2) + 1) / 2,
  /** Shoots a tenth past the end and comes back. */
  backOut: (t) => 1 + 2.70158 * (t - 1) ** 3 + 1.70158 * (t - 1) ** 2,
  bounceOut: (t) => {
    const arc = 7.5625;
    if (t < 1 / 2.75) return arc * t * t;
    if (t < 2 / 2.75) return arc * (t - 1.5 / 2.75) ** 2 + 0.75;
    if (t < 2.5 / 2.75) return arc * (t - 2.25 / 2.75) ** 2 + 0.9375;
    return arc * (t - 2.625 / 2.75) ** 2 + 0.984375;
  },
} satisfies Record<string, Easing>;
