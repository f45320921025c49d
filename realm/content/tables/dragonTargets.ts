/** Powers of the dragon equipment that its event rewards: from one piece to all at their last step, with their suits. */
export const dragonTargets = [100, 1500, 5000, 15_000, 28_000];
