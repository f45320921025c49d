import { attributes, merged } from './derived';
import { i32, list, numeric, str } from './fieldTypes';
import { record } from './record';

/** A course of tasks. */
export class TbCourse extends record(
  {
    id: i32,
    name: str,
    /** What finishes it. */
    progress: i32,
    /** Attributes that it gives. */
    magicName: list(';'),
    magicPar: list(';'),
    res: str,
    systemRido: i32,
    /** The course before it. */
    lastId: numeric,
  },
  {
    propertys: (row) => attributes(row.magicName, row.magicPar),
    mergePropertys: (row) => merged(attributes(row.magicName, row.magicPar)),
  },
) {}
