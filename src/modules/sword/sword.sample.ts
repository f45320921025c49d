import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.SWORD_RATE_UP]: {
    params: () => ({
      equipPos: 241,
      pos: 1,
      level: { addSuccessMagic: 'consumHeavenlyCoin', addSuccessPar: '5000' },
    }),
  },
  [UIEnum.SWORD_TIP]: { params: () => ({ position: 241, kinds: 'consumItem', params: 'I3309001,20' }) },
};
