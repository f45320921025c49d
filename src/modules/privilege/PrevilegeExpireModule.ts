import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CloseHandle } from '../../ui/CloseHandle';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { PrevilegeExpireUI } from './PrivilegeUI';
import { showPrivilege } from './showPrivilege';

/** `index` is the card's type less one, `listIndex` its place in the player's list. */
interface Params {
  readonly index: number;
  readonly listIndex: number;
}

/** Offers to renew a card that has run out, and closes when that is done. */
export class PrevilegeExpireModule extends UIBase<InstanceType<typeof PrevilegeExpireUI>, Params> {
  private _type = 0;

  constructor() {
    super(layers.layUiContainer);
  }

  protected override initMdr() {
    this._view = new PrevilegeExpireUI();
    new CloseHandle(this, this._view.btn_close);
  }

  protected override registerN() {
    LayoutManager.center(this._view);
    this.subscribe(EventEnum.PRIVILEGE_INFO, this.closeIfRenewed);
  }

  protected override opened({ index }: Params) {
    this._type = index + 1;
    showPrivilege(this._view.card, this._view.pay, this._type);
  }

  private closeIfRenewed() {
    if (Global.model.privilege.getPrivilegeInfo(this._type)) this.hide();
  }
}
