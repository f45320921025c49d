import { list, names, str, u32 } from './fieldTypes';
import { record } from './record';

/** What a piece of equipment is resolved into. Each set has a table of these. */
export class UniverResolveVo extends record({
  id: u32,
  /** The template that is taken apart. */
  consumparams: names('item', str),
  /** What one of them gives: an item's id and a count. */
  rewarditem: list(';'),
}) {}
