/*
 * Shows the festival's shop page, which switches between pictures of the ways to earn points and
 * the goods sold for them. Both lie in the same area, and _showsGoods decides which is visible.
 * The button flips that flag and calls onUpDateInfo, the same method that draws new data, so the
 * label and both views are set together. The card class turns each sub into price, points held and
 * limit.
 */
import { TEXT_NO_LIMIT } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, image, label, list, view } from '../../kit/display/layout';
import { activityBody, cardRow } from '../../ui/activity/activityLayout';
import { type ActivityChoice, ActivityPage } from '../../ui/activity/ActivityPage';
import type { SubState } from '../../ui/activity/claims';
import { type CardOffer, claimedOffer, LIMITED, OfferCard } from '../../ui/activity/OfferCard';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { UIHelper } from '../../ui/UIHelper';
import { mainButton } from '../../ui/widgets/controls';
import { setInviting } from '../../ui/widgets/setInviting';

const TEXT_TO_GOODS = 3349;
const TEXT_BACK = 3357;
/** Three pictures fill the row. */
const WAY = { width: 345, height: 236 } as const;

/** Here `rewardCount` is what is left of the limit. */
export class DoubleEdgedExchangeShopItemRender extends OfferCard {
  /**
   * A receiveCount of 0 means no limit: the card says so and bears no mark. With a receiveCount of
   * 5, a rewardCount of 2 gives "2/5" and the limited mark, while 0 gives "0/5", the other mark
   * and isUsedUp.
   */
  protected describe(sub: SubState): CardOffer {
    const { mainId, otherparam, receiveCount } = sub.subData;
    const isLimited = receiveCount > 0;
    const isUsedUp = isLimited && sub.rewardCount <= 0;
    const counts = isLimited ? `${sub.rewardCount}/${receiveCount}` : Lang.get(TEXT_NO_LIMIT);
    const limitMark = isUsedUp ? 'Common/LimitBuy.png' : LIMITED;
    return {
      ...claimedOffer(sub),
      points: {
        price: Number(otherparam),
        held: Global.model.openActivity.getActivityPanelInfoByMainId(mainId).count,
      },
      limit: { caption: '剩余次数：', text: counts, isUsedUp },
      mark: isLimited ? limitMark : undefined,
    };
  }
}

/**
 * Places count from 0 but the picture files from 1: place 2 shows points3.jpg at twice the width
 * plus gap.
 */
const wayToEarn = (place: number) =>
  image({
    skin: `bigImage/DoubleEdgedActivity/points${place + 1}.jpg`,
    x: place * (WAY.width + gap.item),
    ...WAY,
  });

const words = { y: WAY.height + gap.tight, width: cardRow.width, height: gap.thumb } as const;

/**
 * The list starts hidden and the pictures visible, which matches _showsGoods being false at first.
 */
const DoubleEdgedActivityUI = view(
  'ui.modules.DoubleEdgedActivity.DoubleEdgedActivityUI',
  box(pageSize, [
    image({ skin: 'bigImage/DoubleEdgedActivity/shop.jpg', width: pageSize.width, height: activityBody.y }),
    label({ name: 'lb_num', ...text.heading, x: gap.edge, y: activityBody.y + 26 }),
    mainButton({ name: 'btn_buy', right: gap.edge, y: activityBody.y + 12 }),
    box({ name: 'img_go', y: cardRow.y, width: cardRow.width, height: cardRow.height }, [
      ...[0, 1, 2].map(wayToEarn),
      image({ skin: 'Common/row.png', ...words }),
      label({ name: 'lb_text', ...text.heading, ...words, align: 'center', valign: 'middle' }),
    ]),
    list({ name: 'list_icon', cell: DoubleEdgedExchangeShopItemRender, ...cardRow, visible: false }),
  ]),
);

/** Goods for the event's points, behind pictures that tell how these are earned. */
export class DoubleEdgedExchangeShopMediator extends ActivityPage<
  InstanceType<typeof DoubleEdgedActivityUI>
> {
  /**
   * Changed by the button alone; opened doesn't reset it.
   */
  private _showsGoods = false;

  override get mdrName() {
    return 'DoubleEdgedExchangeShopMediator';
  }

  protected override initMdr() {
    this._view = new DoubleEdgedActivityUI();
    this._view.btn_buy.on('click', this, () => {
      this._showsGoods = !this._showsGoods;
      this.onUpDateInfo();
    });
  }

  protected override opened(choice: ActivityChoice) {
    super.opened(choice);
    const { btn_buy: toggle } = this._view;
    setInviting(toggle, true);
    UIHelper.showBtnRedPoint(toggle, false);
  }

  /**
   * The list is filled even while hidden, so the goods are up to date when the button brings them
   * out.
   */
  protected onUpDateInfo() {
    const { _view: ui, _showsGoods: showsGoods } = this;
    ui.list_icon.array = this.subs;
    ui.lb_num.text = `我的积分：${this._panelVo.count}`;
    ui.list_icon.visible = showsGoods;
    ui.img_go.visible = !showsGoods;
    ui.btn_buy.label = Lang.get(showsGoods ? TEXT_BACK : TEXT_TO_GOODS);
  }
}
