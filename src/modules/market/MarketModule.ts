/*
 * Gives the module its single page, whose code is imported on demand.
 */
import { UIModule } from '../../ui/frame/UIModule';

export class MarketModule extends UIModule {
  protected override readonly pages = [async () => (await import('./MarketMainMediato')).MarketMainMediato];
}
