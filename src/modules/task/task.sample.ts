import type { WindowSamples } from '../../app/gallery/windowSamples';
import { MainPhoneTaskUpLvPro } from './MainPhoneTaskUpLvPro';
import { TASK_ZX_AWARD } from './terms';

export const windowSamples: WindowSamples = {
  [TASK_ZX_AWARD]: { params: () => ['ZX4101'] },
  WaysToLevel: {
    type: MainPhoneTaskUpLvPro,
    params: () => 'btnFont_yewaishaguai,1700;btnFont_xuanshangrenwu,18',
  },
};
