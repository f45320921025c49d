import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { layers } from '../../ui/layers';
import { UIManager } from '../../ui/UIManager';
import { type WindowName, anyWindow } from '../../ui/windows';

const isNormalMap = () => Global.model.scene.currentMap?.copyType === GameEnum.MAP_COPY_TYPE_NORMAL;

/** Keeps out of dungeons what would only disturb there: a layer, and windows that want to open by themselves. */
export class NormalMapWindows {
  /** What each waiting window is to be shown with. */
  private readonly preventPanels = new Map<WindowName, unknown>();

  constructor() {
    MessageManager.on(EventEnum.CheckIsHideUILimitContainer, this, this.checkIsHideUILimitContainer);
    MessageManager.on(EventEnum.TRY_AUTOSHOWPANEL, this, this.tryAutoShowCopyPreventPanel);
  }

  private checkIsHideUILimitContainer() {
    layers.layUiLimitContainer.visible = isNormalMap();
    if (!isNormalMap()) return;
    const waiting = [...this.preventPanels];
    this.preventPanels.clear();
    for (const [name, data] of waiting) UIManager.show(anyWindow(name), data);
  }

  private tryAutoShowCopyPreventPanel(name: WindowName, data?: unknown) {
    if (isNormalMap() || !contributions.preventCopyAutoShowPanel?.includes(name))
      UIManager.show(anyWindow(name), data);
    else this.preventPanels.set(name, data);
  }
}

declare module '../../core/contributions' {
  interface Contributions {
    /** Windows whose opening by themselves waits for a normal map. */
    preventCopyAutoShowPanel: readonly WindowName[];
  }
}
