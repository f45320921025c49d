import { nested } from '../../core/tables/derived';
import { i8, list, names, str } from '../../core/tables/fieldTypes';
import { byKey, inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbContent } from '../../core/tables/simpleRecords';

/** A level of the experience dungeon. */
export class ExpCopyBase extends record(
  {
    id: i8,
    checkmagic: str,
    /** Level that the player needs. */
    checklv: str,
    monsterId: names('spawn', str),
    reward: list(';'),
  },
  {
    /** The reward entries by their first part. */
    score: (row): Record<string, string[]> =>
      Object.fromEntries(row.reward.map((entry) => entry.split(',')).map((parts) => [parts[0], parts])),
  },
) {}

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

/** A layer of the experience trial. */
export class ExpTrailVo extends record({
  id: i8,
  name: str,
  consumPar: str,
  /** Level that opens it. */
  consumVal: str,
  monsterId: names('spawn', str),
  /** Item and count. */
  rewardItem: str,
  /** Steps: minutes, amount and count. */
  rewardPar: str,
}) {}

export const expCopyTables = {
  ExpCopyBaseData: byKey('map_expCopy_1', ExpCopyBase),
  tbExpCopyAutoData: byKey('map_expCopy_2', TbExpCopyAuto),
  tbExpCopyBaseData: byKey('map_expCopy_3', TbContent),
  ExpCopyConstantData: byKey('map_expCopy_4', TbContent),
  ExpTrailList: inOrder('map_expTrail_1', ExpTrailVo),
  ExpTrailData: byKey('map_expTrail_2', TbContent),
};
