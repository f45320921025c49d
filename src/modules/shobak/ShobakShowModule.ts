import { TIP_NO_SUCH_PAGE } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';

export class ShobakShowModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./ShobakInfoMediator')).ShobakInfoMediator,
    async () => (await import('./ShobakShopMediator')).ShobakShopMediator,
    async () => (await import('./ShobakActRewardMediator')).ShobakActRewardMediator,
  ];

  override tabHandler(page: number) {
    super.tabHandler(page);
    if (page >= this.pages.length) Global.model.tips.showTip(TIP_NO_SUCH_PAGE);
  }
}
