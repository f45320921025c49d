import { attributes } from '../../core/tables/derived';
import { list, numeric, str, u32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A step of the dual blades, with what the next one costs. */
export class DualBladesVo extends record(
  {
    id: u32,
    lv: u32,
    /** The star within the level. */
    start: u32,
    propertyNames: list(';'),
    propertyValues: list(';'),
    costmagic: list(';'),
    /** An item and its count. */
    costitem: list(','),
    /** One more attribute, and its value as a fraction. */
    specialEffectmagic: str,
    specialEffectvalue: numeric,
    /** Combat power. */
    battle: u32,
  },
  { propertys: (row) => attributes(row.propertyNames, row.propertyValues) },
) {}

/** A level of the dual blades. */
export class DualBladesContentVo extends record({
  lv: u32,
  name: str,
  /** How the pictures of its stars begin, one for every five stars. */
  icon: list(';'),
  /** How many stars it has. */
  advanced: u32,
  /** The item whose icon stands for it. */
  imgicon: str,
  /** The name of its effect. */
  image: str,
}) {}

export const dualBladesTables = {
  dualblades: byKey('item_shuangRen_1', DualBladesVo, 'lv_start'),
  dualbladescontent: byKey('item_shuangRen_3', DualBladesContentVo, 'lv'),
};
