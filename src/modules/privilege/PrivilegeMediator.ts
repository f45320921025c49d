import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { TOPUP_ITEM } from '../../core/helpers/goods';
import { CloseHandle } from '../../ui/CloseHandle';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { PrivilegeUI } from './PrivilegeUI';
import { offerPrivilege, showPrivilege } from './showPrivilege';
import { VIPEnum } from './VIPEnum';

/** The three privilege cards, and all of them in one purchase. */
export class PrivilegeMediator extends UIBase<InstanceType<typeof PrivilegeUI>> {
  constructor() {
    super(layers.layUiContainer);
  }

  override get mdrName() {
    return 'PrivilegeMediator';
  }

  override get needHideMain() {
    return true;
  }

  protected override initMdr() {
    this._view = new PrivilegeUI();
    new CloseHandle(this, this._view.btn_close);
  }

  protected override registerN() {
    LayoutManager.center(this._view);
    this.subscribe(EventEnum.PRIVILEGE_INFO, this.refresh);
  }

  protected override opened() {
    this._view.vouchers.showHeld(TOPUP_ITEM);
    this.refresh();
    Global.model.privilegeProxy.getPrivilegeInfo();
  }

  private refresh() {
    const ui = this._view;
    const rows = Global.model.tabBase.tbPrivilegeList;
    const { ALL, COPPER, SILVER, GOLD } = VIPEnum.PRIVILEGE_TYPE;
    showPrivilege(ui.card1, ui.pay1, COPPER);
    showPrivilege(ui.card2, ui.pay2, SILVER);
    showPrivilege(ui.card3, ui.pay3, GOLD);

    const priceOf = (type: number) => rows[type]?.buyMagicParam ?? 0;
    const saving = priceOf(COPPER) + priceOf(SILVER) + priceOf(GOLD) - priceOf(ALL);
    offerPrivilege(ui.payAll, rows[ALL], '全部开通');
    ui.lb_saving.text = saving > 0 ? `三卡同开，立省 ${saving} 张` : '';
  }
}
