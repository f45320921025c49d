import { Single } from '../../../core/single';

/** Which rows of the top-up table the price tiers sell. */
export class DailyChargeModel extends Single {
  /** Rows of the top-up table, as indexes by price. The offer for the first top-up fills it. */
  ChargeObj: Record<number, number | undefined> | undefined;
}
