import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { GoldGodCountDown } from './GoldGodCountDown';
import { Phase } from './phases';

export const windowSamples: WindowSamples = {
  GoldGodCountDown: { type: GoldGodCountDown, params: () => [Phase.NEXT_WAVE, Global.serverTime + 30_000] },
};
