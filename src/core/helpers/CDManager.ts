import { Global } from '../Global';

/** Milliseconds between two reminders that the bag is nearly full. */
const BAG_TIP_PAUSE = 60_000;

/**
 * The client's cool-downs, in server time (ms). Keys are ids of skills, items, settings and the like: all
 * share one table.
 */
export class CDManager {
  private static readonly allCDs = new Map<string, number>();
  private static readonly groupCDs = new Map<string, number>();
  private static readonly attackSpeed = new Map<string, number>();

  /** By job of the character, or the pet's kind: a skill was sent and its result is not here yet. */
  static requesting: Record<number, boolean> = {};
  static prevBackTime = 0;
  static prevRandomTime = 0;
  static autoFightTime = 0;
  static lastBagTipTime = 0;
  private static _nextAutoMountTime = 0;

  /** `end` is the moment it is over; −1 makes the key ready at once. */
  static setCD(key: string | number, end: number) {
    this.allCDs.set(String(key), end);
  }

  static getCD(key: string | number): number | undefined {
    return this.allCDs.get(String(key));
  }

  static isReady(key: string | number): boolean {
    const end = this.getCD(key);
    return !end || Global.serverTime > end;
  }

  /** Starts a group's cool-down of that many ms, shortened by its attack speed. */
  static setGroup(key: string | number, duration: number) {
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
    return this.attackSpeed.get(String(group)) || 1;
  }

  static set nextAutoMountTime(time: number) {
    this._nextAutoMountTime = time;
  }

  static autoMountReady(): boolean {
    return Global.serverTime > this._nextAutoMountTime;
  }

  static bagTipReady(): boolean {
    return Global.serverTime - this.lastBagTipTime > BAG_TIP_PAUSE;
  }
}
