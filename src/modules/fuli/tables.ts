import { i32, list, lists, str } from '../../core/tables/fieldTypes';
import { byKey, inOrder } from '../../core/tables/readLater';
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

/** What can be had back of something that was missed, for one band of levels: plainly, or as a VIP. */
export class ResourceVo extends record({
  id: i32,
  taskType: i32,
  par: str,
  name: str,
  level: i32,
  basisTypes: list(';'),
  basisParam: lists(';', ','),
  basisBack: str,
  basisBackParam: str,
  vipTypes: list(';'),
  vipParam: lists(';', ','),
  vipBack: str,
  vipBackParam: str,
}) {}

export const fuliTables = {
  dayPacks: byKey('fuli_1', PackVo),
  weekPacks: byKey('fuli_2', PackVo),
  resources: inOrder('fuli_4', ResourceVo),
};

export const ID_FULI = 27_000;
