import { attributes } from '../../core/tables/derived';
import { i32, list, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A level of a card, from 1, and how many of its item it takes to reach it. */
export class HandBookVo extends record(
  { key: str, level: i32, cost: i32, magicName: str, magicPar: str },
  { propertys: (row) => attributes(row.magicName, row.magicPar) },
) {}

/** A chapter of the handbook. */
export class HandBookListVo extends record({ id: i32, name: str, listid: list(';') }) {}

/** A card: `id` is its key, `typeitemid` the item that raises it. */
export class HandBookEntryVo extends record({
  id: str,
  name: str,
  typeitemid: names('item', str),
  monsterId: names('monster', str),
}) {}

export const handBookTables = {
  HandBookVos1: byKey('handBook_1', HandBookVo, 'key_level'),
  HandBookListVos1: byKey('handBook_3', HandBookListVo),
  HandBookListVos2: byKey('handBook_4', HandBookEntryVo),
};

export const ID_HANDBOOK = 26_004;
