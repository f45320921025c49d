import { i32 } from '../../core/tables/fieldTypes';
import { inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** More experience for those who lag behind the world's level. */
export class WorldLvVo extends record({
  /** The levels that they lag, both ends included. */
  minLv: i32,
  maxLv: i32,
  /** Hundredths of a percent. */
  bfb: i32,
}) {}

export const worldLevelTables = { worldLvVos: inOrder('worldLevel_2', WorldLvVo) };

/** In hundredths of a percent; 0 for a lag that no row covers. */
export function worldBonus(rows: readonly WorldLvVo[], lag: number): number {
  return rows.find(({ minLv, maxLv }) => minLv <= lag && lag <= maxLv)?.bfb ?? 0;
}
