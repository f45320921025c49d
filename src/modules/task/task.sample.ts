import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';
import { MainPhoneTaskUpLvPro } from './MainPhoneTaskUpLvPro';

export const windowSamples: WindowSamples = {
  [UIEnum.TASK_ZX_AWARD]: { params: () => ['ZX4101'] },
  WaysToLevel: {
    type: MainPhoneTaskUpLvPro,
    params: () => 'btnFont_yewaishaguai,1700;btnFont_xuanshangrenwu,18',
  },
};
