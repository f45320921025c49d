import type { WindowSamples } from '../../app/gallery/windowSamples';
import { MAIN_POSITION_REDPACKET } from './terms';

export const windowSamples: WindowSamples = { [MAIN_POSITION_REDPACKET]: { storiesOnly: true } };
