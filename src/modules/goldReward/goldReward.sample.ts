import { create } from '@bufbuild/protobuf';
import { RewardStatusEnum } from '#proto/base';
import { SC2330_GetYBRewardInfoSchema } from '#proto/common';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { GOLD_REWARD_TIP } from './terms';

export const windowSamples: WindowSamples = { [GOLD_REWARD_TIP]: { params: wantSomebody } };

/** Whatever the map, the tip has somebody to list until the page is left. */
function wantSomebody() {
  const { goldReward, scene } = Global.model;
  const value = Object.keys(scene.monsterTemps)
    .slice(0, 2)
    .map((id) => ({ id, isKill: false, rewards: [{ of: 'gold', count: 24 }] }));
  Object.defineProperty(goldReward, 'monsterList', {
    value,
    configurable: true,
    enumerable: true,
    writable: true,
  });
}

/** One that is paid, one that is due, and others whose bosses are at large. */
export const told: Told = () => {
  const { NORECEIVE, RECEIVE } = RewardStatusEnum;
  const vo = Object.values(Global.model.goldReward.bounties).map(({ id, bossid }, i) => ({
    id,
    killsMonsterId: bossid.slice(i > 1 ? 1 : 0),
    rewardStatus: [RECEIVE, NORECEIVE][i],
  }));
  return [create(SC2330_GetYBRewardInfoSchema, { vo })];
};
