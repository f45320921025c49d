/*
 * Keeps the cool-downs of groups and the time of the next automatic mounting as moments of the
 * server's clock. Nothing counts down: setGroup stores an end, and the checks compare it with the
 * present.
 */
import { Global } from '../Global';
import { CDManager as Used } from '../helpers/CDManager';

/** `CDManager` with those that the game doesn't call. */
export class CDManager extends Used {
  /**
   * Keys are turned into text, so 5 and "5" are one group.
   */
  private static readonly groupCDs = new Map<string, number>();

  private static readonly attackSpeed = new Map<string, number>();

  static autoFightTime = 0;

  private static _nextAutoMountTime = 0;

  /** Starts a group's cool-down of that many ms, shortened by its attack speed. */
  static setGroup(key: string | number, duration: number) {
    // 1000 ms at speed 1.25 become 800. A later change of speed leaves a running cool-down as it
    // is.
    const real = Math.round(duration / this.getAttackSpeed(key));
    this.groupCDs.set(String(key), Global.serverTime + real);
  }

  static groupCD(key: string | number): number | undefined {
    return this.groupCDs.get(String(key));
  }

  static isReadyGroup(key: string | number): boolean {
    const end = this.groupCD(key);
    return !end || Global.serverTime >= end;
  }

  static setAttackSpeed(speed: number, group: string | number) {
    this.attackSpeed.set(String(group), speed);
  }

  static getAttackSpeed(group: string | number): number {
    // A missing speed or 0 counts as 1, which keeps the division in setGroup finite.
    return this.attackSpeed.get(String(group)) || 1;
  }

  static set nextAutoMountTime(time: number) {
    this._nextAutoMountTime = time;
  }

  static autoMountReady(): boolean {
    return Global.serverTime > this._nextAutoMountTime;
  }
}
