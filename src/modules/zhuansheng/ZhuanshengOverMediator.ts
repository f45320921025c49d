/*
 * Shows the dialog of the last step and hides the window as it opens. Its button checks the room
 * in the bag, sends the rebirth request and hides the dialog without waiting for the answer.
 */
import { Global } from '../../core/Global';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import { ZhuanshengOverUI } from './ZhuanshengOverUI';

/** The last step, which takes the window's place. */
export class ZhuanshengOverMediator extends UIBase<InstanceType<typeof ZhuanshengOverUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}ZhuanShengPz.atlas`];

  override get mdrName() {
    return 'ZhuanshengOverMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new ZhuanshengOverUI());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.btn_close);
    ui.btn_zhuansheng.on('click', this, () => {
      const { props, user, zhuanshengProxy } = Global.model;
      // Read before the rebirth, so the row is that of the present count: three equips ask for 3
      // cells, a missing row for 0.
      const gains = user.getZhuanshengVo(user.userData!.zhuanshengLv)?.awardEquips.length ?? 0;
      if (!props.checkBagCellNum(gains)) return;
      zhuanshengProxy.send212_ZhuanSheng();
      this.hide();
    });
  }

  protected override opened() {
    UIManager.hide(UIEnum.ZhuanSheng);
  }
}
