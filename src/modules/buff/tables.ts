import { numbers } from '../../core/tables/derived';
import { flag, i32, str } from '../../core/tables/fieldTypes';
import { inOrder, byKey } from '../../core/tables/readLater';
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

/** How a buff is described. */
export class TbBuffBase extends record(
  {
    id: str,
    lastTime: str,
    isDieRemove: str,
    isChangeMapRemove: str,
    effectFirstMagic: str,
    effectFirstMagicParam: str,
    expression: str,
    icon: str,
    effect: str,
    buffTitle: str,
    /** Lines; what stands before ":" is a label. */
    buffDes: str,
    buffIcon: str,
  },
  {
    effectArr: (row): number[] | undefined => (row.effect ? numbers(row.effect) : undefined),
  },
) {}

// Skills and buffs.

export class TbBuffDisplayType extends record({
  /** One of `PLAYER_BUFF` in `BuffType`. */
  id: str,
  index: i32,
  buffVisible: flag,
  buffTitle: str,
  buffIcon: str,
  exType: str,
}) {}

export const buffTables = {
  tbBuffBaseData: byKey('skill_buffBase_1', TbBuffBase),
  tbBuffDisplayTypeData: byKey('skill_buffBase_2', TbBuffDisplayType),
};
