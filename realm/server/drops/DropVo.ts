import { i32, list, names, str } from '../../../src/core/tables/fieldTypes';
import { inOrder } from '../../../src/core/tables/readLater';
import { record } from '../../../src/core/tables/record';

export const CERTAIN = 10_000;

/** One throw of the dice when a monster falls. Only the realm reads it. */
export class DropVo extends record({
  /** Its template. */
  monsterId: names('monster', str),
  /** One of these falls, each as likely as another. */
  itemIds: names('item', list(';')),
  /** Of `CERTAIN`. */
  chance: i32,
  /** How many lie in the heap. */
  least: i32,
  most: i32,
}) {}

export const dropTable = inOrder('monster_drop_1', DropVo);
