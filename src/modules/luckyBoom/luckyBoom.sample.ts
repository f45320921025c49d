import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { OtherSpecialEquipModule } from './spare/OtherSpecialEquipModule';
import { LUCKYBOOMDROP } from './terms';

export const windowSamples: WindowSamples = {
  [LUCKYBOOMDROP]: {
    params() {
      const { GetRewardList } = Global.model.luckyBoom;
      if (!GetRewardList.length) GetRewardList.push('I0300003');
    },
  },
  LuckyBoomNotice: {
    type: OtherSpecialEquipModule,
    params: () => void (Global.model.luckyBoom.noticeArr = ['一剑<霜寒>', '', 'I0300003']),
  },
};
