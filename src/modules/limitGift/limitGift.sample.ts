import type { WindowSamples } from '../../app/gallery/windowSamples';
import { LIMITGIFT } from './terms';

export const windowSamples: WindowSamples = { [LIMITGIFT]: { veteranOnly: true } };
