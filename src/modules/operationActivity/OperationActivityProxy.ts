import {
  CS844_ActivityShowSubTabSchema,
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
    // An answer that went down with the last connection never comes, and no later list may open the window for it.
    MessageManager.on(EventEnum.RESUMED, this, () => (Global.model.operationActivity.isTryOpen = false));
  }

  /** Asks which events of a panel run; the answer opens the window. */
  sendShowSubTab(panelType: number) {
    const { operationActivity: model } = Global.model;
    model.curPanelType = panelType;
    model.isTryOpen = true;
    ClientSocket.send(CS844_ActivityShowSubTabSchema, { panelType });
  }

  private onShowSubTab({ panelType, list }: SC844_ActivityShowSubTab) {
    const { operationActivity: model } = Global.model;
    if (panelType !== model.curPanelType) return;
    model.onInitCurType(list);
    if (model.isTryOpen) UIManager.show(UIEnum.OPERATION_ACTIVITY);
    model.isTryOpen = false;
  }
}
