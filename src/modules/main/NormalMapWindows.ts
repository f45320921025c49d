import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { layers } from '../../ui/layers';

export const isNormalMap = () => Global.model.scene.currentMap?.copyType === GameEnum.MAP_COPY_TYPE_NORMAL;

/** Keeps the layer of those windows out of dungeons, where they would only disturb. */
export class NormalMapWindows {
  constructor() {
    MessageManager.on(EventEnum.CheckIsHideUILimitContainer, this, () => {
      layers.layUiLimitContainer.visible = isNormalMap();
    });
  }
}
