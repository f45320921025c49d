/*
 * Lets the player choose how many further entries to buy, shows their price and sends the
 * purchase. The terms come from `entriesOf` as one object, which is fetched on opening and again
 * on either of two events; the price and the purchase both read it, so they agree. The stepper's
 * callback repaints the price alone. Before anything is bought, `checkPayment` compares the total
 * with what the player holds.
 */
import { TIP_SOLD_OUT } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { StringUtils } from '../../../core/helpers/StringUtils';
import { CloseHandle } from '../../../ui/CloseHandle';
import { color } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { UINumBar } from '../../../ui/widgets/UINumBar';
import { BuyCountUI } from './BuyCountUI';
import { type Entries, entriesOf } from './entries';
import { checkPayment, isGold } from './payment';

/**
 * `mode` looks up a sale in `contributions.entrySales`; `itemId` matters only if there is none,
 * for then the entry is bought as an item.
 */
type Params = readonly [itemId: string, mode: number];

/** Sells further entries of a dungeon or the arena, as far as the player's nobility allows. */
export class BuyCountMediator extends UIBase<InstanceType<typeof BuyCountUI>, Params> {
  private _stepper!: UINumBar;
  private _entries!: Entries;

  override get mdrName() {
    return 'BuyCountMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new BuyCountUI());
    this.mobileScaleShow(ui);
    this._stepper = new UINumBar(ui.numBar, () => this.showTotal());
    ui.btn_buy.on('click', this, this.buy);
    new CloseHandle(this, ui.btn_cancel);
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    // After a purchase, or at midnight, the answer may find the popup open already.
    this.subscribe(EventEnum.LIMIT_SHOP_COUNT, this.showEntries);
    this.subscribe(EventEnum.ARENA_INIT, this.showEntries);
  }

  protected override opened() {
    this._stepper.value = 1;
    this.showEntries();
  }

  private showEntries() {
    const ui = this._view;
    const [itemId, mode] = this._params!;
    const { title, left, leftText } = (this._entries = entriesOf(itemId, mode));
    ui.lb_title.html = `是否购买${StringUtils.color(title, color.gold)}次数？`;
    ui.lb_count.text = leftText;
    ui.lb_count.color = left ? color.caption : color.short;
    // Grey is only a look here: a click still reaches `buy`, which answers a count of 0 with the
    // sold-out tip.
    ui.btn_buy.gray = !left;
    this._stepper.maxNum = left;
    // It stood at 0 while none was left.
    if (!this._stepper.value) this._stepper.value = 1;
    this.showTotal();
  }

  private showTotal() {
    this._view.price.show(this._entries.moneyType, this._entries.total(this._stepper.value));
  }

  private buy() {
    // The popup closes after a purchase, after the sold-out tip and after the tip that some other
    // money is short. Short of gold it returns early, as the question that `checkPayment` has
    // opened closes the popup itself.
    const { _entries: entries } = this;
    const count = this._stepper.value;
    if (!count) Global.model.tips.showTip(TIP_SOLD_OUT);
    else if (checkPayment(entries.moneyType, entries.total(count), this)) entries.buy(count);
    else if (isGold(entries.moneyType)) return;
    this.hide();
  }
}
