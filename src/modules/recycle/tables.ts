import { i8, list } from '../../core/tables/fieldTypes';
import { byKey, inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbContent } from '../../core/tables/simpleRecords';

/** What a piece's tooltip says that recycling gives, by its grade (`lv`) and first slot. */
class RecycleVo extends record({
  id: i8,
  lv: i8,
  pos: list(';'),
  rewardname: list(';'),
  reward: list(';'),
}) {}

/** What recycling gives, by a piece's rebirth level (`lv`) and quality. "e_AddPlayerExp" stands for stones here. */
export class RecycleVoNew extends record({
  id: i8,
  lv: i8,
  quality: i8,
  rewardname: list(';'),
  reward: list(';'),
}) {}

export const recycleTables = {
  recycle: inOrder('item_recycle_1', RecycleVo),
  recycleNew: byKey('item_recycle_7', RecycleVoNew, 'lv_quality'),
  /** Limits: lists of numbers by the rows of the window's menus. */
  recyclecontent1: byKey('item_recycle_8', TbContent),
};
