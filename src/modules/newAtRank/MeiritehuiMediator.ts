/*
 * Shows today's special offers as cards on a page of the activity window and handles their
 * purchase. The page draws the goods it already knows, asks the server for the activity, and draws
 * again whenever the purchase counts change. Each card turns its row and the counts into a
 * description, and a press runs through the checks in `buy` before anything is bought.
 */
import { TEXT_BUY, TIP_SOLD_OUT } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, image, list, view } from '../../kit/display/layout';
import { cardRow } from '../../ui/activity/activityLayout';
import { goTopUp } from '../../ui/activity/claims';
import { buyOne, type CardOffer, OfferCard } from '../../ui/activity/OfferCard';
import { MainId } from '../../ui/activity/terms';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { UIBase } from '../../ui/UIBase';
import type { MeiritehuiVo } from '../shop/tables';

const TIP_NOBLE = 601;

export class MeiritehuiItem extends OfferCard<MeiritehuiVo> {
  /**
   * A price of 0 makes the offer free and changes both label and button style. With 2 of 5 left
   * the limit reads "2/5"; at 0 left the button is grey whatever the price.
   */
  protected describe(row: MeiritehuiVo): CardOffer {
    const { itemId, count, name, moneyType, price: amount, oldPrice, rate } = row;
    const [left, limit] = Global.model.shop.getMeiritehuiCounts(row);
    const offered = amount ? 'plain' : 'free';
    return {
      itemId,
      count,
      name,
      amount,
      oldPrice,
      currency: moneyType,
      discount: rate,
      limit: {
        caption: '限 购：',
        text: `${left}/${limit}`,
        isUsedUp: left <= 0,
      },
      label: amount ? Lang.get(TEXT_BUY) : '免费领取',
      button: left > 0 ? offered : 'grey',
      // Keeps the count from when the card was drawn, so the list has to be drawn again after a
      // purchase. A grey button still comes here, and `buy` then explains why.
      press: () => buy(row, left),
    };
  }
}

/**
 * The order decides which tip is seen: too low a noble rank comes before sold out. A row asking
 * for rank 3 stops a player of rank 2, who may go on to top up, and lets rank 3 pass. Only goods
 * of the `LIMIT_SHOP` type are stopped by the count here.
 */
function buy(row: MeiritehuiVo, left: number) {
  const { tips, user } = Global.model;
  if (row.conditions === 'checkNobleLevel' && Number(row.conditionPars) > user.data.nobleLv)
    tips.showTip(TIP_NOBLE, (yes) => yes && goTopUp(), row.conditionPars);
  else if (row.type === GameEnum.LIMIT_SHOP && left <= 0) tips.showTip(TIP_SOLD_OUT);
  else buyOne(row);
}

/** The pages of the activity ranking window stand beside its list of titles. */
export const rankPageSize = { width: 820, height: pageSize.height } as const;

/**
 * The picture is 270 high and the cards begin at 290. `y`, `width` and `spaceX` stand after
 * `cardRow` so that they override whatever it sets.
 */
const MeiritehuiUI = view(
  'ui.modules.OpenActivity.MeiritehuiUI',
  box(rankPageSize, [
    image({ skin: 'bigImage/OpenActivity/special.jpg', width: rankPageSize.width, height: 270 }),
    list({
      name: 'list_activity',
      cell: MeiritehuiItem,
      ...cardRow,
      y: 290,
      width: rankPageSize.width,
      spaceX: 25,
    }),
  ]),
);

/** The goods that are on sale today. */
export class MeiritehuiMediator extends UIBase<InstanceType<typeof MeiritehuiUI>> {
  override get mdrName() {
    return 'MeiritehuiMediator';
  }

  protected override initMdr() {
    this._view = new MeiritehuiUI();
  }

  protected override registerN() {
    this.subscribe(EventEnum.MEIRITEHUI_SHOP_COUNT, this.showGoods);
  }

  /**
   * Draws first, so the page is not empty while the request is under way.
   */
  protected override opened() {
    this.showGoods();
    Global.model.openActivityProxy.activityRqst(MainId.DAILY_SPECIAL);
  }

  /** Midnight brings new ones. */
  private showGoods() {
    // Assigns the whole list, which gives every card its fresh count.
    this._view.list_activity.array = Global.model.shop.getTodayMeiritehuiShopVos();
  }
}
