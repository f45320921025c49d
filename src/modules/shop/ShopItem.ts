/*
 * Fills one card of the shop's list from the good set as its `dataSource`, and leads a click on
 * its button to the buy dialog. Setting the good draws the whole card, the sold-out greying
 * included. Both `marked` and `buy` read that greying back from the button, so the good has to be
 * set before `marked`.
 */
import { TIP_SOLD_OUT } from '../../core/commonWords';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { UIHelper } from '../../ui/UIHelper';
import { centreLimit, showLimit } from '../../ui/widgets/limitLine';
import { CARD_WIDTH, ShopItemUI } from './ShopItemUI';
import type { ShopVo } from './tables';
import { gainsOf, limitOf } from './terms';

const GLOW = 'CommBtnEffect02';
/** The item's name stands on the card's board, above it. */
const NAME_Y = -16;

/** A good on the shelf. */
export class ShopItem extends ShopItemUI {
  private _good: ShopVo | undefined;

  constructor() {
    super();
    this.item.lb_name.y = NAME_Y;
    this.btn_buy.on('click', this, this.buy);
  }

  get dataSource(): ShopVo | undefined {
    return this._good;
  }
  set dataSource(good: ShopVo | undefined) {
    this._good = good;
    this.visible = !!good;
    // A cell without a good is only hidden; its old contents stay until the next good overwrites
    // them.
    if (!good) return;
    this.item.show(good.itemId, good.count);
    if (good.name) this.item.lb_name.text = good.name;
    this.showTerms(good);
  }

  /** Lights the button of the good that the player came for. */
  set marked(isMarked: boolean) {
    UIHelper.showBtnEffectWithoutRedDot(this.btn_buy, isMarked && !this.btn_buy.gray, GLOW);
  }

  private showTerms(good: ShopVo) {
    this.price.show(good.moneyType, good.price, good.oldPrice);
    this.box_discount.visible = good.rate > 0;
    // The caption counts in tenths: a `rate` of 85 reads 8.5折.
    this.lb_discount.text = `${good.rate / 10}折`;

    const limit = limitOf(good);
    const left = Global.model.shop.getLeft(good);
    this.box_limit.visible = !!limit;
    if (limit) showLimit(this, limit, left);
    centreLimit(this, CARD_WIDTH);
    this.img_total.visible = limit?.period === 'ever';
    // Without a discount the label moves up into the place of the hidden discount box.
    this.img_total.y = this.box_discount.y + (good.rate > 0 ? this.box_discount.height : 0);
    // An unlimited good has Infinity left, so it does not grey and keeps its effect.
    this.btn_buy.gray = this.item.gray = this.img_soldOut.visible = left === 0;
    this.item.prop.hasEffect = left > 0;
  }

  private buy() {
    const { shop, props, tips } = Global.model;
    const good = this._good;
    if (!good || this.btn_buy.gray || !props.checkBagCellNum(gainsOf(good, 1))) return;
    // The greying dates from the last draw, so the count of a limited good is read afresh here.
    if (good.type === GameEnum.LIMIT_SHOP && shop.getLeft(good) === 0) tips.showTip(TIP_SOLD_OUT);
    else shop.showFastBuy(good.shopId);
  }
}
