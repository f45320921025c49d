/*
 * Lists the gallery's samples: the window under its own key without commands, and two mediators by
 * type, the start page marked as `withoutRealm`.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';
import { ZhuanshengOverMediator } from './ZhuanshengOverMediator';
import { ZhuanshengStartMediator } from './ZhuanshengStartMediator';

export const windowSamples: WindowSamples = {
  // It opens only when the realm has answered.
  [UIEnum.ZhuanSheng]: { commands: [] },
  ZhuanShengStart: { type: ZhuanshengStartMediator, withoutRealm: true },
  ZhuanShengOver: { type: ZhuanshengOverMediator },
};
