/*
 * Fills the dialog after a rebirth by comparing two rows: the rebirth just reached and the one
 * before it. `updateView` runs on opening and on each `ZHUAN_SHENG_INFO`, the effect on opening
 * alone.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { rebirthText } from './terms';
import { ZhuanShengResultUI } from './ZhuanShengResultUI';

/** What the rebirth has brought. */
export class ZhuanShengResultMediator extends UIBase<InstanceType<typeof ZhuanShengResultUI>> {
  override get mdrName() {
    return 'ZhuanShengResultMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new ZhuanShengResultUI());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.btn_close);
    new CloseHandle(this, ui.btn_sure);
  }

  /** A server may tell the new number of rebirths only after the rebirth itself. */
  protected override registerN() {
    this.subscribe(EventEnum.ZHUAN_SHENG_INFO, this.updateView);
  }

  protected override opened() {
    const { img_zsTitle: title } = this._view;
    this.updateView();
    this.playEffect(this._view, 'shengjie', title.x, title.y, { loop: false });
  }

  private updateView() {
    const { user } = Global.model;
    const { _view: ui } = this;
    // At 2 rebirths the title is number 2 and the attributes go from row 1 to row 2. A 0 that
    // isn't updated yet is raised to 1, so `rebirths - 1` doesn't fall below 0.
    const rebirths = Math.max(user.userData!.zhuanshengLv, 1);
    const before = user.getZhuanshengVo(rebirths - 1);
    ui.img_zsTitle.skin = `ZhuanSheng/img_zsTitle${rebirths}.png`;
    ui.lb_left.text = Lang.get(rebirthText(rebirths - 1, 0));
    ui.attributes.show(before?.propertys ?? [], user.getZhuanshengVo(rebirths)?.propertys);
    // The equipment stands in the row that was left behind, one of each: ids A and B give
    // `A,1;B,1`.
    ui.rewards.showItems(before?.awardEquips.map((id) => `${id},1`).join(';') ?? '');
  }
}
