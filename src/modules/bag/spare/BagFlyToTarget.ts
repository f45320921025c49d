/*
 * Carries a pooled icon along a curve and fades it out at the end. `create` takes a used icon or
 * makes a new one, `start` sets up the flight, `fly` advances it once a frame, and `end` starts
 * the fade, after which `recycle` puts the icon back. Because icons are reused, `start` has to
 * reset whatever an earlier flight has changed.
 */
import { Image } from '../../../kit/display/Image';
import type { Node, Point } from '../../../kit/display/Node';
import { pool } from '../../../kit/events/Pool';
import { timer } from '../../../kit/time/Timer';
import { Tween } from '../../../kit/time/Tween';
import { type Curve, placeOn } from '../../../ui/effects/curve';
import type { FlightOptions } from '../../../ui/effects/ImageFlyToTarget';

const KIND = 'BagFlyToTarget';
const ICON_SIZE = 56;
/** Milliseconds: of the fade, and between two frames of a page that was held back. */
const FADE = 500;
const HELD_BACK = 500;

type Options = Pick<FlightOptions, 'control' | 'speed' | 'stay' | 'onEnd'>;

/** An icon from a pool that flies faster and faster into the bag, and shrinks away there. */
export class BagFlyToTarget extends Image {
  /**
   * Multiplies the speed in each frame. From 0.03 the first step is 0.0315, and the steps add up
   * to more than 1 in the 20th frame.
   */
  gravitation = 1.05;
  private _way!: Curve;
  private _options: Options = {};
  private _t = 0;
  private _speed = 0;
  /** The time of the last frame; 0 before the first. */
  private _dt = 0;

  static create(): BagFlyToTarget {
    return pool.take<BagFlyToTarget>(KIND) ?? new BagFlyToTarget();
  }

  constructor() {
    super();
    this.size(ICON_SIZE, ICON_SIZE);
    this.anchorX = this.anchorY = 0.5;
    this.zOrder = 1001;
  }

  start(parent: Node, skin: string, from: Point, to: Point, options: Options = {}) {
    const { control = { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 }, speed = 0.03 } = options;
    this._way = { from, control, to };
    this._options = options;
    this._speed = speed;
    this._t = this._dt = 0;
    this.skin = skin;
    // The last fade left a reused icon at alpha 0 and scale 0.1.
    this.alpha = this.scale = 1;
    parent.addChild(this).pos(from.x, from.y);
    timer.frameLoop(1, this, this.fly);
  }

  private fly() {
    const now = timer.now();
    // After a long gap the flight ends where it is. The first frame has no earlier time to compare
    // with and skips this.
    if (this._dt && now - this._dt > HELD_BACK) return this.end();
    this._dt = now;
    this._speed *= this.gravitation;
    this._t += this._speed;
    // `_t` may run past 1 to count out `stay`, which is therefore measured in path lengths, not
    // milliseconds; the icon waits at the target meanwhile.
    placeOn(this._way, Math.min(this._t, 1), this);
    if (this._t >= 1 + (this._options.stay ?? 0)) this.end();
  }

  private end() {
    // Without this `fly` would go on during the fade and end the flight again.
    timer.clear(this, this.fly);
    Tween.to<'alpha' | 'scale'>(this, { alpha: 0, scale: 0.1 }, FADE, { onComplete: () => this.recycle() });
    // Called as the fade begins, not when the icon is gone.
    this._options.onEnd?.();
  }

  private recycle() {
    this.skin = '';
    this.removeSelf();
    // Comes last: once in the pool, the icon can be taken for another flight, so it must be off
    // its parent by then.
    pool.put(KIND, this);
  }
}
