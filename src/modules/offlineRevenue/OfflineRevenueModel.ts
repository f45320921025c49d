import type { StringIntKeyValue } from '#proto/base';
import { Global } from '../../core/Global';
import { Single } from '../../core/single';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { OFFLINE_DOT, TOLD_REVENUE } from './terms';

/** What the time away has yielded. */
export class OfflineRevenueModel extends Single {
  items: readonly StringIntKeyValue[] = [];

  /** What the player has been shown of the time below, unasked: also before this page was loaded. */
  get toldTime(): number {
    return Number(Global.model.gameSetting.getData(TOLD_REVENUE) ?? 0);
  }

  set toldTime(time: number) {
    if (time !== this.toldTime) Global.model.gameSetting.setData(TOLD_REVENUE, String(time));
  }

  /** Milliseconds that can be paid out. */
  get totalTime(): number {
    return Global.model.user.userData?.offlineRevenueTotalTime ?? 0;
  }

  checkOfflineHongdian() {
    HongdianManager.instance.updateHongdianList([{ key: OFFLINE_DOT, value: this.totalTime > 0 ? 1 : 0 }]);
  }
}
