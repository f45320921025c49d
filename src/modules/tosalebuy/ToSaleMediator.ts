import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { timer } from '../../kit/time/Timer';
import { CloseHandle } from '../../ui/CloseHandle';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { gap } from '../../ui/theme';
import { Turns } from '../../ui/Turns';
import { UIBase } from '../../ui/UIBase';
import { SaleBuyUI } from './SaleBuyUI';
import { SaleSetting } from './terms';

const TEXT_WHY = 3529;
const TEXT_GO = 3530;
/** From the middle of the stage's right edge: beside the side buttons, and clear of those above and below. */
const PLACE = [-190, -60] as const;

const millisecondsOf = (key: string) => gameSetNumber(key) * 1000;

/** The popup of the main screen that suggests to sell `curSaleItem`. */
export class ToSaleMediator extends UIBase<InstanceType<typeof SaleBuyUI>> {
  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'ToSaleMediator';
  }

  override show() {
    // Also while it waits for its turn.
    MessageManager.on(EventEnum.BAG_CHANGE, this, this.checkItem);
    Turns.take(this, () => super.show());
  }

  protected override initMdr() {
    const ui = (this._view = new SaleBuyUI());
    ui.zOrder = 1;
    ui.lb_desc.text = Lang.get(TEXT_WHY);
    ui.btn_go.label = Lang.get(TEXT_GO);
    ui.btn_go.on('click', this, this.go);
    new CloseHandle(this, ui.btn_close);
    LayoutManager.add(ui, 2, 1, ...PLACE);
  }

  protected override opened() {
    const { toSaleBuy, props } = Global.model;
    const item = toSaleBuy.curSaleItem;
    // The piece may have gone before the popup's code was there.
    if (!item || !props.getIsHasInBagByItemInfo(item)) return this.hide();
    toSaleBuy.nextSaleTime = Global.serverTime + millisecondsOf(SaleSetting.saleCD);
    this.showPiece(item.id, props.getEquipVoById(item.id)?.starFight(item.star) ?? 0);
    timer.once(millisecondsOf(SaleSetting.toSaleCloseCD), this, this.hide);
  }

  private showPiece(id: string, power: number) {
    const { box_prop, fc_num, img_power, width } = this._view;
    box_prop.show(id);
    fc_num.value = power;
    img_power.x = Math.round((width - img_power.width - gap.tight - fc_num.displayWidth) / 2);
    fc_num.x = img_power.x + img_power.width + gap.tight;
  }

  override hide() {
    const { toSaleBuy } = Global.model;
    timer.clear(this, this.hide);
    MessageManager.off(EventEnum.BAG_CHANGE, this, this.checkItem);
    toSaleBuy.curSaleItem = undefined;
    if (this.isShow) toSaleBuy.todayNotShowSale = this._view.check_not_show.selected;
    super.hide();
  }

  /** It may have been recycled, for example. */
  private checkItem() {
    const { toSaleBuy, props } = Global.model;
    if (toSaleBuy.curSaleItem && props.getIsHasInBagByItemInfo(toSaleBuy.curSaleItem)) return;
    Turns.withdraw(this);
    this.hide();
  }

  private go() {
    const { toSaleBuy, market, props } = Global.model;
    // As it lies now: it is sold by its cell, and the bag may have been sorted since.
    const item = props.allBags.values.find(({ realId }) => realId === toSaleBuy.curSaleItem?.realId);
    // Where it is refused, it can be pressed again.
    if (market.openSale(item)) this.hide();
  }
}
