import { EventEnum } from '../../core/EventEnum';
import { SECOND } from '../../core/timeUnits';

const PERIOD = 10 * SECOND;
/** Frames a second that each tier takes. A phone that saves its battery draws 30, and is well with that. */
const tiers = [
  [EventEnum.FPS_GREAT, 45],
  [EventEnum.FPS_GOOD, 28],
  [EventEnum.FPS_BAD, 18],
  [EventEnum.FPS_POOR, 0],
] as const;
/** Periods that have to agree. Relief comes soon; what it has hidden comes back only when the phone has long been idle. */
const UNTIL_WORSE = 2;
const UNTIL_BETTER = 6;

/** Counts frames, and tells when the phone has come into another tier for good. */
export class FrameRate {
  private _tier = 0;
  private _start = NaN;
  private _frames = 0;
  /** The tiers of the last periods. */
  private _measured = [0];

  /** After a pause in which no frames were to be expected. */
  restart() {
    this._start = NaN;
  }

  count(now: number): (typeof tiers)[number][0] | undefined {
    if (Number.isNaN(this._start)) {
      this._start = now;
      this._frames = 0;
      return undefined;
    }
    this._frames++;
    const time = now - this._start;
    if (time < PERIOD) return undefined;
    const rate = (this._frames * SECOND) / time;
    this._start = now;
    this._frames = 0;
    return this.judge(tiers.findIndex(([, least]) => rate >= least));
  }

  private judge(measured: number) {
    const before = this._tier;
    this._measured = [...this._measured, measured].slice(-UNTIL_BETTER);
    const bestOfLate = Math.min(...this._measured.slice(-UNTIL_WORSE));
    const worstOfAll = Math.max(...this._measured);
    this._tier = Math.max(bestOfLate, Math.min(worstOfAll, before));
    return this._tier === before ? undefined : tiers[this._tier][0];
  }
}
