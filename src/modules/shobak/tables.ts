import { i32, i8, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** Rewards of a stage of the castle siege, in three tiers. */
export class TbSandCityReward extends record({
  id: i32,
  /** Requirements, with their values; empty: always open. */
  openMagic: str,
  openPar: str,
  rewardMagic1: str,
  /** Items and counts. */
  rewardPar1: str,
  rewardMagic2: str,
  rewardPar2: str,
  rewardMagic3: str,
  rewardPar3: str,
}) {}

/** An item of the siege's shop. */
export class TbSandCityExchange extends record({
  id: i32,
  name: str,
  consumeMagicid: str,
  /** Price without discount; empty when there is none. */
  consumeMagic: str,
  /** Price in siege score. */
  consumeMagicAtt: str,
  getMagicid: str,
  /** Item and count. */
  getMagicAtt: str,
  sortid: i8,
}) {
  /** The price in tenths of the full one. */
  get rate() {
    return this.consumeMagic
      ? Math.floor((Number(this.consumeMagicAtt) / Number(this.consumeMagic)) * 10)
      : 10;
  }
}

export const shobakTables = {
  tbSandCityRewardData: byKey('sandCity_2', TbSandCityReward),
  tbSandCityExchangeData: byKey('sandCity_1', TbSandCityExchange),
};
