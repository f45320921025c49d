import { Global } from '../../../core/Global';
import { MINUTE } from '../../../core/timeUnits';
import { ALREADY_CLICK_BOSS_ID, ALREADY_CLICK_VIP } from '../terms';
import { isToday, TrialCopyModel as Used } from '../TrialCopyModel';

/** When they were written: further notes among the player's settings. */
const TIME_CLICK_VIP_BOSS = 10_003;
const TIME_CLICK_VIP = 10_005;

/** Stamps count the minutes since then. */
const STAMP_EPOCH = 1_567_267_200_000;

/** `TrialCopyModel` with a hint at the VIP badge: it shows while a boss can be fought that the player has not looked at today. */
export class TrialCopyModel extends Used {
  clearChangeSoul() {
    this.changeSoulValue = [];
    this.changeSoulLen = [];
  }

  getTrialDay(id: number): number {
    return this.trialCopyInfoObj[id]?.leaveDay ?? 0;
  }

  getSaveTime(): string {
    return String(Math.floor((Global.serverTime - STAMP_EPOCH) / MINUTE));
  }

  parseTime(stamp: string): number {
    return Number(stamp) * MINUTE + STAMP_EPOCH;
  }

  isShowMainVipGuid(): boolean {
    const bosses = this.trialCopyBoss?.hunZhi ?? [];
    if (!bosses.length) return false;
    this.expire(ALREADY_CLICK_VIP, TIME_CLICK_VIP);
    const seen = Global.model.gameSetting.getData(ALREADY_CLICK_VIP)?.split(',') ?? [];
    return bosses.some((boss) => !seen.includes(String(boss)));
  }

  rewriteMainVipGuidSet() {
    if (!this.trialCopyBoss) return;
    const seen = this.trialCopyBoss.hunZhi.map((boss) => `,${boss}`).join('');
    Global.model.gameSetting.setData(ALREADY_CLICK_VIP, seen);
  }

  /** The guides of the VIP page: no trial has one. */
  getGuidId(): number[] {
    this.expire(ALREADY_CLICK_BOSS_ID, TIME_CLICK_VIP_BOSS);
    return [];
  }

  private expire(markKey: number, stampKey: number) {
    const { gameSetting } = Global.model;
    const stamp = gameSetting.getData(stampKey);
    if (stamp && !isToday(this.parseTime(stamp))) gameSetting.setData(markKey, '');
  }
}
