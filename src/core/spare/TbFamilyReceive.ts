/*
 * Describes a table row whose two text columns are combined into a reward list, which is then
 * written out with item names from the global model.
 */
import { Global } from '../Global';
import { nested, rewards } from '../tables/derived';
import { i16, i8, str } from '../tables/fieldTypes';
import { record } from '../tables/record';

/** A reward that a guild member can receive. */
export class TbFamilyReceive extends record(
  {
    id: i16,
    sort: i8,
    type: i8,
    addMagicName: str,
    addMagicParam: str,
  },
  {
    // Names and parameters belong together by position, both separated by ";".
    rewardArr: (row) => rewards(row.addMagicName.split(';'), nested(row.addMagicParam)),
  },
) {
  /** "5 name  3 name", halved when asked. */
  getRewardInfo(isHalf?: boolean): string {
    // An unknown item keeps its count but has an empty name.
    return this.rewardArr
      .map(
        ({ id, count }) =>
          `${isHalf ? count / 2 : count} ${Global.model.props.getPropVoByID(id)?.name ?? ''}`,
      )
      .join('  ');
  }
}
