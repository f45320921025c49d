import { Global } from '../../../core/Global';
import type { Node } from '../../../kit/display/Node';
import { Shape } from '../../../kit/display/Shape';
import { timer } from '../../../kit/time/Timer';

const STEP = 100;
const SHADE = 0.6;
/** Just short of the top, in degrees. */
const PIE_END = 269;

/** The wait between two lines, and the shrinking shade on the send button that shows it. */
export class SendCoolDown {
  private readonly _shade = new Shape();
  private _endTime = 0;
  private _before = 0;
  private _interval = 0;

  constructor(button: Node) {
    Object.assign(this._shade, { name: 'shade', clip: true, mouseEnabled: false, visible: false });
    button.addChild(this._shade).size(button.width, button.height);
    // The wait goes on while the page is away; only its picture rests.
    button.on('display', this, this.run);
    button.on('undisplay', this, this.rest);
  }

  /** In milliseconds. */
  get left(): number {
    return Math.max(0, this._endTime - Global.serverTime);
  }

  start(interval: number) {
    this._interval = interval;
    this._before = this._endTime;
    this._endTime = Global.serverTime + interval;
    this.run();
  }

  /** Nothing was said: the wait before that goes on, if there was one. */
  takeBack() {
    this._endTime = this._before;
    this.run();
  }

  private run() {
    timer.loop(STEP, this, this.sendCountDown);
    this.sendCountDown();
  }

  private rest() {
    timer.clear(this, this.sendCountDown);
  }

  private sendCountDown() {
    const { left, _shade: shade } = this;
    shade.clear().visible = left > 0;
    if (!left) return this.rest();
    const [x, y] = [shade.width / 2, shade.height / 2];
    const from = Math.max(-90, PIE_END - (360 * left) / this._interval);
    shade.pie(x, y, Math.hypot(x, y), from, PIE_END, 0, SHADE);
  }
}
