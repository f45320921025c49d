import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { UIBase } from '../../ui/UIBase';
import { ShobakShopUI } from './ShobakShopUI';

export class ShobakShopMediator extends UIBase<InstanceType<typeof ShobakShopUI>> {
  override get mdrName() {
    return 'ShobakShopMediator';
  }

  protected override initMdr() {
    this._view = new ShobakShopUI();
    this._view.btn_help.on('click', this, () => Global.model.tips.shabakRuleTip());
  }

  protected override registerN() {
    this.subscribe(EventEnum.UPDATE_SAND_SCORE, this.redraw);
    this.subscribe(EventEnum.SHOBAK_SHOW_INFO, this.redraw);
  }

  protected override opened() {
    this.redraw();
    Global.model.shobakProxy.sendShobakShowInfo();
  }

  private redraw() {
    const { shobakShopArr, score } = Global.model.shobak;
    this._view.list_0.array = shobakShopArr;
    this._view.lb_myScore.text = String(score);
  }
}
