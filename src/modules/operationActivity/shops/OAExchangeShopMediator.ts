/*
 * Shows two purses above a list of goods that are paid for with tokens. The purses are set up
 * once, when the view is made, and updates touch just the list. The cards themselves are the
 * shared `TokenOfferCard`, which gets the sub-activities as they are.
 */
import { box, list, view } from '../../../kit/display/layout';
import { activityBody, activityHead, cardRow } from '../../../ui/activity/activityLayout';
import { ActivityPage } from '../../../ui/activity/ActivityPage';
import { TokenOfferCard } from '../../../ui/activity/OfferCard';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { gap } from '../../../ui/theme';
import { currencyOf } from '../../../ui/widgets/currency';
import { type Price, price } from '../../../ui/widgets/Price';
import { mouse_gold, mouse_silver } from '../terms';

/**
 * Keeps both purses on one line, 20 below the top of the body.
 */
const y = activityBody.y + 20;

const ExchangeShopUI = view(
  'ui.modules.OperationActivity.ExchangeShopUI',
  box(pageSize, [
    ...activityHead('bigImage/OperationActivity/exchange.jpg'),
    price({ name: 'lb_goldnum', x: gap.edge, y }),
    price({ name: 'lb_silvernum', x: 232, y }),
    list({ name: 'list_item', cell: TokenOfferCard, ...cardRow }),
  ]),
);

/** Goods for two kinds of tokens. */
export class OAExchangeShopMediator extends ActivityPage<InstanceType<typeof ExchangeShopUI>> {
  override get mdrName() {
    return 'OAExchangeShopMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new ExchangeShopUI());
    // The caption takes the token's name from `currencyOf`, so it follows the token that is passed
    // in.
    const show = (purse: Price, token: string) => {
      purse.caption = `${currencyOf(token).name}：`;
      purse.showHeld(token);
    };
    show(ui.lb_goldnum, mouse_gold);
    show(ui.lb_silvernum, mouse_silver);
  }

  protected onUpDateInfo() {
    this._view.list_item.array = this.subs;
  }
}
