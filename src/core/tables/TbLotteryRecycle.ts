import { i32, str } from './fieldTypes';
import { record } from './record';

/** What an item of the lottery can be given back for. */
export class TbLotteryRecycle extends record({
  id: i32,
  /** The lottery. */
  tab: i32,
  consumeMagicId: str,
  /** Item and count. */
  consumeMagicAtt: str,
  /** Item and count. */
  getMagicAtt: str,
}) {
  get costItemID() {
    return this.consumeMagicAtt.split(',')[0];
  }

  get getItemNum() {
    return Number(this.getMagicAtt.split(',')[1]);
  }
}
