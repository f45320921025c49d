import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.LUCKYBOOMDROP]: {
    params: () => void Global.model.luckyBoom.GetRewardList.splice(0, Infinity, 'I0300003'),
  },
  [UIEnum.LUCKY_BOOM_NOTICE]: {
    params: () => void (Global.model.luckyBoom.noticeArr = ['一剑<霜寒>', '', 'I0300003']),
  },
};
