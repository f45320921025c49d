import * as boom from '#proto/luckyboom';
import { ClientSocket } from '../../../net/ClientSocket';
import { LuckyBoomProxy as Used } from '../LuckyBoomProxy';

/** `LuckyBoomProxy` with the request that no window sends. */
export class LuckyBoomProxy extends Used {
  addExtraCount() {
    ClientSocket.send(boom.CS335_LuckyBoomAddCurExtraCountSchema);
  }
}
