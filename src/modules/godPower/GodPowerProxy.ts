/*
 * Exchanges god power messages with the server. Requests carry no content; the reply goes into the
 * model, and an event then tells the pages.
 */
import {
  CS2360_GetShenWeiInfoSchema,
  CS2361_ShenWeiLvUpSchema,
  type SC2360_GetShenWeiInfo,
  SC2360_GetShenWeiInfoSchema,
} from '#proto/shenbing';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class GodPowerProxy extends Single {
  static get instance(): GodPowerProxy {
    return single(GodPowerProxy);
  }

  /**
   * Has to run before the first request, or its reply finds no listener.
   */
  init() {
    ClientSocket.listen(SC2360_GetShenWeiInfoSchema, this, this.godPowerInfoRspd);
  }

  godPowerInfoRqst() {
    ClientSocket.send(CS2360_GetShenWeiInfoSchema);
  }

  godPowerPromote() {
    ClientSocket.send(CS2361_ShenWeiLvUpSchema);
  }

  private godPowerInfoRspd(reply: SC2360_GetShenWeiInfo) {
    // Stored before the event, because the page's refresh reads the model and not the event.
    Global.model.godPower.godPowerInfoInit(reply);
    MessageManager.event(EventEnum.GOD_POWER_INIT);
  }
}
