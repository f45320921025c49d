/*
 * Lets a number count up or down on a font clip. The setter works out a step and starts a frame
 * loop; `roll` adds the step until the value is reached or its runs are used up, and `finish`
 * writes the exact value.
 */
import type { FontClip } from '../../kit/display/FontClip';
import { timer } from '../../kit/time/Timer';

const longestRoll = 20;
/** Frames between two steps. */
const pause = 2;

/** Rolls the number on a font clip to each new value. The first one shows at once. */
export class FontclipEffect {
  private _value: number | undefined;
  private _shown = 0;
  private _step = 0;
  private _left = 0;

  constructor(private readonly _clip: FontClip) {
    _clip.on('undisplay', this, this.finish);
  }

  get value(): number {
    return this._value ?? 0;
  }
  set value(value: number) {
    const before = this._value;
    if (value === before) return;
    this._value = value;
    if (before === undefined || !this._clip.onStage) {
      this.finish();
      return;
    }
    const change = value - before;
    this._shown = before;
    // From 100 to 145 the step is 3. A fall is rounded towards zero: from 29 to 0 the step is -1,
    // so the twentieth run jumps from 10 to 0.
    this._step = Math.abs(change) < 15 ? Math.sign(change) : Math.ceil(change / 15);
    this._left = longestRoll;
    timer.frameLoop(pause, this, this.roll);
  }

  private roll() {
    this._shown += this._step;
    const arrived = this._step > 0 ? this._shown >= this.value : this._shown <= this.value;
    if (arrived || !--this._left) this.finish();
    else this._clip.value = this._shown;
  }

  private finish() {
    timer.clear(this, this.roll);
    if (this._value !== undefined) this._clip.value = this._value;
  }
}
