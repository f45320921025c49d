import { Single } from '../../../core/single';

export class DailyChargeModel extends Single {
  /** Rows of the top-up table, as indexes by price. The offer for the first top-up fills it. */
  ChargeObj: Record<number, number | undefined> | undefined;
}
