import { nested } from '../../core/tables/derived';
import { i8, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A turn of the turnplate event. */
export class TbTurnplateActivity extends record(
  {
    id: i8,
    termType: str,
    termValue: str,
    costType: str,
    /** What it costs. */
    costValue: str,
    /** The sectors at "|", their rewards at "#". */
    lotteryparameter: str,
  },
  {
    lotteryList: (row) => nested(row.lotteryparameter, '|', '#'),
  },
) {}

export const turnplateActivityTables = {
  tbTurnplateActivityData: byKey('turnplate_3', TbTurnplateActivity),
};
