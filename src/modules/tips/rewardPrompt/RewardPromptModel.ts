/*
 * Picks from the reward prompt table the rows that have something to show now.
 */
import { Single, single } from '../../../core/single';
import { HongdianManager } from '../../../ui/hongdian/HongdianManager';
import { type RewardPromptVo, tipTables } from '../tables';

export class RewardPromptModel extends Single {
  static get instance(): RewardPromptModel {
    return single(RewardPromptModel);
  }

  get rewardPromptVos(): RewardPromptVo[] {
    return tipTables.rewardPrompts;
  }

  /** Those whose red dot is lit. */
  get rewardPromptArr(): RewardPromptVo[] {
    // Dots are checked at each read, so whoever keeps the array has a snapshot.
    return this.rewardPromptVos.filter(({ id }) => HongdianManager.instance.checkIsShowHongDian(id));
  }
}
