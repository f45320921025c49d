import type { WindowSamples } from '../../app/gallery/windowSamples';
import { GameRestMediator } from './GameRestMediator';

export const windowSamples: WindowSamples = { GameRest: { type: GameRestMediator } };
