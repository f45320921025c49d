import { numbers } from '../../core/tables/derived';
import { i32, names, str } from '../../core/tables/fieldTypes';
import { inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** One group of monsters in a wave of a dungeon. */
export class TbSingleCopy extends record(
  {
    mapId: names('map', str),
    wave: i32,
    /** Its number within the wave. */
    index: i32,
    /** Spawn id. */
    monsterId: names('spawn', str),
    refreshCount: i32,
    bornPoints: str,
  },
  {
    bornPos: (row) => {
      const [x, y] = numbers(row.bornPoints.split(';')[0]);
      return { x, y };
    },
  },
) {}

export const goldGodTables = {
  tbSingleCopyList: inOrder('map_singleCopy_1', TbSingleCopy),
};
