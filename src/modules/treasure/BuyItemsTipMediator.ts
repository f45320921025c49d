import { Global } from '../../core/Global';
import { StringUtils } from '../../core/helpers/StringUtils';
import { Lang } from '../../core/Lang';
import type { PropsView } from '../../ui/cells/PropsView';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import { currencyOf } from '../../ui/widgets/currency';
import { UINumBarEx } from '../../ui/widgets/UINumBar';
import { BuyItemsUI } from './BuyItemsUI';

const TEXT_SUMMARY = 3905;

type Params = readonly [suffix: string, missing: number];

const shopIdOf = (suffix: string) => `FASTBUY_${suffix}`;

export function buyKeys(suffix: string, count: number) {
  Global.model.propsProxy.buyProp(shopIdOf(suffix), count);
}

/** Fills a cell, and says what is in it. */
function fill(cell: PropsView, itemId: string, count: number): string {
  cell.dataSource = Global.model.props.getPropVoByID(itemId);
  cell.num = count;
  return `${cell.template?.name ?? ''}×${StringUtils.formatWanStr(count)}`;
}

/** Sells the keys that a draw is short of. */
export class BuyItemsTipMediator extends UIBase<InstanceType<typeof BuyItemsUI>, Params> {
  protected override _loadAssets = [`${UiModel.UI_PATH}Treasure.atlas`];
  private _stepper!: UINumBarEx;
  private _suffix = '';
  private _count = 1;
  /** As many as the row allows and the money buys. */
  private _most = 0;

  override get mdrName() {
    return 'BuyItemsTipMediator';
  }

  private get good() {
    return Global.model.shop.fastShopVos[shopIdOf(this._suffix)];
  }

  protected override initMdr() {
    const ui = (this._view = new BuyItemsUI());
    this.mobileScaleShow(ui);
    this._stepper = new UINumBarEx(ui.numBar, (_wanted, isMax) => this.chosen(isMax));
    ui.btn_buy.on('click', this, this.buy);
    new CloseHandle(this, ui.btn_cancel);
    new CloseHandle(this, ui.btn_close);
  }

  protected override opened([suffix, missing]: Params) {
    this._suffix = suffix;
    const { good } = this;
    if (!good) return this.hide();
    this._most = Math.min(
      Math.floor(currencyOf(good.moneyType).held / good.price),
      good.maxBuyCount || Infinity,
    );
    // What is missing is offered also to who cannot pay it: buying then leads him to the top-up.
    this._stepper.maxNum = Math.max(this._most, missing);
    this._stepper.value = missing;
  }

  private chosen(isMax: boolean) {
    if (isMax) this._stepper.value = this._most || this._count;
    const { _view: ui, good } = this;
    if (!good) return;
    const count = (this._count = this._stepper.value);
    const [extraId = '', extraCount = 0] = good.buyAllItems[1];
    const bought = fill(ui.box0, good.itemId, good.count * count);
    const given = fill(ui.box1, extraId, Number(extraCount) * count);
    ui.lb_num2.show(good.moneyType, good.price * count);
    ui.lb_name.text = Lang.get(TEXT_SUMMARY, good.price * count, `${bought}\n`, given);
  }

  private buy() {
    if (this._view.check_remind.selected) Global.model.treasure.alertBuy = false;
    // First, so that a prompt for more money does not open below it.
    this.hide();
    buyKeys(this._suffix, this._count);
  }
}
