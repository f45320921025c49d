import type { WindowSamples } from '../../app/gallery/windowSamples';
import { viewedPlayer } from '../../ui/Wearer';
import { ShengwuMediator } from './ShengwuMediator';

export const windowSamples: WindowSamples = {
  OtherShengwu: { type: ShengwuMediator, params: () => ({ type: 1, wearer: viewedPlayer }) },
};
