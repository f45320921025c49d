import { numbers, nested } from '../../core/tables/derived';
import { str, i32, lists } from '../../core/tables/fieldTypes';
import { byKey, inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbValue } from '../../core/tables/simpleRecords';

/** A layer of the tower of the empyreal event. */
export class TbEmpyrealMap extends record({
  /** The map. */
  id: str,
  layer: i32,
  /** Kills that lead to the next layer; 0 on the last one. */
  killNum: i32,
  /** What death costs there. */
  punishModel: i32,
  rewardArr: lists(';', ','),
}) {}

/** The reward of a rank. */
export class TbEmpyrealReward extends record(
  {
    /** One rank, or the first and last. */
    rank: str,
    /** Items and counts. */
    reward: str,
  },
  {
    /** First and last rank. */
    rankArr: (row): [first: number, last: number] => {
      const [first, last = first] = numbers(row.rank);
      return [first, last];
    },
    rewardArr: (row) => nested(row.reward),
  },
) {}

export const empyrealTables = {
  tbEmpyrealMapData: byKey('empyreal_1', TbEmpyrealMap),
  tbEmpyrealRewardList: inOrder('empyreal_2', TbEmpyrealReward),
  tbEmpyrealConfigData: byKey('empyreal_3', TbValue),
};
