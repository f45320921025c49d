import { Global } from '../../core/Global';
import { MoneyType } from '../../core/helpers/goods';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { ExtendBagTipsUI } from './ExtendBagTipsUI';
import { PropsProxy } from './PropsProxy';

/** Cells are sold by fives. */
const STEP = 5;

/** Lets the player choose how many cells to buy, and tells what they cost. */
export class BagExtendTipMediator extends UIBase<InstanceType<typeof ExtendBagTipsUI>> {
  private _num = STEP;

  override get mdrName() {
    return 'BagExtendTipMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new ExtendBagTipsUI());
    this.mobileScaleShow(ui);
    ui.btn_add.on('click', this, () => this.choose(this._num + STEP));
    ui.btn_less.on('click', this, () => this.choose(this._num - STEP));
    ui.lb_max.on('click', this, () => this.choose(this.free - (this.free % STEP)));
    ui.btn_sure.on('click', this, this.buy);
    new CloseHandle(this, ui.btn_cancel);
    new CloseHandle(this, ui.btn_close);
  }

  override show() {
    super.show();
    this._num = STEP;
    this.showCost();
  }

  /** How many the player can still buy. */
  private get free(): number {
    const { props, user } = Global.model;
    return props.bagCanExtendNum - user.userData!.packIndex;
  }

  /** How many the bag is to have. */
  private get total(): number {
    return Global.model.user.userData!.packIndex + this._num;
  }

  /** The cells that come with the week card cost nothing. */
  private get cost(): number {
    const { props, weekMonthCard: card } = Global.model;
    return props.costGoldNumber(this.total, card.hasWeekCard ? card.weekVo.bagExtend : 0);
  }

  private choose(num: number) {
    if (num < STEP || num > this.free) return;
    this._num = num;
    this.showCost();
  }

  private showCost() {
    const { lb_num, lb_money } = this._view;
    lb_num.text = String(this._num);
    lb_money.show(MoneyType.GOLD, this.cost);
  }

  private buy() {
    if (this._view.lb_money.check()) PropsProxy.instance.sendExtendGrid(this.total);
    this.hide();
  }
}
