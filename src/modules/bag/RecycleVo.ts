import { i8, list } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** The worth that tooltips show, by a piece's grade (`lv`) and slot: kinds of rewards, and an amount for each. */
export class RecycleVo extends record({
  id: i8,
  lv: i8,
  pos: list(';'),
  rewardname: list(';'),
  reward: list(';'),
}) {}
