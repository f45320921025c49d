import { nested } from './derived';
import { i8, str } from './fieldTypes';
import { record } from './record';

/** A choice of automatic play in the experience dungeon. */
export class TbExpCopyAuto extends record(
  {
    id: i8,
    name: str,
    costMagicName: str,
    costMagicPar: str,
    rewardMagicPar: str,
  },
  {
    costItems: (row) => nested(row.costMagicPar),
  },
) {}
