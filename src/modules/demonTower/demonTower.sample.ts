import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { DEMON_TOWER } from './terms';

export const windowSamples: WindowSamples = {
  [DEMON_TOWER]: {
    params: () => void Object.assign(Global.model.demonTower, { storey: 3, bossStatus: true }),
  },
};
