import { i32, list, names } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A bounty on bosses. */
export class GoldRewardVo extends record({
  id: i32,
  /** Monster templates, and for each the link that is followed when there is none left to kill. */
  bossid: names('monster', list(';')),
  linkid: names('link', list(';')),
  /** For each, the link that leads to him. */
  golink: names('link', list(';')),
  rewardKinds: list(';'),
  rewardParams: list(';'),
}) {}

export const goldRewardTables = { bounties: byKey('Offerarewardyuanbao_1', GoldRewardVo) };

/** The system that opens the bounties. */
export const ID_GOLD_REWARD = 702;
