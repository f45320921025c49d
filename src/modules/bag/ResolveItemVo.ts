import { i32, list, names, numeric, str, u32 } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** What an item or a piece of equipment gives when it is taken apart. */
export class ResolveItemVo extends record({
  id: u32,
  /** The template that is taken apart. */
  consumparams: names('item', str),
  reward: str,
  /** What one of them gives: an item's id and a count. */
  rewarditem: list(';'),
  openDays: i32,
  costMagic: str,
  costParam: str,
  type: u32,
  subType: u32,
}) {}

/** A group of things that can be taken apart. */
export class ResolveFuncVo extends record({
  id: str,
  name: str,
  itemlist: list(';'),
  openDays: numeric,
  starType: numeric,
  sysid: numeric,
}) {}
