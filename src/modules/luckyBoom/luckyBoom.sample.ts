/*
 * Gives the gallery a drop to show, a notice of another player's drop, and the server messages
 * that fill the main window.
 */
import { create } from '@bufbuild/protobuf';
import { SC333_LuckyBoomIconSchema, SC334_LuckyBoomOpenPanelSchema } from '#proto/luckyboom';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { OtherSpecialEquipModule } from './spare/OtherSpecialEquipModule';
import { LUCKYBOOMDROP } from './terms';

export const windowSamples: WindowSamples = {
  [LUCKYBOOMDROP]: {
    params() {
      const { GetRewardList } = Global.model.luckyBoom;
      // Added only to an empty list, so drops that already wait keep their place.
      if (!GetRewardList.length) GetRewardList.push('I0300003');
    },
  },
  LuckyBoomNotice: {
    type: OtherSpecialEquipModule,
    // The angle brackets in the name show whether it survives being put into html.
    params: () => void (Global.model.luckyBoom.noticeArr = ['一剑<霜寒>', '', 'I0300003']),
  },
};

/** Two drops are still to come, and one has come. */
export const told: Told = () => [
  create(SC333_LuckyBoomIconSchema, { count: 2, energy: 40, dayMaxCount: 5, earned: 3 }),
  create(SC334_LuckyBoomOpenPanelSchema, { count: 2, energy: 40, todayRewardList: ['I0300003'] }),
];
