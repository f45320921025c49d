/*
 * Carries the wheel's messages between server and model. Requests go out without content; each
 * answer is written to the model first and then announced by an event, because the listeners read
 * the model and get nothing from the event itself. `init` has to run before answers can be heard.
 */
import {
  CS2390_ZhuanPanInfoSchema,
  CS2391_ZhuanPanOpenSchema,
  CS2392_GetZhuanPanRewardSchema,
  type SC2390_ZhuanPanInfo,
  SC2390_ZhuanPanInfoSchema,
  type SC2391_ZhuanPanOpen,
  SC2391_ZhuanPanOpenSchema,
} from '#proto/player';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { ID_TURNPLATE } from './terms';

export class TurnplateProxy extends Single {
  static get instance(): TurnplateProxy {
    return single(TurnplateProxy);
  }

  init() {
    ClientSocket.listen(SC2390_ZhuanPanInfoSchema, this, this.onTurnplateInfo);
    ClientSocket.listen(SC2391_ZhuanPanOpenSchema, this, this.onTurnplateOpen);
  }

  getTurnplateInfo() {
    ClientSocket.send(CS2390_ZhuanPanInfoSchema);
  }

  turnplateOpen() {
    ClientSocket.send(CS2391_ZhuanPanOpenSchema);
  }

  /** Has the prize handed out. */
  turnplateComplete() {
    ClientSocket.send(CS2392_GetZhuanPanRewardSchema);
  }

  private onTurnplateInfo({ haveIntegral, itemId }: SC2390_ZhuanPanInfo) {
    const { systemPrem, turnplate } = Global.model;
    turnplate.haveIntegral = haveIntegral;
    turnplate.receivedIds = itemId;
    MessageManager.event(EventEnum.TURNPLATE_INFO);
    systemPrem.setSysBtn(ID_TURNPLATE, true);
    // The button depends on the spins left, not on the points, and is switched only while the
    // system is open to the player.
    if (systemPrem.checkSysOpen(ID_TURNPLATE)) systemPrem.switchSysBtn(ID_TURNPLATE, turnplate.spinsLeft > 0);
  }

  private onTurnplateOpen({ haveIntegral, itemId }: SC2391_ZhuanPanOpen) {
    const { turnplate } = Global.model;
    turnplate.haveIntegral = haveIntegral;
    // `receivedIds` stays as it is until the next info, so the prize is not shaded before the
    // wheel has stopped.
    turnplate.curReceivedId = itemId;
    MessageManager.event(EventEnum.TURNPLATE_OPEN);
  }
}
