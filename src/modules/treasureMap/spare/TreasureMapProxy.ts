import * as cangbaotu from '#proto/cangbaotu';
import { ClientSocket } from '../../../net/ClientSocket';
import { TreasureMapProxy as Used } from '../TreasureMapProxy';

/** `TreasureMapProxy` with the request that breaks a dig off. */
export class TreasureMapProxy extends Used {
  stopDigTreasure() {
    ClientSocket.send(cangbaotu.CS3004_CancelOpenCangBaoTuSchema);
  }
}
