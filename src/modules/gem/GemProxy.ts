/*
 * Carries the gem messages between client and server. Both requests only send; init must have run
 * for an answer to reach onInfo, which writes it to the gem model and then tells the page through
 * GEM_INFO.
 */
import {
  CS1240_BaoShiInfoSchema,
  CS1241_BaoShiSchema,
  type SC1240_BaoShiInfo,
  SC1240_BaoShiInfoSchema,
} from '#proto/equippos';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class GemProxy extends Single {
  static get ins(): GemProxy {
    return single(GemProxy);
  }

  init() {
    ClientSocket.listen(SC1240_BaoShiInfoSchema, this, this.onInfo);
  }

  /** Asks for all gems. */
  send_1240() {
    ClientSocket.send(CS1240_BaoShiInfoSchema);
  }

  /** A `GemOperation` on a hole of a kind. What it has changed comes as message 1240. */
  send_1241(id: number, optType: number, pos: number, realId = '') {
    ClientSocket.send(CS1241_BaoShiSchema, { id, optType, pos, realId });
  }

  private onInfo({ info }: SC1240_BaoShiInfo) {
    // The model comes first, because listeners of the event carry no data and read the new gems
    // from it.
    Global.model.gem.setGemInfo(info);
    MessageManager.event(EventEnum.GEM_INFO);
  }
}
