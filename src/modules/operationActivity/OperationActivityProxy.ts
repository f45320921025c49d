import {
  CS819_MysteryShopOptSchema,
  CS844_ActivityShowSubTabSchema,
  type SC824_MysteryShopInfo,
  SC824_MysteryShopInfoSchema,
  type SC844_ActivityShowSubTab,
  SC844_ActivityShowSubTabSchema,
} from '#proto/activity';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

export class OperationActivityProxy {
  init() {
    ClientSocket.listen(SC844_ActivityShowSubTabSchema, this, this.onShowSubTab);
    ClientSocket.listen(SC824_MysteryShopInfoSchema, this, this.onMysteryShop);
    // An answer that went down with the last connection never comes, and no later list may open the window for it.
    MessageManager.on(EventEnum.RESUMED, this, () => (Global.model.operationActivity.isTryOpen = false));
  }

  /** Asks which events of a panel run; the answer opens the window. */
  sendShowSubTab(panelType: number) {
    const { operationActivity: model } = Global.model;
    model.curPanelType = panelType;
    model.isTryOpen = true;
    this.askTabs();
  }

  /** For the window that is open: what has come to wait behind its tabs. */
  askTabs() {
    const { curPanelType: panelType } = Global.model.operationActivity;
    if (panelType) ClientSocket.send(CS844_ActivityShowSubTabSchema, { panelType });
  }

  refreshSecretShop(activityId: string) {
    ClientSocket.send(CS819_MysteryShopOptSchema, { activityId });
  }

  private onMysteryShop(report: SC824_MysteryShopInfo) {
    Global.model.operationActivity.scretShopInfo = report;
    MessageManager.event(EventEnum.SECRET_SHOP_INFO);
  }

  private onShowSubTab({ panelType, list }: SC844_ActivityShowSubTab) {
    const { operationActivity: model } = Global.model;
    if (panelType !== model.curPanelType) return;
    model.onInitCurType(list);
    if (model.isTryOpen) UIManager.show(UIEnum.OPERATION_ACTIVITY);
    model.isTryOpen = false;
  }
}
