import type { WindowSamples } from '../../app/gallery/windowSamples';
import { RuneDetailMediator } from './RuneDetailMediator';
import { RuneItemListMediator } from './RuneItemListMediator';
import { RuneResolveMediator } from './RuneResolveMediator';

export const windowSamples: WindowSamples = {
  RuneChoice: { type: RuneItemListMediator },
  RuneDetail: { type: RuneDetailMediator },
  RuneResolve: { type: RuneResolveMediator },
};
