/*
 * Congratulates the player on a VIP level and lists its attributes and recycling bonus, both read
 * from the models when it opens. `show` goes through `Turns`, so the window appears when its turn
 * comes and not at once. `hide` then sends the level on as an event.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { CloseHandle } from '../../ui/CloseHandle';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { Turns } from '../../ui/Turns';
import { UIBase } from '../../ui/UIBase';
import { LilianTipUI } from './LilianUI';

/** A VIP level was reached: what it grants. */
export class LilianTipModule extends UIBase<InstanceType<typeof LilianTipUI>> {
  constructor() {
    super(layers.layTopContainer);
  }

  override show() {
    Turns.answer(this, () => super.show());
  }

  protected override initMdr() {
    const ui = (this._view = new LilianTipUI());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.btn_close);
    new CloseHandle(this, ui.btn_sure);
  }

  protected override registerN() {
    LayoutManager.center(this._view);
  }

  protected override opened() {
    const ui = this._view;
    const { vipLv, curVipVo } = Global.model.vip;
    ui.lb_level.text = `恭喜，侠名升至${vipLv}级`;
    ui.attributes.showOnly(curVipVo?.propertys ?? []);
    // The table holds a fraction: 0.15 becomes 15%. Rounding is needed because 0.07 * 100 gives
    // 7.000000000000001.
    ui.lb_recycle.text = `装备回收收益 +${Math.round(Number(curVipVo?.recycleEquip ?? 0) * 100)}%`;
  }

  override hide() {
    // Read before `super.hide()` ends the showing; a call on a window that was not open sends no
    // event.
    const wasShown = this.isShow;
    super.hide();
    if (wasShown) MessageManager.event(EventEnum.VIP_LEVEL_TOLD, Global.model.vip.vipLv);
  }
}
