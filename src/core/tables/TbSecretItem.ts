import { attributes } from './derived';
import { i32, i8, str } from './fieldTypes';
import { record } from './record';

/** A book of a secret skill. */
export class TbSecretItem extends record(
  {
    id: str,
    type: i8,
    /** 1: the middle box, 2: the senior box. */
    grade: i8,
    attributeMagic: str,
    attributeParam: str,
    /** Combat power beyond that of its attributes. */
    fight: i32,
  },
  {
    propertys: (row) => attributes(row.attributeMagic, row.attributeParam),
  },
) {}
