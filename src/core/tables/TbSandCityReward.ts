import { i32, str } from './fieldTypes';
import { record } from './record';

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
