import type { WindowSamples } from '../../app/gallery/windowSamples';
import { CHAT } from './terms';

export const windowSamples: WindowSamples = {
  ChatFaces: { of: CHAT, clicks: ['btn_expression'], veteranOnly: true },
};
