import * as copymap from '#proto/copymap';
import { ClientSocket } from '../../../net/ClientSocket';
import { RuneTowerProxy as Used } from '../RuneTowerProxy';

/** `RuneTowerProxy` with the claim of the daily award, whose button the page hides. */
export class RuneTowerProxy extends Used {
  /** Awards left to claim. */
  dailyrewardcount = 0;

  override init() {
    super.init();
    ClientSocket.listen(copymap.SC1305_TianGuanDailyAwardSchema, this, ({ dailyAwardCount }) => {
      this.dailyrewardcount = dailyAwardCount;
    });
  }

  getreward() {
    ClientSocket.send(copymap.CS1305_TianGuanDailyAwardSchema);
  }
}
