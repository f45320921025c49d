import { box, list, view } from '../../../kit/display/layout';
import { activityBody, activityHead, cardRow } from '../../../ui/activity/activityLayout';
import { ActivityPage } from '../../../ui/activity/ActivityPage';
import { TokenOfferCard } from '../../../ui/activity/OfferCard';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { gap } from '../../../ui/theme';
import { price } from '../../../ui/widgets/Price';
import { mouse_gold, mouse_silver } from '../terms';

const y = activityBody.y + 20;

const ExchangeShopUI = view(
  'ui.modules.OperationActivity.ExchangeShopUI',
  box(pageSize, [
    ...activityHead('bigImage/OperationActivity/exchange.jpg'),
    price({ name: 'lb_goldnum', caption: '金鼠令：', x: gap.edge, y }),
    price({ name: 'lb_silvernum', caption: '银鼠令：', x: 232, y }),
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
    ui.lb_goldnum.showHeld(mouse_gold);
    ui.lb_silvernum.showHeld(mouse_silver);
  }

  protected onUpDateInfo() {
    this._view.list_item.array = this.subs;
  }
}
