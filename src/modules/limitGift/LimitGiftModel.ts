import type { IntKeyValue } from '#proto/base';
import { readLater } from '../../core/tables/readLater';
import { limitGiftTables } from './tables';

/** The gift that is on sale for a time. */
export class LimitGiftModel extends readLater(limitGiftTables) {
  /** The server time at which the sale ends. */
  TimeLimit = 0;
  /** A key of `timelimitGift`. */
  shopid = 0;
  /** Purchases, by the id of the good. */
  buyTimeList: Record<string, IntKeyValue | undefined> = {};
}
