/*
 * Sells bags for a currency, one card for each sub-activity, below a purse with the gold held.
 * `describe` turns a sub-activity into an offer: the limit and the button come from
 * `claimedOffer`, and name, price and discount are laid over it.
 */
import { TEXT_BUY } from '../../../core/commonWords';
import { Global } from '../../../core/Global';
import { box, list, view } from '../../../kit/display/layout';
import { activityBody, activityHead, cardRow } from '../../../ui/activity/activityLayout';
import { ActivityPage } from '../../../ui/activity/ActivityPage';
import { claimSub, type SubState } from '../../../ui/activity/claims';
import { type CardOffer, claimedOffer, OfferCard, payForCard } from '../../../ui/activity/OfferCard';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { gap } from '../../../ui/theme';
import { price } from '../../../ui/widgets/Price';

const TEXT_TAKEN = 3033;

export class OAFudaiShopRender extends OfferCard {
  protected describe(sub: SubState): CardOffer {
    const { awardItems, consumes, consumePars, otherparam, clientParam } = sub.subData;
    // The first award alone names the card, though all of them go into `payForCard`. Without an
    // award the name stays undefined.
    const [bag] = awardItems;
    const [currency] = consumes;
    // The figure is text and belongs to the first currency in `consumes`, so the two must be read
    // from the same position.
    const amount = Number(consumePars[0][0]);
    const percent = Number(clientParam);
    return {
      ...claimedOffer(sub, '限 购：', [TEXT_BUY, TEXT_TAKEN]),
      name: bag && `${Global.model.props.getPropVoByID(bag.id)?.name ?? ''}×${bag.count}`,
      currency,
      amount,
      oldPrice: Number(otherparam),
      // 80 reads "8折", and 85 "85折".
      discount: percent % 10 ? percent : percent / 10,
      // The claim is handed over as a callback, which leaves its moment to `payForCard`. Paying
      // uses the same `amount` that the card shows.
      press: () => payForCard(currency, amount, awardItems, () => claimSub(sub)),
    };
  }
}

const FudaiShopUI = view(
  'ui.modules.OperationActivity.FudaiShopUI',
  box(pageSize, [
    ...activityHead('bigImage/OperationActivity/bags.jpg'),
    price({ name: 'purse', caption: '我的元宝：', x: gap.edge, y: activityBody.y + 20 }),
    list({ name: 'list_icon', cell: OAFudaiShopRender, ...cardRow }),
  ]),
);

/** Lucky bags for gold. */
export class OAFudaiShopMediator extends ActivityPage<InstanceType<typeof FudaiShopUI>> {
  override get mdrName() {
    return 'OAFudaiShopMediator';
  }

  protected override initMdr() {
    this._view = new FudaiShopUI();
    this._view.purse.showHeld('consumGold');
  }

  protected onUpDateInfo() {
    this._view.list_icon.array = this.subs;
  }
}
