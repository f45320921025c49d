import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';
import { ZhuanshengOverMediator } from './ZhuanshengOverMediator';

export const windowSamples: WindowSamples = {
  // It opens only when the realm has answered.
  [UIEnum.ZhuanSheng]: { commands: [] },
  ZhuanShengOver: { type: ZhuanshengOverMediator },
};
