import type { TbTurnplate } from './tables';

/** Its window. */
export const TURNPLATE = 'Turnplate';

/** The system of the top-up wheel. */
export const ID_TURNPLATE = 30_110;

export const TurnplateType = { CONFIG: { MAX_NUM: 'maxNum', AWARDS: 'awards' } } as const;

export const TIP_NO_SPIN_LEFT = 33;
export const TIP_TOO_FEW_POINTS = 419;

/** The points that are left after so many spins, and what the next one costs. */
export function pointsAfter(rows: Record<number, TbTurnplate | undefined>, points: number, spins: number) {
  const total = (count: number) => rows[count]?.consumeIntegral ?? 0;
  return { left: Math.max(points - total(spins), 0), needed: total(spins + 1) - total(spins) };
}
