/*
 * Fills the large dialog from the row of the opening system and reports when it is over.
 * `SysOpenPopup` sets the order: `fill` runs on opening, `ended` once after hiding, when
 * `setSysOpen` has been called.
 */
import { EventEnum } from '../../../core/EventEnum';
import { MessageManager } from '../../../core/MessageManager';
import type { TbSysOpen } from '../../../core/tables/TbSysOpen';
import { SysOpen2UI } from './SysOpen2UI';
import { iconsOf, SysOpenPopup } from './SysOpenPopup';
import { turnRays } from './turnRays';

/** The large presentation of a system. A row's `act` names an effect that plays over its icon. */
export class SysOpenAvatarMediator extends SysOpenPopup<InstanceType<typeof SysOpen2UI>> {
  override get mdrName() {
    return 'SysOpenAvatarMediator';
  }

  protected override initMdr() {
    this._view = new SysOpen2UI();
    turnRays(this._view.img_rays);
  }

  protected fill(row: TbSysOpen | undefined) {
    const { _view: ui } = this;
    const { icon, name } = iconsOf(row);
    ui.mcImage.skin = icon;
    ui.img_name.skin = name;
    // The text stands in only where the row has no name picture, as both share one place; without
    // a row both stay empty.
    ui.lb_name.text = name ? '' : (row?.name ?? '');
    if (row?.act) this.playEffect(ui.box_avatar, row.act);
  }

  protected ended(systemId: number) {
    // The view outlasts the showing, so its pictures are let go here.
    this._view.mcImage.skin = this._view.img_name.skin = '';
    MessageManager.event(EventEnum.SYS_OPEN_PLAY_COMPLETE, systemId);
  }
}
