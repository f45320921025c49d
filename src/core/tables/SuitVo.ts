import { attributeMap, attributes } from './derived';
import { i32, list, names, str } from './fieldTypes';
import { record } from './record';

/** A suit of equipment. */
export class SuitVo extends record(
  {
    id: i32,
    name: str,
    /** Told when it becomes active. */
    suitInfo: str,
    /** As many pieces make it active. */
    count: i32,
    attributeNames: list(';'),
    attributeValues: list(';'),
    equipId: names('item', str),
    /** "1": a piece of a higher grade at the same place counts, too. */
    canCheckHigh: str,
    /** The suit that it takes the place of. */
    coverID: str,
    specialDescs: list(';'),
    /** Pieces per line where they are listed. */
    Mcount: i32,
  },
  {
    equipIds: (row) => row.equipId.split(';'),
    propertys: (row) => attributes(row.attributeNames, row.attributeValues),
    propertyObj: (row) => attributeMap(row.attributeNames, row.attributeValues),
  },
) {}
