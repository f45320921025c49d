import * as copymap from '#proto/copymap';
import { ClientSocket } from '../../../net/ClientSocket';
import { RuneTowerProxy as Used } from '../RuneTowerProxy';

/** `RuneTowerProxy` with the claim of the daily award, whose button the page hides. */
export class RuneTowerProxy extends Used {
  getreward() {
    ClientSocket.send(copymap.CS1305_TianGuanDailyAwardSchema);
  }
}
