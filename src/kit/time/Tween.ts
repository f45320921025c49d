import { Ease, type Easing } from './Ease';
import { timer } from './Timer';

export interface TweenOptions {
  /** Even speed when absent. */
  ease?: Easing;
  /** Wait before the start; the start values are read after it. */
  delay?: number;
  /** Stops the target's other tweens first. */
  replace?: boolean;
  /** Further runs after the first; `Infinity` goes on until it is stopped. */
  repeat?: number;
  /** Every second run goes backwards. */
  yoyo?: boolean;
  onUpdate?: () => void;
  onComplete?: () => void;
}

/** Any object with these numeric properties; the others are not touched. */
export type TweenTarget<K extends string> = { [P in K]: number };

const running = new Map<object, Set<Tween>>();

/**
 * Moves numeric properties of an object to new values, through their setters, frame by frame. It never ends
 * inside the starting call, however short it is: the first step comes with the next frame.
 */
export class Tween {
  /** Times in milliseconds. */
  static to<K extends string>(
    target: TweenTarget<NoInfer<K>>,
    to: TweenTarget<K>,
    duration: number,
    options: TweenOptions = {},
  ): Tween {
    if (options.replace) Tween.stopAll(target);
    return new Tween(target, to, duration, options, timer.startTime);
  }

  /** Times in seconds. */
  static seconds<K extends string>(
    target: TweenTarget<NoInfer<K>>,
    to: TweenTarget<K>,
    duration: number,
    options: TweenOptions = {},
  ): Tween {
    return Tween.to(target, to, duration * 1000, { ...options, delay: (options.delay ?? 0) * 1000 });
  }

  /** Stops all tweens of a target where they are; none of them completes. */
  static stopAll(target: object): void {
    for (const tween of running.get(target) ?? []) tween.stop();
  }

  private readonly names: string[];
  private from?: number[];
  private readonly target: Record<string, number>;

  /** `start` is a time of the timer; only a time line begins a tween in the past. */
  constructor(
    target: object,
    private readonly to: Record<string, number>,
    private readonly duration: number,
    private readonly options: TweenOptions,
    private readonly start: number,
  ) {
    this.target = target as Record<string, number>;
    this.names = Object.keys(to);
    this.start += options.delay ?? 0;
    if (!options.delay) this.readStart();
    const tweens = running.get(target);
    if (tweens) tweens.add(this);
    else running.set(target, new Set([this]));
    timer.frameLoop(1, this, this.step);
  }

  stop(): void {
    timer.clear(this, this.step);
    const tweens = running.get(this.target);
    if (tweens?.delete(this) && !tweens.size) running.delete(this.target);
  }

  /** Brings the properties to the current frame's time. */
  step(): void {
    const { options } = this;
    const time = timer.currTimer - this.start;
    if (time < 0) return;
    if (!this.from) this.readStart();
    const runs = time / this.duration;
    const last = options.repeat ?? 0;
    // Written so that a duration of 0 is done, too.
    const done = !(runs < last + 1);
    const run = done ? last : Math.floor(runs);
    const forwards = done ? 1 : runs - run;
    const share = options.yoyo && run % 2 === 1 ? 1 - forwards : forwards;
    if (done) this.stop();
    try {
      this.apply(share);
    } catch (error) {
      // A target that can no longer be moved would fail again in every frame.
      this.stop();
      throw error;
    }
    options.onUpdate?.();
    if (done) options.onComplete?.();
  }

  private readStart(): void {
    this.from = this.names.map((name) => this.target[name]);
  }

  private apply(share: number): void {
    const { names, target, to } = this;
    const way = (this.options.ease ?? Ease.linear)(share);
    for (let i = 0; i < names.length; i++) {
      const from = this.from![i];
      // Exactly the given value at the end, without the rounding of the sum.
      target[names[i]] = way === 1 ? to[names[i]] : from + (to[names[i]] - from) * way;
    }
  }
}
