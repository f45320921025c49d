import { attributes, merged } from '../../core/tables/derived';
import { list, str, u32 } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** A star of a bone level in weapon cutting, with what the next one costs. */
export class BoneVo extends record(
  {
    id: u32,
    lv: u32,
    /** The star within the level. */
    start: u32,
    attributeNames: list(';'),
    attributeValues: list(';'),
    magiccost: str,
    costvalue: str,
    image: str,
  },
  {
    magicvalue: (row) => attributes(row.attributeNames, row.attributeValues),
    mergePropertys0: (row) => merged(attributes(row.attributeNames, row.attributeValues)),
    costmagic: (row) => row.magiccost.split(','),
    costitem: (row) => row.costvalue.split(','),
  },
) {}
