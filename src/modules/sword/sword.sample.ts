import type { WindowSamples } from '../../app/gallery/windowSamples';
import { SWORD_TIP, SWORD_RATE_UP } from './terms';

export const windowSamples: WindowSamples = {
  [SWORD_RATE_UP]: {
    params: () => ({
      equipPos: 241,
      pos: 1,
      level: { addSuccessMagic: 'consumHeavenlyCoin', addSuccessPar: '5000' },
    }),
  },
  [SWORD_TIP]: { params: () => ({ position: 241, kinds: 'consumItem', params: 'I3309001,20' }) },
};
