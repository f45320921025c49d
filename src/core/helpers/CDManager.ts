import { Global } from '../Global';

/** Milliseconds between two reminders that the bag is nearly full. */
const BAG_TIP_PAUSE = 60_000;

/**
 * The client's cool-downs, in server time (ms). Keys are ids of skills, items, settings and the like: all
 * share one table.
 */
export class CDManager {
  private static readonly allCDs = new Map<string, number>();

  /** By job of the character, or the pet's kind: a skill was sent and its result is not here yet. */
  static requesting: Record<number, boolean> = {};
  static prevBackTime = 0;
  static prevRandomTime = 0;
  static lastBagTipTime = 0;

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

  static bagTipReady(): boolean {
    return Global.serverTime - this.lastBagTipTime > BAG_TIP_PAUSE;
  }
}
