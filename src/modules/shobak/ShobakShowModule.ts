import { TIP_NO_SUCH_PAGE } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';
import { hideOnNewMap } from '../../world/scene/hideOnNewMap';

export class ShobakShowModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./ShobakInfoMediator')).ShobakInfoMediator,
    async () => (await import('./ShobakShopMediator')).ShobakShopMediator,
    async () => (await import('./ShobakActRewardMediator')).ShobakActRewardMediator,
  ];

  protected override registerN() {
    hideOnNewMap(this);
  }

  override tabHandler(page: number) {
    super.tabHandler(page);
    if (page >= this.pages.length) Global.model.tips.showTip(TIP_NO_SUCH_PAGE);
  }
}
