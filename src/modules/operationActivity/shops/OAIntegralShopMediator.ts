/*
 * Lists goods that cost points and perhaps a token, above the points and tokens held. `initData`
 * picks the goods the player's VIP level allows and keeps them in `_goods`, which `onUpDateInfo`
 * then shows. A press on a card claims nothing yet: it opens the exchange window with that
 * sub-activity.
 */
import { Global } from '../../../core/Global';
import { box, label, list, view } from '../../../kit/display/layout';
import { activityBody, activityHead, cardRow } from '../../../ui/activity/activityLayout';
import { type ActivityChoice, ActivityPage } from '../../../ui/activity/ActivityPage';
import type { SubState } from '../../../ui/activity/claims';
import { type CardOffer, claimedOffer, LIMITED, OfferCard } from '../../../ui/activity/OfferCard';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { gap, text } from '../../../ui/theme';
import { UIManager } from '../../../ui/UIManager';
import { ClaimStatus } from '../../../ui/widgets/ClaimButton';
import { price } from '../../../ui/widgets/Price';
import { OPERATION_EXCHANGE } from '../terms';
import { integralTerms } from './integralTerms';

export class OAIntegralShopRender extends OfferCard {
  protected describe(sub: SubState): CardOffer {
    // The second limit is taken out, so that what remains can be spread into the offer as its
    // cost. Being spread after `offer`, the cost wins. The `limit` line is blanked, and a mark
    // stands in for it when either limit is above 0.
    const { secondLimit, ...cost } = integralTerms(sub);
    const offer = claimedOffer(sub);
    return {
      ...offer,
      ...cost,
      limit: undefined,
      mark: sub.subData.receiveCount > 0 || secondLimit > 0 ? LIMITED : undefined,
      // Its question tells what is short.
      button: sub.status === ClaimStatus.RUNNING ? 'plain' : offer.button,
      press: () => UIManager.show(OPERATION_EXCHANGE, sub),
    };
  }
}

const IntegralShopUI = view(
  'ui.modules.OperationActivity.IntegralShopUI',
  box(pageSize, [
    ...activityHead('bigImage/OperationActivity/points.jpg'),
    label({ ...text.caption, text: '可用积分：', x: gap.edge, y: activityBody.y + 22 }),
    label({ name: 'lb_integralnum', ...text.value, x: 115, y: activityBody.y + 22 }),
    price({ name: 'lb_money', caption: '感恩币：', x: 232, y: activityBody.y + 20 }),
    list({ name: 'list_shop', cell: OAIntegralShopRender, ...cardRow }),
  ]),
);

/** Goods for the event's points and a token. Some are only for higher VIP levels. */
export class OAIntegralShopMediator extends ActivityPage<InstanceType<typeof IntegralShopUI>> {
  /**
   * Empty until `initData` has run, so a redraw before that shows no goods.
   */
  private _goods: readonly SubState[] = [];

  override get mdrName() {
    return 'OAIntegralShopMediator';
  }

  protected override initMdr() {
    this._view = new IntegralShopUI();
  }

  protected override initData(choice: ActivityChoice) {
    super.initData(choice);
    // A player of VIP level 3 sees goods marked 0 to 3, but not those marked 4. A blank
    // `clientParam` counts as 0 and passes.
    this._goods = this.subs.filter(
      ({ subData }) => Number(subData.clientParam) <= Global.model.user.data.vipLv,
    );
  }

  protected onUpDateInfo() {
    const { _view: ui } = this;
    // The token is read from `firstSub` and not from `_goods`, so the purse does not depend on the
    // VIP level.
    const token = this.firstSub?.subData.consumeItems[0];
    ui.lb_integralnum.text = String(this._panelVo.count);
    ui.lb_money.visible = !!token;
    if (token) ui.lb_money.showHeld(token.id);
    ui.list_shop.array = this._goods;
  }
}
