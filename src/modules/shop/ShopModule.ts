import { TIP_NO_SUCH_PAGE } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';
import type { ShopPageParams } from './ShopMediator';
import { shopTabs } from './shopTabs';

/** An item to point at: alone, or in a link's list, where it may stand beside other values. */
type Wanted = string | readonly unknown[] | undefined;

/** The ids of items and equipment begin with a letter. */
const isItemId = (value: unknown): value is string => typeof value === 'string' && /^[A-Z]/.test(value);

const shopPage = async () => (await import('./ShopMediator')).ShopMediator;

/** The mall, the guild's shop and the points shop. */
export class ShopModule extends UIModule<Wanted> {
  protected override readonly pages = shopTabs.map(() => shopPage);

  override tabHandler(page: number) {
    super.tabHandler(page);
    if (page >= shopTabs.length) Global.model.tips.showTip(TIP_NO_SUCH_PAGE);
  }

  protected override pageParams(page: number): ShopPageParams {
    return { tab: shopTabs[page], wanted: [this._params].flat().filter(isItemId) };
  }
}
