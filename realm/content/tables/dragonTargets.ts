/** Powers of the dragon equipment that its event rewards. */
export const dragonTargets = [100, 1000, 3000, 8000, 15_000];
