import { nested, numbers } from './derived';
import { str } from './fieldTypes';
import { record } from './record';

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
