import type { WindowSamples } from '../../app/gallery/windowSamples';
import { DailyPreferentialExchangeMediator } from './DailyPreferentialExchangeMediator';

export const windowSamples: WindowSamples = {
  // The tour comes to it by its button.
  DailyPreferentialExchange: { type: DailyPreferentialExchangeMediator, withoutRealm: true },
};
