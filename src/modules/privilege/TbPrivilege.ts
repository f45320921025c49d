import { attributes, merged } from '../../core/tables/derived';
import { i32, numeric, str } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** A privilege card; type 0 is all of them together. */
export class TbPrivilege extends record(
  {
    type: i32,
    name: str,
    buyMagicAttr: str,
    /** Price. */
    buyMagicParam: numeric,
    day: i32,
    magicName1: str,
    magicPar1: str,
    dayRewardMagic: str,
    dayReward: str,
    farRecycle: i32,
    farBag: i32,
    autoRecycle: i32,
    oneClickSweep: i32,
    autoVipTask: i32,
    oneKeyBountyTask: i32,
    levelEfficiency: i32,
    addLuckyBoom: i32,
    privilegeBoss: i32,
    /** In ten-thousandths. */
    addExp: i32,
    /** Pictures of its description and of its end. */
    specialPng: str,
    discount: i32,
    /** The good of the top-up table that buys it. */
    rechargeId: i32,
  },
  {
    propertys: (row) => attributes(row.magicName1, row.magicPar1),
    mergePropertys: (row) => merged(attributes(row.magicName1, row.magicPar1)),
  },
) {}
