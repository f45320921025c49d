import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { CopyBase } from '../../ui/copy/CopyBase';

export class SiegeCopy extends CopyBase {
  /** It is decided in the palace: with nobody left before its gate he goes in. */
  override seekFoes() {
    const { autoPlay, scene } = Global.model;
    const gate = scene.teleportMap[scene.currentMapID]?.[0];
    if (!gate || scene.currentMapID !== GameEnum.MAP_ID_SHOBAK) return;
    autoPlay.startAutoMove({
      targetType: GameEnum.AUTO_MOVE_KILL,
      targetID: '',
      targetMap: gate.targetMapId,
      x: gate.targetx,
      y: gate.targetY,
      transfer: false,
    });
  }
}
