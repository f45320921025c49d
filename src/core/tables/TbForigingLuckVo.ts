import { attributes, merged } from './derived';
import { i32, list, str } from './fieldTypes';
import { record } from './record';

/** A luck level of an equipment position. */
export class TbForigingLuckVo extends record(
  {
    /** Rebirth level of the equipment. */
    zsLv: i32,
    equipPos: i32,
    lv: i32,
    conditionType: str,
    conditionTypePar: str,
    linkId: list(';'),
    /** What the next level costs. */
    parameterStr: str,
    materialsPar: str,
    MagicPropertyId: list(';'),
    MagicPropertyPar: list(';'),
  },
  {
    propertys0: (row) => attributes(row.MagicPropertyId, row.MagicPropertyPar),
    mergePropertys0: (row) => merged(attributes(row.MagicPropertyId, row.MagicPropertyPar)),
  },
) {}
