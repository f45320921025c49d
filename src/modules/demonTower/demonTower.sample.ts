import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.DEMON_TOWER]: {
    params: () => void Object.assign(Global.model.demonTower, { storey: 3, bossStatus: true }),
  },
};
