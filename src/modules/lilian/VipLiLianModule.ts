/*
 * A window with one page, whose code is imported on demand.
 */
import { UIModule } from '../../ui/frame/UIModule';

export class VipLiLianModule extends UIModule {
  protected override readonly pages = [async () => (await import('./LilianMediator')).LilianMediator];
}
