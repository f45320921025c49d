import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { RuneDetailMediator } from './RuneDetailMediator';
import { RuneItemListMediator } from './RuneItemListMediator';
import { RuneResolveMediator } from './RuneResolveMediator';

export const windowSamples: WindowSamples = {
  RuneChoice: { type: RuneItemListMediator, params: () => Global.model.rune.slots[0] },
  RuneDetail: { type: RuneDetailMediator },
  RuneResolve: { type: RuneResolveMediator },
};
