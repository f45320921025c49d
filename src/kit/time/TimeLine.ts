import type { Easing } from './Ease';
import { timer } from './Timer';
import { Tween, type TweenTarget } from './Tween';

interface Step {
  target: object;
  to: Record<string, number>;
  duration: number;
  ease?: Easing;
}

/**
 * Tweens one after another, without a gap between them, and labels that are told when they are reached. It
 * starts with the next frame. Stopping the tweens of a target also stops the time line that moves it.
 */
export class TimeLine {
  onLabel?: (name: string) => void;
  onComplete?: () => void;

  private readonly steps: (Step | string)[] = [];
  private position = 0;
  /** When the next step begins, which may lie between two frames. */
  private time = 0;
  private tween?: Tween;

  label(name: string): this {
    this.steps.push(name);
    return this;
  }

  /** Adds a step; the duration is in milliseconds. */
  to<K extends string>(
    target: TweenTarget<NoInfer<K>>,
    to: TweenTarget<K>,
    duration: number,
    ease?: Easing,
  ): this {
    this.steps.push({ target, to, duration, ease });
    return this;
  }

  /** From the beginning. */
  play(): this {
    this.tween?.stop();
    this.position = 0;
    this.time = timer.startTime;
    // Its start waits as a tween of the first target, which may be gone by the next frame.
    const first = this.steps.find((step) => typeof step !== 'string');
    this.tween = new Tween(first?.target ?? this, {}, 0, { onComplete: () => this.next() }, this.time);
    return this;
  }

  /** Stops where it is, without completing. */
  destroy(): void {
    this.tween?.stop();
    this.steps.length = 0;
    this.onLabel = undefined;
    this.onComplete = undefined;
  }

  private next(): void {
    while (this.position < this.steps.length) {
      const step = this.steps[this.position++];
      if (typeof step === 'string') {
        this.onLabel?.(step);
        continue;
      }
      const { target, to, duration, ease } = step;
      this.tween = new Tween(target, to, duration, { ease, onComplete: () => this.next() }, this.time);
      this.time += duration;
      this.tween.step();
      return;
    }
    this.onComplete?.();
  }
}
