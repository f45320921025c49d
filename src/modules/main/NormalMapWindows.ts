import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { layers } from '../../ui/layers';
import { type Popup, Turns } from '../../ui/Turns';
import { UIManager } from '../../ui/UIManager';
import { type WindowName, anyWindow } from '../../ui/windows';

export const isNormalMap = () => Global.model.scene.currentMap?.copyType === GameEnum.MAP_COPY_TYPE_NORMAL;

/** Keeps out of dungeons what would only disturb there: a layer, and windows that want to open by themselves. */
export class NormalMapWindows {
  /** What each waiting window is to be shown with. */
  private readonly preventPanels = new Map<WindowName, unknown>();

  private readonly _turns = new Map<WindowName, Popup>();

  constructor() {
    MessageManager.on(EventEnum.CheckIsHideUILimitContainer, this, this.checkIsHideUILimitContainer);
    MessageManager.on(EventEnum.TRY_AUTOSHOWPANEL, this, this.tryAutoShowCopyPreventPanel);
  }

  private checkIsHideUILimitContainer() {
    layers.layUiLimitContainer.visible = isNormalMap();
    if (!isNormalMap()) return;
    const waiting = [...this.preventPanels];
    this.preventPanels.clear();
    for (const [name, data] of waiting) this.offer(name, data);
  }

  private tryAutoShowCopyPreventPanel(name: WindowName, data?: unknown) {
    if (isWelcome(name)) this.offer(name, data);
    else this.preventPanels.set(name, data);
  }

  /** Not before its turn: the player has not asked for it. */
  private offer(name: WindowName, data: unknown) {
    const window = anyWindow(name);
    const turn = this._turns.get(name) ?? {
      get isShow() {
        return UIManager.isShow(window) || UIManager.isLoading(window);
      },
      hide: () => UIManager.hide(window),
      prepare: () => UIManager.prepare(window),
      getView: () => UIManager.allModuleInstance[window]?.getView(),
    };
    this._turns.set(name, turn);
    Turns.take(turn, () => {
      // He may have gone into a dungeon while it waited.
      if (isWelcome(name)) UIManager.show(window, data);
      else this.preventPanels.set(name, data);
    });
  }
}

const isWelcome = (name: WindowName) =>
  isNormalMap() || !contributions.preventCopyAutoShowPanel?.includes(name);

declare module '../../core/contributions' {
  interface Contributions {
    /** Windows whose opening by themselves waits for a normal map. */
    preventCopyAutoShowPanel: readonly WindowName[];
  }
}
