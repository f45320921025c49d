import { Image } from '../../kit/display/Image';
import type { Node, Point } from '../../kit/display/Node';
import { pool } from '../../kit/events/Pool';
import { timer } from '../../kit/time/Timer';
import { playCommonEffect } from './commonEffects';
import { type Curve, placeOn } from './curve';

export interface FlightOptions {
  /** Bends the way; the middle between start and target when absent, which makes it straight. */
  control?: Point;
  /** Share of the way covered by the first frame; each further one covers `gravitation` times as much. */
  speed?: number;
  /** How much longer it stays at the target, as a share of the way. */
  stay?: number;
  /** An effect that bursts at the target. */
  effect?: string;
  effectPoint?: Point;
  onEnd?: () => void;
}

const kind = 'ImageFlyToTarget';

/** A picture from a pool that flies faster and faster to a target, above its siblings. */
export class ImageFlyToTarget extends Image {
  gravitation = 1.05;
  private _way!: Curve;
  private _options: FlightOptions = {};
  private _covered = 0;
  private _step = 0;

  static create(): ImageFlyToTarget {
    return pool.take<ImageFlyToTarget>(kind) ?? new ImageFlyToTarget();
  }

  constructor() {
    super();
    this.anchorX = this.anchorY = 0.5;
    this.zOrder = 10_001;
  }

  start(parent: Node, skin: string, from: Point, to: Point, options: FlightOptions = {}): this {
    this._options = options;
    this._way = { from, to, control: options.control ?? { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 } };
    this._covered = 0;
    this._step = options.speed ?? 0.03;
    this.skin = skin;
    this.pos(from.x, from.y);
    parent.addChild(this);
    timer.frameLoop(1, this, this.fly);
    this.once('undisplay', this, this.recovery);
    return this;
  }

  /** Ends it without its handler. */
  recovery() {
    timer.clear(this, this.fly);
    this.off('undisplay', this, this.recovery);
    this.removeSelf();
    this.gravitation = 1.05;
    this.scale = 1;
    if (!this.destroyed) pool.put(kind, this);
  }

  private fly() {
    this._covered += this._step;
    this._step *= this.gravitation;
    placeOn(this._way, Math.min(this._covered, 1), this);
    const { to } = this._way;
    const { stay = 0, effect, effectPoint = to, onEnd } = this._options;
    if (this._covered < 1 + stay) return;
    if (effect && this.parent) {
      playCommonEffect(this.parent, effect, effectPoint.x, effectPoint.y, { loop: false });
    }
    this.recovery();
    onEnd?.();
  }
}
