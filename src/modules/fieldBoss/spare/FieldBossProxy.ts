import * as copymap from '#proto/copymap';
import { Global } from '../../../core/Global';
import { ClientSocket } from '../../../net/ClientSocket';
import { FieldBossProxy as Used } from '../FieldBossProxy';

/** `FieldBossProxy` with the requests that no control sends. */
export class FieldBossProxy extends Used {
  outFieldBossMap() {
    ClientSocket.send(copymap.CS1051_OutYeWaiBossMapSchema);
  }

  sendGetPoint(isPlayer: boolean) {
    ClientSocket.send(copymap.CS1052_YeWaiBossGetPointSchema, {
      mapId: Global.model.scene.currentMapID,
      isPlayer,
    });
  }
}
