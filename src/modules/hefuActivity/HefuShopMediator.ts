/*
 * Lists goods as offer cards and shows above them how much of the paying token the player holds.
 * Both are filled from the page's entries on each update, and the token is taken from the first of
 * them.
 */
import { box, list, view } from '../../kit/display/layout';
import { activityBody, activityHead, cardRow } from '../../ui/activity/activityLayout';
import { ActivityPage } from '../../ui/activity/ActivityPage';
import { TokenOfferCard } from '../../ui/activity/OfferCard';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap } from '../../ui/theme';
import { price } from '../../ui/widgets/Price';

const ShopUI = view(
  'ui.modules.HefuActivity.ShopUI',
  box(pageSize, [
    ...activityHead('bigImage/HefuActivity/shop.jpg'),
    price({ name: 'lb_num', caption: '持有：', x: gap.edge, y: activityBody.y + 20 }),
    list({ name: 'list_item', cell: TokenOfferCard, ...cardRow }),
  ]),
);

/** Goods for the merge's tokens. */
export class HefuShopMediator extends ActivityPage<InstanceType<typeof ShopUI>> {
  protected override readonly hearsOnlyOwn = true;

  override get mdrName() {
    return 'HefuShopMediator';
  }

  protected override initMdr() {
    this._view = new ShopUI();
  }

  /** The goods keep their places, so that a second press buys the same. */
  protected onUpDateInfo() {
    const { list_item, lb_num: purse } = this._view;
    list_item.array = this.subs;
    // The purse has room for one token: the first cost of the first offer. If later offers asked
    // for something else, that wouldn't show here.
    const token = this.firstSub?.subData.consumeItems[0];
    // Without offers, or when the first one has no cost, there is no token to count, so the purse
    // is hidden instead of showing an old amount.
    purse.visible = !!token;
    if (token) purse.showHeld(token.id);
  }
}
