import type { StringIntKeyValue } from '#proto/base';
import { Global } from '../../core/Global';
import { Single } from '../../core/single';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { ID_OFFLINE_REVENUE, OFFLINE_DOT } from './terms';

/** What the time away has yielded. */
export class OfflineRevenueModel extends Single {
  items: readonly StringIntKeyValue[] = [];

  /** Milliseconds that can be paid out. */
  get totalTime(): number {
    return Global.model.user.userData?.offlineRevenueTotalTime ?? 0;
  }

  checkOfflineHongdian() {
    HongdianManager.instance.updateHongdianList([{ key: OFFLINE_DOT, value: this.totalTime > 0 ? 1 : 0 }]);
  }

  /** Asks for the revenue; where there can be none, the offer for the first top-up has its turn. */
  showOffline() {
    const { systemPrem, offlineRevenueProxy, firstTopUp } = Global.model;
    if (systemPrem.checkSysOpen(ID_OFFLINE_REVENUE)) return offlineRevenueProxy.getInfo();
    firstTopUp.is2600 = true;
    firstTopUp.showFirstTopUp();
  }
}
