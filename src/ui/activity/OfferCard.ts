import { TIP_BUY_GOOD } from '../../core/commonWords';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { moneyTypes, readItems } from '../../core/helpers/goods';
import type { Load } from '../../core/helpers/room';
import { Lang } from '../../core/Lang';
import { build, image, label } from '../../kit/display/layout';
import { text } from '../theme';
import { UIHelper } from '../UIHelper';
import { type CurrencyKind, currencyOf } from '../widgets/currency';
import type { Prices } from '../widgets/GoodsCell';
import { goodsCellSize, GoodsCellUI, NOT_NEEDED, PRICE_Y, showPrices } from '../widgets/GoodsCell';
import { centreLimit } from '../widgets/limitLine';
import { setGlowing } from '../widgets/setInviting';
import { claimSub, isClaimable, isClaimed, isNeedless, type SubState } from './claims';
import { reachedColor } from './SubRow';

const TEXT_NO_LIMIT = 1025;
const TEXT_EXCHANGE = 3120;
const TEXT_EXCHANGED = 1097;

/** The `mark` of a good that has a limit. */
export const LIMITED = 'bigImage/OperationActivity/limited.png';

/** What an `OfferCard` shows. */
export interface CardOffer extends Prices {
  readonly itemId?: string;
  readonly count?: number;
  /** The item's, when empty. */
  readonly name?: string;
  /** A price in the event's own points. */
  readonly points?: { readonly price: number; readonly held: number };
  readonly limit?: { readonly caption: string; readonly text: string; readonly isUsedUp?: boolean };
  /** A picture in its corner. */
  readonly mark?: string;
  readonly label: string;
  /** "grey" only looks disabled; "free" has a red dot. */
  readonly button: 'glowing' | 'plain' | 'free' | 'grey' | 'disabled';
  press(): void;
}

/** The card of a good in an event's shop. What it may do is the server's word, so each shop describes its own. */
export abstract class OfferCard<T = SubState> extends GoodsCellUI {
  readonly lb_points = this.addChild(
    build(label({ ...text.body, width: goodsCellSize.width, height: 26, align: 'center', valign: 'middle' })),
  );
  readonly img_limit = this.addChild(build(image({ right: 4, y: 38, width: 54, height: 36 })));
  private _data: T | undefined;
  private _offer: CardOffer | undefined;

  constructor() {
    super();
    this.item.lb_name.visible = this.list_reward.visible = this.pay.visible = false;
    this.btn_buy.on('click', this, () => this._offer?.press());
    this.on('display', this, this.showButton);
  }

  /** Nothing hides the card. */
  protected abstract describe(data: T): CardOffer | undefined;

  get dataSource(): T | undefined {
    return this._data;
  }
  set dataSource(data: T | undefined) {
    this._data = data;
    const offer = (this._offer = data && this.describe(data));
    this.visible = !!offer;
    if (!offer) return;
    const { itemId = '', count, name, points, limit, mark = '' } = offer;
    this.item.show(itemId, count);
    this.lb_name.text = name || this.item.lb_name.text;
    this.lb_name.color = this.item.lb_name.color;
    showPrices(this, offer);
    this.lb_points.text = points ? `需要积分：${points.price}` : '';
    this.lb_points.color = reachedColor(!!points && points.held >= points.price);
    this.lb_points.y = this.price.visible ? this.box_limit.y : PRICE_Y;
    this.lb_limitName.text = limit?.caption ?? '';
    this.lb_limit.text = limit?.text ?? '';
    this.lb_limit.color = reachedColor(!limit?.isUsedUp);
    centreLimit(this, goodsCellSize.width);
    this.img_limit.skin = mark;
    this.showButton();
  }

  private showButton() {
    const { btn_buy: button, _offer: offer } = this;
    if (!offer) return;
    button.label = offer.label;
    button.disabled = offer.button === 'disabled';
    button.gray = button.disabled || offer.button === 'grey';
    setGlowing(button, this.onStage && offer.button === 'glowing');
    UIHelper.showBtnRedPoint(button, offer.button === 'free');
  }
}

/** What the cards of all shops share whose goods are claimed: the first award, its limit, and the button. */
export function claimedOffer(
  sub: SubState,
  caption = '限制兑换：',
  [open, over] = [TEXT_EXCHANGE, TEXT_EXCHANGED],
): CardOffer {
  const { awardItems, receiveCount } = sub.subData;
  // What is left, as in all shops; the server counts what was taken.
  const counts = receiveCount ? `${receiveCount - sub.rewardCount}/${receiveCount}` : Lang.get(TEXT_NO_LIMIT);
  return {
    itemId: awardItems[0]?.id,
    count: awardItems[0]?.count,
    limit: { caption, text: counts, isUsedUp: isClaimed(sub) },
    label: isNeedless(sub) ? NOT_NEEDED : Lang.get(isClaimed(sub) ? over : open),
    button: isClaimable(sub) ? 'glowing' : 'disabled',
    press: () => claimSub(sub),
  };
}

/** A good that is exchanged for tokens. */
export class TokenOfferCard extends OfferCard {
  protected describe(sub: SubState): CardOffer {
    const { consumeItems, consumePars } = sub.subData;
    return { ...claimedOffer(sub), currency: consumeItems[0]?.id, amount: Number(consumePars[0][1]) };
  }
}

/** If the bag has room for what it brings. A card has no dialog that asks first. */
export function payForCard(currency: CurrencyKind, amount: number, gains: readonly Load[], pay: () => void) {
  if (Global.model.props.checkBagCellNum(gains)) currencyOf(currency).spend(amount, TIP_BUY_GOOD, pay);
}

/** Buys one of a row of the shop's tables, or shows the way to the money that is short. */
export function buyOne(row: {
  shopId: string;
  itemId: string;
  count: number;
  moneyType: number;
  price: number;
}) {
  const gains = [readItems(row.itemId, row.count)];
  if (moneyTypes[row.moneyType])
    payForCard(row.moneyType, row.price, gains, () => contributions.store?.buy(row.shopId, 1));
}
