/*
 * Offers `GameRestMediator` to the gallery as the sample `GameRest`.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { GameRestMediator } from './GameRestMediator';

export const windowSamples: WindowSamples = { GameRest: { type: GameRestMediator } };
