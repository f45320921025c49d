import { i32, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A pack of the day, or of the week. */
export class PackVo extends record({
  id: i32,
  name: str,
  /** In gold; 0 for a gift. */
  price: i32,
  oldPrice: i32,
  buyNum: i32,
  rewardMagic: str,
  rewardParam: str,
}) {}

export const fuliTables = {
  dayPacks: byKey('fuli_1', PackVo),
  weekPacks: byKey('fuli_2', PackVo),
};

export const ID_FULI = 27_000;
