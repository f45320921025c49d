import { i32, i8, str } from './fieldTypes';
import { record } from './record';

/** An item of the siege's shop. */
export class TbSandCityExchange extends record({
  id: i32,
  name: str,
  consumeMagicid: str,
  /** Price without discount; empty when there is none. */
  consumeMagic: str,
  /** Price in siege score. */
  consumeMagicAtt: str,
  getMagicid: str,
  /** Item and count. */
  getMagicAtt: str,
  sortid: i8,
}) {
  /** The price in tenths of the full one. */
  get rate() {
    return this.consumeMagic
      ? Math.floor((Number(this.consumeMagicAtt) / Number(this.consumeMagic)) * 10)
      : 10;
  }
}
