import { FrameAnimation } from '../../kit/display/FrameAnimation';
import { pool } from '../../kit/events/Pool';
import { LayoutManager } from '../LayoutManager';

export interface EffectOptions {
  loop?: boolean;
  /** Milliseconds per picture, where the atlas names none. */
  interval?: number;
  blend?: 'normal' | 'add';
  /** Runs after a single run, also when the pictures could not be loaded. */
  onComplete?: () => void;
}

const kind = 'CommonEffect';

/** A frame animation from a pool. Its middle stands at x and y. */
export class CommonEffect extends FrameAnimation {
  private _onComplete: (() => void) | undefined;

  /** Takes one from the pool; `recovery` gives it back. */
  static create(): CommonEffect {
    return pool.take<CommonEffect>(kind) ?? new CommonEffect();
  }

  constructor() {
    super();
    this.anchorX = this.anchorY = 0.5;
    this.on('complete', this, this.ended);
    this.on('failed', this, this.ended);
  }

  /** Plays the atlas at an address, which is given without ".atlas". */
  createAni(
    url: string,
    { loop = true, interval = 0, blend = 'normal', onComplete }: EffectOptions = {},
  ): this {
    this._onComplete = onComplete;
    this.interval = interval;
    this.blend = blend;
    this.source = `${url}.atlas`;
    this.play(0, loop);
    return this;
  }

  /** Stops it, takes it off the stage and puts it back into the pool. */
  recovery() {
    this._onComplete = undefined;
    this.stop();
    this.removeSelf();
    LayoutManager.remove(this);
    if (this.destroyed) return;
    this.source = '';
    this.pos(0, 0);
    this.scale = this.alpha = 1;
    this.rotation = this.zOrder = 0;
    this.visible = true;
    this.gray = false;
    pool.put(kind, this);
  }

  private ended() {
    if (this.loop) return;
    const done = this._onComplete;
    this._onComplete = undefined;
    done?.();
  }
}
