import type { ShownAttribute } from '../attributes/AttributeModel';
import { NumberUtils } from '../helpers/NumberUtils';
import { attributes, merged } from './derived';
import { i32, list, str } from './fieldTypes';
import { record } from './record';

/** A star of an equipment position: a normal and a super one, each with cost, basic and further attributes. */
export class TbForigingUpstarVo extends record(
  {
    id: i32,
    /** Rebirth level of the equipment. */
    zsLv: i32,
    /** Its position. */
    equipPos: i32,
    /** Star. */
    lv: i32,
    conditionType: str,
    conditionTypePar: str,
    linkId: str,
    consumeMagic: str,
    consumeParam: str,
    /** Equipment that it uses up. */
    consumeEquip: str,
    basicProperty: list(';'),
    basicPropertyValue: list(';'),
    otherProperty: list(';'),
    otherPropertyValue: list(';'),
    consumeMagicSuper: str,
    consumeParamSuper: str,
    consumeEquipSuper: str,
    basicPropertySuper: list(';'),
    basicPropertyValueSuper: list(';'),
    otherPropertySuper: list(';'),
    otherPropertyValueSuper: list(';'),
  },
  {
    propertys0: (row) => attributes(row.basicProperty, row.basicPropertyValue),
    mergePropertys0: (row) => merged(attributes(row.basicProperty, row.basicPropertyValue)),
    propertys1: (row) => attributes(row.otherProperty, row.otherPropertyValue),
    mergePropertys1: (row) => merged(attributes(row.otherProperty, row.otherPropertyValue)),
    propertysSuper0: (row) => attributes(row.basicPropertySuper, row.basicPropertyValueSuper),
    mergePropertysSuper0: (row) => merged(attributes(row.basicPropertySuper, row.basicPropertyValueSuper)),
    propertysSuper1: (row) => attributes(row.otherPropertySuper, row.otherPropertyValueSuper),
    mergePropertysSuper1: (row) => merged(attributes(row.otherPropertySuper, row.otherPropertyValueSuper)),
  },
) {
  /** The value of an attribute in such a list; 0 without it. */
  getPropertyValue(list: readonly ShownAttribute[], key: string): number {
    return NumberUtils.parseInt(list.findLast((one) => one.key === key)?.value ?? 0);
  }
}
