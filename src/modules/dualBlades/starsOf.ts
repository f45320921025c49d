import type { LadderPosition } from '../../core/helpers/ladderKeys';
import type { DualBladesContentVo } from './tables';

/** A cell shows five stars; every further five are the same ones in another colour. */
export const CELL_STARS = 5;

/** What the cell of a level shows: nothing above the level reached. `reached` is the row of that. */
export function starsOf(
  lv: number,
  { level, star }: LadderPosition,
  reached: Pick<DualBladesContentVo, 'icon' | 'advanced'>,
): { prefix: string; lit: number } | undefined {
  if (lv > level) return undefined;
  const count = lv < level ? reached.advanced : star;
  const group = Math.max(0, Math.floor((count - 1) / CELL_STARS));
  return { prefix: reached.icon[group], lit: lv < level ? CELL_STARS : count - group * CELL_STARS };
}
