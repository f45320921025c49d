import { Global } from '../../core/Global';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { ShopBuyTipsUI } from './ShopBuyTipsUI';

type Params = readonly [shopId: string, shopType: number, count: number];

/** Asks how many of a shop's good to buy. `ShopModel.showFastBuy` opens it. */
export class ShopBuyTipsModule extends UIBase<InstanceType<typeof ShopBuyTipsUI>, Params> {
  override get mdrName() {
    return 'ShopBuyTipsModule';
  }

  protected override initMdr() {
    const ui = (this._view = new ShopBuyTipsUI());
    this.mobileScaleShow(ui);
    ui.btn_buy.on('click', this, this.buy);
    new CloseHandle(this, ui.btn_cancel);
    new CloseHandle(this, ui.btn_close);
  }

  protected override opened([shopId, shopType, count]: Params) {
    const good = Global.model.shop.shopVos[shopId];
    this._view.item.show(good?.itemId ?? '', good?.count ?? 0);
    this._view.count.initShop(shopId, shopType, count);
  }

  private buy() {
    // First, so that a prompt for more money does not open below it.
    this.hide();
    this._view.count.onBuy();
  }
}
