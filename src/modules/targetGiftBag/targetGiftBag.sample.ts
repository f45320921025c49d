/*
 * Puts two packs of the table into the model, so that the window can be shown without a realm.
 */
import { create } from '@bufbuild/protobuf';
import { RewardStatusEnum } from '#proto/base';
import { TargetGiftBagDataSchema } from '#proto/welfare';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { MINUTE } from '../../core/timeUnits';
import { TargetGiftBag } from './terms';

/** The first is bought, the second on sale. */
function offer() {
  const { targetGiftBag } = Global.model;
  const packs = Object.values(targetGiftBag.targetGiftBagVos)
    .slice(0, 2)
    .map(({ id }, i) =>
      create(TargetGiftBagDataSchema, {
        id,
        expireTime: Global.serverTime + (i + 5) * MINUTE,
        rewardEnum: i ? RewardStatusEnum.UNDERWAY : RewardStatusEnum.RECEIVE,
      }),
    );
  // Set directly, as put would leave the bought pack out of activeList, and the window gives a tab
  // only to ids that it has seen there.
  Object.assign(targetGiftBag, { dataList: packs, activeList: packs });
}

export const windowSamples: WindowSamples = { [TargetGiftBag]: { withoutRealm: true, params: offer } };
