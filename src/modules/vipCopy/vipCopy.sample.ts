/*
 * Provides states in which the windows, strips and trackers of the VIP trial can be displayed
 * without playing. An entry gives the parameters of a window or names a class with the dungeon
 * around it, while `told` supplies the server message with the player's progress.
 */
import { create } from '@bufbuild/protobuf';
import { ResultTypeEnum } from '#proto/base';
import { SC490_OpenVipTrialPanelSchema } from '#proto/vip';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { inDungeon } from '../../ui/testing/inDungeon';
import { VipCopyDunTipMediator } from './notices';
import { VIP_COPY_RESULT, writeStage } from './terms';
import { TrialCopyTrackMediator } from './TrialCopyTrackMediator';

/**
 * A key that is a window's name needs only parameters. `of` shows the same window a second time
 * under another key, here for the failure. `writeStage(1, 2, true)` gives "1,2,1", floor 1 and
 * stage 2 with a shield.
 */
export const windowSamples: WindowSamples = {
  [VIP_COPY_RESULT]: { params: () => [ResultTypeEnum.SUCCESS, [{ id: 'I0200001', result: 6 }]] },
  VipCopyFailure: { of: VIP_COPY_RESULT, params: () => [ResultTypeEnum.FAILURE, []] },
  VipCopyTrack: {
    type: TrialCopyTrackMediator,
    ...inDungeon(GameEnum.MAP_COPY_TYPE_TRIAL, { extraParam: writeStage(1, 2, true) }),
  },
  TrialBossTrack: {
    type: TrialCopyTrackMediator,
    ...inDungeon(GameEnum.MAP_COPY_TYPE_TRIAL, { extraParam: '' }, () => {
      const { tabBase, trialCopy } = Global.model;
      // Takes the first row and not a fixed id, so the sample does not depend on the table's
      // numbering. The table needs at least one row, or reading `id` throws.
      trialCopy.curTrialCopyId = Object.values(tabBase.tbTrialCopyData)[0].id;
    }),
  },
  VipCopyDunTip: { type: VipCopyDunTipMediator },
};

/** Of the first floor he has done more than half, and taken the first reward. */
export const told: Told = () => [
  create(SC490_OpenVipTrialPanelSchema, { vipTrialData: [{ ceng: 1, guanka: 7, receiveId: [3] }] }),
];
