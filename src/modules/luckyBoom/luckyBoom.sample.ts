import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { LUCKYBOOMDROP, LUCKY_BOOM_NOTICE } from './terms';

export const windowSamples: WindowSamples = {
  [LUCKYBOOMDROP]: {
    params: () => void Global.model.luckyBoom.GetRewardList.splice(0, Infinity, 'I0300003'),
  },
  [LUCKY_BOOM_NOTICE]: {
    params: () => void (Global.model.luckyBoom.noticeArr = ['一剑<霜寒>', '', 'I0300003']),
  },
};
