import { Global } from '../Global';
import { attributes } from './derived';
import { i32, list, str } from './fieldTypes';
import { record } from './record';

/** A suit of legend equipment. Its stages are lists at "#", one entry per stage. */
export class TbLegendEquipSuit extends record(
  {
    id: i32,
    zsLv: i32,
    quality: i32,
    type: i32,
    suitName: str,
    /** Pieces that reach a stage. */
    needCounts: str,
    propertyMagic: str,
    propertyParam: str,
    buffId: str,
    buffEffect: str,
    buffDesc: str,
    /** Name and icon. */
    buffInfo: list(';'),
  },
  {
    suitPropertys: (row) => {
      const names = row.propertyMagic.split('#');
      const values = row.propertyParam.split('#');
      return row.needCounts.split('#').map((count, i) => ({
        count: Number(count),
        propertys: attributes(names[i] ?? '', values[i] ?? ''),
      }));
    },
  },
) {
  get color() {
    return Global.model.props.color[this.quality] ?? '';
  }
}
