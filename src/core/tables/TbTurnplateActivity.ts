import { nested } from './derived';
import { i8, str } from './fieldTypes';
import { record } from './record';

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
