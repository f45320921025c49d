/*
 * Names the window's one page, whose code is fetched on demand, and denies going back.
 */
import { UIModule } from '../../ui/frame/UIModule';

export class LimitGiftModule extends UIModule {
  protected override readonly pages = [async () => (await import('./LimitGiftMediator')).LimitGiftMediator];

  override get canBack() {
    return false;
  }
}
