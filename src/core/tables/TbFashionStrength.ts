import { AttributeModel } from '../attributes/AttributeModel';
import { attributeMap, attributes } from './derived';
import { i32, list, str } from './fieldTypes';
import { record } from './record';

/** A star of an appearance: what it costs and gives. */
export class TbFashionStrength extends record(
  {
    id: i32,
    /** Its `TbFanshionType`. */
    itemId: str,
    /** 1 is what activating it gives. */
    level: i32,
    consumeMagic: str,
    /** Item and count. */
    consumeMagicid: str,
    getMagic: str,
    getMagicid: str,
    specialMagic: list(';'),
    specialMagicid: list(';'),
    bestMagic: list(';'),
    bestMagicid: list(';'),
    /** Lines of the best attributes. */
    bestMagicDesc: str,
    /** Lines of the special effects. */
    specialMagicDesc: str,
  },
  {
    basePropertys: (row) => attributes(row.getMagic, row.getMagicid),
    basePropertysObj: (row) => attributeMap(row.getMagic, row.getMagicid),
    specialMagicPropertys: (row) => texts(row.specialMagic, row.specialMagicid),
    highMagicPropertys: (row) => texts(row.bestMagic, row.bestMagicid),
    greatDescs: (row) => (row.bestMagicDesc ? row.bestMagicDesc.split(';') : []),
    specialDescs: (row) => (row.specialMagicDesc ? row.specialMagicDesc.split(';') : []),
  },
) {
  get consumeId() {
    return this.consumeMagicid.split(',')[0];
  }

  get consumeNum() {
    return Number(this.consumeMagicid.split(',')[1]);
  }
}

function texts(names: string[], values: string[]) {
  return AttributeModel.instance.formatPropertyStringObj(names, values);
}
