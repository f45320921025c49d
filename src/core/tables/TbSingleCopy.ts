import { numbers } from './derived';
import { i32, str } from './fieldTypes';
import { record } from './record';

/** One group of monsters in a wave of a dungeon. */
export class TbSingleCopy extends record(
  {
    mapId: str,
    wave: i32,
    /** Its number within the wave. */
    index: i32,
    /** Spawn id. */
    monsterId: str,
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
