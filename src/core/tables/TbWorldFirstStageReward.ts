import { nested, rewards } from './derived';
import { i32, str } from './fieldTypes';
import { record } from './record';

/** The reward for a range of scores. */
export class TbWorldFirstStageReward extends record(
  {
    id: i32,
    /** The first score of the stage. */
    minScore: i32,
    /** The first score of the next stage. */
    maxScore: i32,
    eMailId: str,
    /** Items and counts. */
    awardItems: str,
  },
  {
    items: (row) => {
      const items = nested(row.awardItems);
      return rewards(
        items.map(() => 'e_AddItem'),
        items,
      );
    },
  },
) {}
