import { nested, rewards } from '../../core/tables/derived';
import { i32, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbContent } from '../../core/tables/simpleRecords';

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

export const worldBossActTables = {
  tbWorldFirstConfigData: byKey('worldFirst_2', TbContent),
  tbWorldFirstStageRewardData: byKey('worldFirst_1', TbWorldFirstStageReward),
};
