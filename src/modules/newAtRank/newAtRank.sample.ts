import type { WindowSamples } from '../../app/gallery/windowSamples';
import { ShobakActiveMediator } from './ShobakActiveMediator';

export const windowSamples: WindowSamples = {
  SiegeIntroduction: { type: ShobakActiveMediator, withoutRealm: true },
};
