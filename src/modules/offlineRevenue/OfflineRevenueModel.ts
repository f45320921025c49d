import type { StringIntKeyValue } from '#proto/base';
import { Global } from '../../core/Global';
import { Single } from '../../core/single';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { OFFLINE_DOT } from './terms';

/** What the time away has yielded. */
export class OfflineRevenueModel extends Single {
  items: readonly StringIntKeyValue[] = [];
  /** What the player has been shown of the time below, unasked. */
  toldTime = 0;

  /** Milliseconds that can be paid out. */
  get totalTime(): number {
    return Global.model.user.userData?.offlineRevenueTotalTime ?? 0;
  }

  checkOfflineHongdian() {
    HongdianManager.instance.updateHongdianList([{ key: OFFLINE_DOT, value: this.totalTime > 0 ? 1 : 0 }]);
  }
}
