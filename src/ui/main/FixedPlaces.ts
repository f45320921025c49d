import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';

/** Milliseconds in which all is there that he comes with. */
const ARRIVAL = 3 * SECOND;

/**
 * Who has a place keeps it, whoever comes and goes: what can be pressed on the main screen never moves under a finger. Only as he
 * comes to a map do all stand anew.
 */
export class FixedPlaces<T> {
  private readonly _held: (T | undefined)[] = [];
  private _arrivedAt = timer.currTimer;

  /** The places in the order in which they fill; without them there are as many as needed, from the first on. */
  constructor(private readonly _order?: readonly number[]) {}

  /** All that are to stand now, by place; nothing where nobody stands. Newcomers take the free places, as far as there are any. */
  settle(present: readonly T[]): readonly (T | undefined)[] {
    const held = this._held;
    if (timer.currTimer < this._arrivedAt + ARRIVAL) held.length = 0;
    const waiting = present.filter((one) => !held.includes(one));
    const order = this._order ?? Array.from({ length: Math.max(held.length, present.length) }, (_, i) => i);
    for (const place of order) {
      const holder = held[place];
      if (holder === undefined || !present.includes(holder)) held[place] = waiting.shift();
    }
    while (held.length && held.at(-1) === undefined) held.pop();
    return held;
  }

  /** He has come to a map: they stand in the order in which they are named. */
  forget() {
    this._held.length = 0;
    this._arrivedAt = timer.currTimer;
  }
}
