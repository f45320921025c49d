/*
 * Fills the start page from two table rows: that of the present rebirth count gives the
 * description, the needed level and the equips, the one after it the attributes to compare with.
 * The button only asks the server for the task step; the page changes once the answer raises the
 * step event.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { PropsView } from '../../ui/cells/PropsView';
import { HostedView } from '../../ui/HostedView';
import { color } from '../../ui/theme';
import { RebirthStep } from './tables';
import { ZhuanshengStartUI } from './ZhuanshengStartUI';

/** What the next rebirth brings, and the button that begins its run. */
export class ZhuanshengStartMediator extends HostedView<InstanceType<typeof ZhuanshengStartUI>> {
  override get mdrName() {
    return 'ZhuanshengStartMediator';
  }

  protected override initMdr() {
    this._view = new ZhuanshengStartUI();
    this._view.btn_start.on('click', this, () =>
      Global.model.zhuanshengProxy.send215_ZhuanShengOpenStep(RebirthStep.TASKS),
    );
  }

  protected override registerN() {
    // The level decides the colour of `lb_cap`, so a change fills the page again.
    this.subscribe(EventEnum.UPDATE_LV, this.opened);
  }

  protected override opened() {
    const { user } = Global.model;
    const { _view: ui } = this;
    const rebirths = user.userData!.zhuanshengLv;
    const now = user.getZhuanshengVo(rebirths);
    const next = user.getZhuanshengVo(rebirths + 1);
    // Who has had them all looks at his last.
    const shown = next ? rebirths + 1 : rebirths;
    // With 2 rebirths done and a row for 3, this is `03`; without that row it stays `02`.
    ui.fc_zhuansheng.value = `0${shown}`;
    ui.img_zsTitle.skin = `ZhuanSheng/img_zsTitle${shown}.png`;
    ui.lb_desc.text = now?.desc ?? '';
    ui.lb_cap.text = now && next ? `试炼可先行，${user.getRoleLvStrByLv(now.kadengji)}方可转生` : '';
    // Reaching the level exactly is enough. Being short of it only colours the line and does not
    // hide the button.
    ui.lb_cap.color = now && user.lv < now.kadengji ? color.short : color.enough;
    ui.btn_start.visible = ui.box_award.visible = !!next;
    ui.attributes.show(now?.propertys ?? [], next?.propertys);
    ui.figure.showMe();
    // With two equips the third id is undefined and its place is hidden.
    [ui.box_prop0, ui.box_prop1, ui.box_prop2].forEach((place, i) => {
      const cell = place.getChildByName('propsView');
      const id = now?.awardEquips[i];
      place.visible = !!id;
      if (!id || !(cell instanceof PropsView)) return;
      cell.showNotSp = false;
      cell.dataSource = itemInfo(id);
    });
  }
}
