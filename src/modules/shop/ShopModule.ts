import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';
import type { ShopPageParams } from './ShopMediator';
import { shopTabs } from './shopTabs';

const TIP_NO_SUCH_PAGE = 54;

/** An item to point at: alone, or in a link's list, where it may stand behind a value of the link's own. */
type Wanted = string | readonly unknown[] | undefined;

const shopPage = async () => (await import('./ShopMediator')).ShopMediator;

/** The mall, the guild's shop and the points shop. */
export class ShopModule extends UIModule<Wanted> {
  protected override readonly pages = shopTabs.map(() => shopPage);
  /** Its own links lead from tab to tab. */
  protected override readonly turnsOnJump = true;

  override tabHandler(page: number) {
    super.tabHandler(page);
    if (page >= shopTabs.length) Global.model.tips.showTip(TIP_NO_SUCH_PAGE);
  }

  protected override pageParams(page: number): ShopPageParams {
    const [first, item = first] = [this._params].flat();
    return { tab: shopTabs[page], itemId: typeof item === 'string' ? item : undefined };
  }
}
