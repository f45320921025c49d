import { Lang } from '../../core/Lang';
import { openInNewPage } from '../../core/page';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { ZemloqunUI } from './ZemloqunUI';

const TEXT_GROUP_LINK = 3711;

/** Invites to the players' chat group. */
export class ZemloqunModule extends UIBase<InstanceType<typeof ZemloqunUI>> {
  protected override initMdr() {
    const ui = (this._view = new ZemloqunUI());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.btn_close);
    ui.lb_enter.on('click', this, () => openInNewPage(Lang.get(TEXT_GROUP_LINK)));
  }
}
