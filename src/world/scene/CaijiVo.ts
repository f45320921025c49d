import { nested } from '../../core/tables/derived';
import { i16, i32, names, stored, str, u32 } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** Something that can be gathered; the NPC of the same id stands for it. */
export class CaijiVo extends record(
  {
    id: str,
    name: str,
    /** Milliseconds of gathering. */
    time: i32,
    title: str,
    resId: str,
    mapId: names('map', str),
    /** Tile. */
    posStr: str,
    /** The teleport that leads to it. */
    transferId: names('transfer', u32),
    /** Motions of the gatherer and how often each is played. */
    roleActionStr: str,
    /** Below "ef/changjing/". */
    roleActionEffect: str,
    roleActionMusice: str,
    targetActionStr: str,
    targetEffect: str,
    targetMusice: str,
    /** What floats over the gatherer stays. */
    ishow: stored(i16, (raw) => raw === 1, Number),
  },
  {
    pos: (row) => row.posStr.split(',').map(Number),
    roleAction: (row) => nested(row.roleActionStr),
    targetAction: (row) => nested(row.targetActionStr),
    commonData: (row) => {
      const [x, y] = row.posStr.split(',').map(Number);
      return { id: `Npc${row.id}`, point: { x, y } };
    },
  },
) {}
