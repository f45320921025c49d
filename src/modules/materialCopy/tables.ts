import { nested } from '../../core/tables/derived';
import { i16, i32, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** One difficulty of a material dungeon. */
export class TbMaterialCopy extends record(
  {
    /** The dungeon. */
    id: names('map', str),
    /** The map of this difficulty. */
    childId: names('map', str),
    /** Its place among the difficulties, from 1; the dungeon model counts them. */
    index: i32,
    /** Added to the dungeon's place in lists. */
    soft: i32,
    condition: str,
    conditionParam: str,
    reward: str,
    intoCounts: i32,
    sweepCounts: i32,
    sweepCost: i16,
    /** Price of a double reward. */
    doubleCost: i16,
    /** Entries that can be bought. */
    buyCount: i32,
    /** Item and count that buy an entry. */
    magicParam: str,
    /** Time limits of an S and an A. */
    conditionTime: str,
  },
  {
    rewardArr: (row) => nested(row.reward),
    buyArr: (row) => row.magicParam.split(','),
  },
) {
  /** Milliseconds: both limits together. */
  get timeLimit(): number {
    const [first = 0, second = 0] = this.conditionTime.split(',').map((part) => parseInt(part) || 0);
    return first + second;
  }
}

export const materialCopyTables = {
  tbMaterialCopyData: byKey('map_materialCopy_1', TbMaterialCopy, 'childId'),
};
