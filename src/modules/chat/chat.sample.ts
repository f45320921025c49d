import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  ChatFaces: { of: UIEnum.CHAT, clicks: ['btn_expression'], veteranOnly: true },
};
