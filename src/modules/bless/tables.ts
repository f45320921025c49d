import { i32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** The day's n-th blessing: its price in gold, and what it yields. */
export class BlessVo extends record({ id: i32, cost: i32, amount: i32 }) {
  /** Of a blessing with experience, which grows with the player. */
  expAt(lv: number) {
    return this.amount * lv;
  }
}

export const blessTables = {
  /** These yield money, before luck multiplies it. */
  moneyRows: byKey('fuli_bless_1', BlessVo),
  /** These yield experience, so much for each level of the player. */
  expRows: byKey('fuli_bless_2', BlessVo),
};

/** Asked before a blessing that costs gold. */
export const TIP_BLESS = 51_121;
export const ID_BLESS = 27_003;
