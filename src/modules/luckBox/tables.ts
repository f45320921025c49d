import { str, u32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** Of a box, each with a prize behind it. */
export const CARDS = 12;
/** The `tyep` of the reply to a flip. */
export const REPLY_TO_FLIP = 2;
export const LUCKY_COIN = 'I35040006';

/** What a box's n-th flip costs. */
export class LuckBoxVo extends record({
  num: u32,
  consumItem: str,
  /** Item and count; empty when it is free. */
  consumPar: str,
}) {}

export const luckBoxTables = { luckBoxDic: byKey('item_luckybox_1', LuckBoxVo, 'num') };
