import { i32, list, lists, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

export class TargetGiftBagVo extends record({
  id: i32,
  /** The condition on which the server gives it. */
  magicId: str,
  magicPar: str,
  /** Seconds on sale. */
  time: i32,
  itemMagicId: list(';'),
  itemMagicPar: lists(';', ','),
  /** What it is worth; its top-up row has what it costs. */
  price: i32,
  name: str,
  desc: str,
}) {}

export const targetGiftBagTables = { targetGiftBagVos: byKey('mubiao_1', TargetGiftBagVo) };

/** With "-" and the id of a pack, the key of its row in the top-up table. */
export const TARGET_GIFT_BAG_BUY = 'e_TargetGiftBagBuy';
