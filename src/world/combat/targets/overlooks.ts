/** Of his whole life: what a plain blow takes of who meets a boss above his strength. */
const DEEP = 0.05;
/** Of an attack, the share that no defence stops. */
const LEAST_SHARE = 0.25;
/** Of such a boss's circles he sees the first two, and then two of three. */
const EVERY = 3;

export interface Toughness {
  readonly maxHp: number;
  readonly defense: number;
}

export const isAboveHim = (boss: { readonly atk: number }, own: Toughness) =>
  Math.max(boss.atk - own.defense, boss.atk * LEAST_SHARE) > own.maxHp * DEEP;

/**
 * Whether somebody who fights by himself misses a circle that a boss marks; `circle` counts those of this boss from 1.
 * Whoever runs by hand does better than he, where it matters: whom it has felled is told so.
 */
export const overlooks = (boss: { readonly atk: number }, own: Toughness, circle: number) =>
  circle % EVERY === 0 && isAboveHim(boss, own);
