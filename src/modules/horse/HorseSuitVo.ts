/*
 * Files suit rows under their ids. The page is fixed at construction, and setData does not compare
 * it with the row's.
 */
import { Dictionary } from '../../core/Dictionary';
import type { TbHorseSuit } from './TbHorseSuit';

/** One constellation of suit nodes. */
export class HorseSuitVo {
  readonly suitDic = new Dictionary<number, TbHorseSuit>();

  constructor(readonly page: number) {}

  setData(row: TbHorseSuit) {
    this.suitDic.set(row.id, row);
  }
}
