import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';
import type { ShopPageParams } from './ShopMediator';
import { shopTabs } from './shopTabs';

const TIP_NO_SUCH_PAGE = 54;

const shopPage = async () => (await import('./ShopMediator')).ShopMediator;

/** The mall, the guild's shop and the points shop. A link may name an item to point at, alone or behind its own value. */
export class ShopModule extends UIModule<readonly unknown[] | undefined> {
  protected override readonly pages = shopTabs.map(() => shopPage);

  /** Its own links lead from tab to tab, so it turns the page also while it is open. */
  override jump(page: number, params?: readonly unknown[]) {
    if (!this.isShow) return super.jump(page, params);
    this._params = params;
    this.listIndex = page - 1;
  }

  override tabHandler(page: number) {
    super.tabHandler(page);
    if (page >= shopTabs.length) Global.model.tips.showTip(TIP_NO_SUCH_PAGE);
  }

  protected override pageParams(page: number): ShopPageParams {
    const item = this._params?.at(-1);
    return { tab: shopTabs[page], itemId: typeof item === 'string' ? item : undefined };
  }
}
