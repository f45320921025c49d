/*
 * Shows the goods of a shop that come in a report of their own, with a countdown and a button to
 * draw new ones for gold. The report lies in the shared `operationActivity` model and
 * `SECRET_SHOP_INFO` announces it, so the page redraws on that event. The first sub-activity is
 * needed only for the refresh, as it holds the price and the id to send.
 */
import type { StringIntKeyValue } from '#proto/base';
import { TEXT_BUY } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import { Lang } from '../../../core/Lang';
import { box, label, list, view } from '../../../kit/display/layout';
import { activityBody, activityHead, cardRow } from '../../../ui/activity/activityLayout';
import { ActivityPage } from '../../../ui/activity/ActivityPage';
import { buyOne, type CardOffer, OfferCard } from '../../../ui/activity/OfferCard';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../../ui/theme';
import { sideButton } from '../../../ui/widgets/controls';
import { countDown } from '../../../ui/widgets/CountDown';
import { currencyOf } from '../../../ui/widgets/currency';

const TEXT_BOUGHT = 3171;
const TIP_REFRESH = 552;

/**
 * The entries are pairs of a shop row's id and a bought mark, not sub-activities, hence the type
 * argument.
 */
export class OADiscountShopRender extends OfferCard<StringIntKeyValue> {
  protected describe({ key, value }: StringIntKeyValue): CardOffer | undefined {
    const row = Global.model.shop.scretShopVos[key];
    // An id that the shop table does not know yields no offer at all.
    if (!row) return undefined;
    // A value of 1 means bought, which changes the label and disables the button together. The old
    // price depends on `rate` instead: with a rate of 0 it is passed as 0.
    const isBought = value === 1;
    return {
      itemId: row.itemId,
      count: row.count,
      name: row.name,
      currency: row.moneyType,
      amount: row.price,
      oldPrice: row.rate > 0 ? row.oldPrice : 0,
      discount: row.rate,
      label: Lang.get(isBought ? TEXT_BOUGHT : TEXT_BUY),
      button: isBought ? 'disabled' : 'plain',
      press: () => buyOne(row),
    };
  }
}

const DistcountShopUI = view(
  'ui.modules.OperationActivity.DistcountShopUI',
  box(pageSize, [
    ...activityHead('bigImage/OperationActivity/mystery.jpg'),
    label({ ...text.caption, text: '下次刷新：', x: gap.edge, y: activityBody.y + 26 }),
    countDown({
      name: 'lb_refreshtime',
      ...text.value,
      color: color.urgent,
      x: 115,
      y: activityBody.y + 26,
      format: (seconds: number) => DateUtils.secondsFormat('h:m:s', seconds),
    }),
    // Its question may have been switched off.
    sideButton({
      name: 'btn_refresh',
      label: '立即刷新',
      singleClick: true,
      right: gap.edge,
      y: activityBody.y + 10,
    }),
    list({ name: 'list_shop', cell: OADiscountShopRender, ...cardRow }),
  ]),
);

/** The mystery shop, whose goods the server draws anew: in its own time, or for gold. */
export class OADiscountShopMediator extends ActivityPage<InstanceType<typeof DistcountShopUI>> {
  override get mdrName() {
    return 'OADiscountShopMediator';
  }

  protected override initMdr() {
    this._view = new DistcountShopUI();
    this._view.btn_refresh.on('click', this, this.refresh);
  }

  protected override registerN() {
    super.registerN();
    this.subscribe(EventEnum.SECRET_SHOP_INFO, this.onUpDateInfo);
  }

  protected onUpDateInfo() {
    const report = Global.model.operationActivity.scretShopInfo;
    // The page may be drawn before a report is there. It then stays as it is until the event
    // brings one.
    if (!report) return;
    // The first entry is no good.
    this._view.list_shop.array = report.shopList.slice(1);
    this._view.lb_refreshtime.until(report.leftTime);
  }

  private refresh() {
    const { tips, operationActivityProxy } = Global.model;
    if (!this.firstSub) return;
    const { mainId, otherparam } = this.firstSub.subData;
    // The price is the second part between commas: "7200,50" gives 50.
    const cost = Number(otherparam.split(',')[1]);
    // The gold is checked after the yes and not before the question, since it may change while the
    // question is open. The request goes out only if both hold.
    tips.showTip(
      TIP_REFRESH,
      (yes) =>
        yes && currencyOf('consumGold').check(cost) && operationActivityProxy.refreshSecretShop(mainId),
      cost,
    );
  }
}
