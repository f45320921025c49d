import { CS157_SwitchMapFreeSchema } from '#proto/common';
import * as copymap from '#proto/copymap';
import { Global } from '../../../core/Global';
import { ClientSocket } from '../../../net/ClientSocket';
import { BattleBossProxy as Used } from '../BattleBossProxy';
import { worldBossTransfer } from '../terms';

/** `BattleBossProxy` with the requests that no page sends. */
export class BattleBossProxy extends Used {
  /** Goes to a map of the world page. */
  sendMaterialCopyInfo(mapId: string) {
    Global.model.autoPlay.lastTarget = undefined;
    ClientSocket.send(CS157_SwitchMapFreeSchema, { id: worldBossTransfer(mapId), mapId });
  }

  fieldBossRemind(id: string, isClick: boolean) {
    ClientSocket.send(copymap.CS1049_YeWaiBossClickRemindSchema, { id, isClick });
  }
}
