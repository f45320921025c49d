import { i32, list, names, optionalList, str, u16, u32, u8 } from '../../core/tables/fieldTypes';
import { LinkVo } from '../../core/tables/LinkVo';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbValue } from '../../core/tables/simpleRecords';
import { TaskBaseVo } from '../../core/tables/TaskBaseVo';

/** What the shop that the player carries along sells. */
export class SuishenShopVo extends record({ shopId: str, index: u8, price: i32 }) {}

/** How a rider stands and moves on a mount. */
export class BikeActionVo extends record({ id: str, action: list(';') }) {}

/** What holds for who has been reborn `id` times, and what his next rebirth brings. */
export class ZhuanshengVo extends record(
  {
    id: u16,
    title: str,
    /** The level that he cannot pass; 0 in the last row. */
    kadengji: u32,
    desc: str,
    awardEquips: optionalList(';'),
    /** Branch tasks that lead to the next rebirth, joined by ";". */
    guideTaskIds: names('sideTask', str),
    /** All that his rebirths add. */
    attributeNames: optionalList(';'),
    attributeValues: optionalList(';'),
    /** Highest levels of forging, by the kind of suit, joined by ";". */
    strengthenLimitLv: str,
    castingSoulLimitLv: str,
  },
  {
    propertys: (row) => row.attributeNames.map((key, i) => ({ key, value: Number(row.attributeValues[i]) })),
  },
) {
  /** Endless in the last row. */
  get levelCap(): number {
    return this.kadengji || Infinity;
  }
}

/** Something that is paid for with a top-up. */
export class TopUpVo extends record({
  index: u32,
  /** The price. */
  id: u32,
  diamondNum: u32,
  /** What an offer is worth, in percent of its price; 0 for plain diamonds. */
  rate: u32,
  tags: str,
  /** What it brings besides: a reward code and its parameter. */
  doSomethingMagicName: str,
  doSomethingMagicParam: str,
}) {}

/** The tables of the player's own state, each read when somebody first asks for it. */
export const userTables = {
  /** The game's named settings. */
  gameSet: byKey('unlike_serverConfig_1', TbValue),
  linkVos: byKey('Link_1', LinkVo),
  /** The tasks of the main line. */
  taskVos: byKey('task_task_1', TaskBaseVo),
  suishenShop: byKey('shop_1', SuishenShopVo, 'shopId'),
  bikeAction: byKey('item_bikeaction_1', BikeActionVo),
  zhuanshengVos: byKey('zhuansheng_1', ZhuanshengVo),
  topUpVo: byKey('recharge_1', TopUpVo, 'index'),
};
