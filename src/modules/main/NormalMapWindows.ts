import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { layers } from '../../ui/layers';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

const isNormalMap = () => Global.model.scene.currentMap?.copyType === GameEnum.MAP_COPY_TYPE_NORMAL;

/** Keeps out of dungeons what would only disturb there: a layer, and windows that want to open by themselves. */
export class NormalMapWindows {
  /** What each waiting window is to be shown with. */
  private readonly preventPanels = new Map<string, unknown>();

  constructor() {
    MessageManager.on(EventEnum.CheckIsHideUILimitContainer, this, this.checkIsHideUILimitContainer);
    MessageManager.on(EventEnum.TRY_AUTOSHOWPANEL, this, this.tryAutoShowCopyPreventPanel);
  }

  private checkIsHideUILimitContainer() {
    layers.layUiLimitContainer.visible = isNormalMap();
    if (!isNormalMap()) return;
    const waiting = [...this.preventPanels];
    this.preventPanels.clear();
    for (const [name, data] of waiting) UIManager.show(name, data);
  }

  private tryAutoShowCopyPreventPanel(name: string, data?: unknown) {
    if (isNormalMap() || !UIEnum.preventCopyAutoShowPanel.includes(name)) UIManager.show(name, data);
    else this.preventPanels.set(name, data);
  }
}
