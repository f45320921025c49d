/*
 * Declares the row shapes of two market tables and binds each to its source, 'market_1' or
 * 'market_2', under the name that readers use.
 */
import { i32, str } from '../../core/tables/fieldTypes';
import { inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

export class TbMarketType extends record({ mainType: i32, mainName: str, subType: i32, subName: str }) {}

export class TbMarketSort extends record({ info: str, skin: str, type: i32 }) {}

export const marketTables = {
  tbMarketTypeList: inOrder('market_1', TbMarketType),
  tbMarketSortList: inOrder('market_2', TbMarketSort),
};
