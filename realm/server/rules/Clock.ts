import { MINUTE } from '../../../src/core/timeUnits';

export interface Timer {
  cancel(): void;
  /** It rings so many milliseconds later. */
  postpone(ms: number): void;
}

interface Alarm {
  time: number;
  period?: number;
  work(): void;
}

/** Milliseconds: of a leap, a repeating timer lives through this much at the end, and sleeps through the rest. */
const LIVED = MINUTE;
/** Milliseconds: the longest wait for the machine's timer, which does not count while the machine sleeps. */
const LONGEST_WAIT = MINUTE;

/** The realm's time and its timers. It runs like the machine's, and can be moved forward; never back. */
export class Clock {
  private readonly _alarms = new Set<Alarm>();
  private _timeout: ReturnType<typeof setTimeout> | undefined;
  private _isRinging = false;
  private _isStopped = false;

  constructor(
    /** How far it is ahead of the machine; asked for anew each time, as whatever is kept and changes. */
    private readonly _kept: () => { ahead: number },
    private readonly _run: (work: () => void) => void,
    /** Stands in for the machine's time. */
    private readonly _stoppedAt?: number,
  ) {}

  now(): number {
    return (this._stoppedAt ?? Date.now()) + this._kept().ahead;
  }

  /** Timers do not outlive a restart: keep the moment, and set them again in `start`. */
  at(time: number, work: () => void): Timer {
    return this.set({ time, work });
  }

  after(ms: number, work: () => void): Timer {
    return this.at(this.now() + ms, work);
  }

  every(period: number, work: () => void): Timer {
    return this.set({ time: this.now() + period, period, work });
  }

  /** Lets time pass. Timers run in their order, each at its own moment. */
  advance(ms: number) {
    const end = this.now() + ms;
    this.ring(end, end - LIVED);
    this.leapTo(end);
    this.wind();
  }

  stop() {
    this._isStopped = true;
    clearTimeout(this._timeout);
  }

  private set(alarm: Alarm): Timer {
    // It would never be due, and stand before all others.
    if (Number.isNaN(alarm.time)) throw new Error('A timer needs a moment');
    this._alarms.add(alarm);
    this.wind();
    return {
      cancel: () => void this._alarms.delete(alarm),
      // The machine may wake the clock too early, which then waits on.
      postpone: (ms) => void (alarm.time += ms),
    };
  }

  /** Runs what is due until `end`. Repeating timers skip what they have missed before `awake`. */
  private ring(end: number, awake: number) {
    this._isRinging = true;
    for (let alarm = this.first(); alarm && alarm.time <= end; alarm = this.first()) {
      this.leapTo(alarm.time);
      const { period } = alarm;
      if (period) alarm.time += period * Math.max(1, Math.floor((awake - alarm.time) / period) + 1);
      else this._alarms.delete(alarm);
      this._run(alarm.work);
    }
    this._isRinging = false;
  }

  private leapTo(time: number) {
    this._kept().ahead += Math.max(0, time - this.now());
  }

  /** Has the machine wake the clock for the first timer. */
  private wind() {
    if (this._isRinging || this._isStopped || this._stoppedAt !== undefined) return;
    clearTimeout(this._timeout);
    const wait = Math.min((this.first()?.time ?? Infinity) - this.now(), LONGEST_WAIT);
    this._timeout = setTimeout(
      () => {
        this.ring(this.now(), this.now());
        this.wind();
      },
      Math.max(wait, 0),
    );
  }

  private first(): Alarm | undefined {
    let first: Alarm | undefined;
    for (const alarm of this._alarms) if (!first || alarm.time < first.time) first = alarm;
    return first;
  }
}
