/** So many times his attack is the health of a boss above his strength. */
const MATCH = 60;
/** Of so many circles he sees the first two, and misses the third while he is careless. */
const ROUND = 4;
/** With more than this share of his life he is. One circle leaves him some of it; two in a row don't. */
const UNHURT = 0.75;

interface Boss {
  readonly hp: string;
}

export interface OwnState {
  readonly attack: number;
  /** The share of his life that he still has. */
  readonly life: number;
}

export const isAboveHim = ({ hp }: Boss, { attack }: Pick<OwnState, 'attack'>) => Number(hp) > attack * MATCH;

/**
 * Whether somebody who fights by himself misses a circle that a boss marks; `circle` counts those of this fight from 1.
 * Of a boss above his strength he misses two in a row. Whoever runs by hand does better: whom it has felled is told so.
 */
export function overlooks(boss: Boss, own: OwnState, circle: number): boolean {
  const place = (circle - 1) % ROUND;
  return place >= 2 && (isAboveHim(boss, own) || (place === 2 && own.life > UNHURT));
}
