/*
 * Sends the tower's requests and copies what the server tells into the demonTower model, then lets
 * listeners know. The model works out from those fields whether the top is won, and this class
 * watches for that change to show the result.
 */
import {
  CS1310_NineTowerInfoSchema,
  CS1312_NineTowerTakeSchema,
  CS1313_NineTowerExitSchema,
  type SC1310_NineTowerInfo,
  SC1310_NineTowerInfoSchema,
} from '#proto/copymap';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import type { Claim } from './terms';

export class DemonTowerProxy extends Single {
  static get instance(): DemonTowerProxy {
    return single(DemonTowerProxy);
  }

  init() {
    ClientSocket.listen(SC1310_NineTowerInfoSchema, this, this.onInfo);
  }

  sendDemonTowerInfo() {
    ClientSocket.send(CS1310_NineTowerInfoSchema);
  }

  sendReword(type: Claim) {
    ClientSocket.send(CS1312_NineTowerTakeSchema, { type });
  }

  sendReturn() {
    ClientSocket.send(CS1313_NineTowerExitSchema);
  }

  private onInfo({ leftTime, num, bossStatus }: SC1310_NineTowerInfo) {
    const { demonTower, scene } = Global.model;
    // Read before the fields change, since isTopped is computed from them. A repeated message
    // about a won top therefore doesn't show the result again.
    const wasTopped = demonTower.isTopped;
    demonTower.dataInit = true;
    // The remaining time becomes a fixed end, which needs no counting down.
    demonTower.endTime = Global.serverTime + leftTime;
    demonTower.storey = num;
    demonTower.bossStatus = !!bossStatus;
    MessageManager.event(EventEnum.DEMON_TOWER_INFO);
    if (demonTower.isTopped && !wasTopped) scene.curCopy?.showResult();
  }
}
