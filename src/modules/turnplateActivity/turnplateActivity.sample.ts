/*
 * Gives the gallery the wheel's window by its mediator, without further data.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { TurnplateActivityMediator } from './TurnplateActivityMediator';

export const windowSamples: WindowSamples = { TurnplateActivity: { type: TurnplateActivityMediator } };
