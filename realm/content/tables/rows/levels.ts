import { levelTable } from '../../../../src/modules/user/LevelVo';
import { rows } from '../rows';

/** Room for nine rebirths, whose rows say where each one's levels end. */
export const HIGHEST_LEVEL = 500;

/** Grows steadily at first, and the faster the higher one is. */
const curve = (lv: number, first: number, step: number, bend: number) =>
  Math.round(first + step * (lv - 1) + bend * (lv - 1) ** 2);

/** From a level to the next. */
export const needExp = (lv: number) => 10 * curve(lv, 10, 4, 1.2);

export default [
  rows(
    levelTable,
    Array.from({ length: HIGHEST_LEVEL }, (_, i) => i + 1).map((lv) => ({
      id: lv,
      needExp: needExp(lv),
      hp: curve(lv, 200, 30, 0.4),
      mp: curve(lv, 100, 8, 0),
      minAttack: curve(lv, 10, 2.4, 0.02),
      maxAttack: curve(lv, 14, 3.2, 0.03),
      minDefense: curve(lv, 2, 0.8, 0.006),
      maxDefense: curve(lv, 4, 1.2, 0.009),
    })),
  ),
];
