import { call, type Listener } from '../events/Handler';
import { throwLater } from '../host/throwLater';
import { type Call, CallMap } from './CallMap';

export interface TimerEntry extends Call<TimerEntry> {
  readonly args?: unknown[];
  /** Milliseconds or frames between two calls; 0 for a single call. */
  readonly period: number;
  readonly inFrames: boolean;
  /** Time or frame number of the next call. */
  due: number;
  /** False once it was cleared, replaced or done. */
  live: boolean;
}

interface DeferredCall extends Call<DeferredCall> {
  args?: unknown[];
  live: boolean;
  ran: boolean;
}

/** After a hidden page a repeating call makes up for at most this many missed turns. */
const MAX_CATCH_UP = 100;

/**
 * Calls functions later: after milliseconds, after frames, or at the end of the current frame. A receiver and
 * function count once: scheduling the pair again replaces the pending call and restarts its period.
 */
export class Timer {
  /** Time of the current frame, in milliseconds since the page started. */
  currTimer = 0;
  /** Milliseconds between the last two frames. */
  delta = 0;

  private frame = 0;
  private readonly byCall = new CallMap<TimerEntry>();
  private readonly timed: TimerEntry[] = [];
  private readonly framed: TimerEntry[] = [];
  /** Emptied place by place: a list that is cut to nothing gives its memory away, and takes new in the next frame. */
  private readonly due: (TimerEntry | undefined)[] = [];

  private readonly deferredByCall = new CallMap<DeferredCall>();
  private deferred: DeferredCall[] = [];
  /** Calls that already ran at the end of this frame and were asked for again. */
  private deferredAgain: DeferredCall[] = [];

  /** Without a clock of its own, time moves only by `update`. */
  constructor(private readonly clock?: () => number) {}

  /** The live clock, on the same base as `currTimer`. */
  now(): number {
    return this.clock ? Math.max(this.clock(), this.currTimer) : this.currTimer;
  }

  /**
   * Where a period that begins now is counted from: the frame's time, so that chained calls keep step with the
   * frames, unless it lies too far back (a hidden page gets no frames, but does get messages).
   */
  get startTime(): number {
    const now = this.now();
    return now - this.currTimer < 20 ? this.currTimer : now;
  }

  once(ms: number, caller: unknown, method: Listener, args?: unknown[]): void {
    this.add(caller, method, args, false).due = this.startTime + (ms || 0);
  }

  /** The first call comes after one full period. Periods shorter than a frame get several calls per frame. */
  loop(ms: number, caller: unknown, method: Listener, args?: unknown[]): void {
    if (!(ms > 0)) this.frameLoop(1, caller, method, args);
    else this.add(caller, method, args, false, ms).due = this.startTime + ms;
  }

  frameOnce(frames: number, caller: unknown, method: Listener, args?: unknown[]): void {
    this.add(caller, method, args, true).due = this.frame + frames;
  }

  frameLoop(frames: number, caller: unknown, method: Listener, args?: unknown[]): void {
    const period = Math.max(frames, 1);
    this.add(caller, method, args, true, period).due = this.frame + period;
  }

  /**
   * Once at the end of this frame, however often it is asked for; the newest arguments count. A call that asks
   * for itself again gets its next turn in the next frame.
   */
  callLater(caller: unknown, method: Listener, args?: unknown[]): void {
    const known = this.deferredByCall.get(caller, method);
    if (known && !known.ran) {
      known.args = args;
      known.live = true;
      return;
    }
    const deferred = { caller, method, args, live: true, ran: false, sibling: undefined };
    this.deferredByCall.put(deferred);
    (known ? this.deferredAgain : this.deferred).push(deferred);
  }

  clear(caller: unknown, method: Listener): void {
    const entry = this.byCall.get(caller, method);
    if (entry) this.remove(entry);
    const deferred = this.deferredByCall.get(caller, method);
    if (deferred) deferred.live = false;
  }

  /** Clears everything that one receiver scheduled. */
  clearAll(caller: unknown): void {
    for (let entry = this.byCall.firstOf(caller); entry; entry = entry.sibling) this.remove(entry);
    for (let one = this.deferredByCall.firstOf(caller); one; one = one.sibling) one.live = false;
  }

  /** Everything scheduled in milliseconds or frames, for debugging. */
  get entries(): TimerEntry[] {
    return [...this.timed, ...this.framed].filter((entry) => entry.live);
  }

  /** Once per frame, before drawing, with the page's time (`performance.now()` or the frame's time stamp). */
  update(now: number): void {
    this.delta = this.frame ? Math.max(now - this.currTimer, 0) : 0;
    this.currTimer = now;
    this.frame++;
    const { due } = this;
    const count = collect(this.framed, this.frame, due, collect(this.timed, now, due, 0));
    for (let i = 0; i < count; i++) {
      const entry = due[i];
      due[i] = undefined;
      if (entry) this.run(entry);
    }
    this.runDeferred();
  }

  private add(caller: unknown, method: Listener, args: unknown[] | undefined, inFrames: boolean, period = 0) {
    const entry: TimerEntry = {
      caller,
      method,
      args,
      period,
      inFrames,
      due: 0,
      live: true,
      sibling: undefined,
    };
    const earlier = this.byCall.put(entry);
    if (earlier) earlier.live = false;
    (inFrames ? this.framed : this.timed).push(entry);
    return entry;
  }

  private remove(entry: TimerEntry): void {
    entry.live = false;
    this.byCall.delete(entry);
  }

  private run(entry: TimerEntry): void {
    if (!entry.live) return;
    if (!entry.period) {
      this.remove(entry);
      invoke(entry);
    } else if (entry.inFrames) {
      entry.due = this.frame + entry.period;
      invoke(entry);
    } else {
      for (let calls = 0; entry.live && entry.due <= this.currTimer; calls++) {
        if (calls === MAX_CATCH_UP) {
          entry.due = this.currTimer + entry.period;
          return;
        }
        entry.due += entry.period;
        invoke(entry);
      }
    }
  }

  private runDeferred(): void {
    const { deferred } = this;
    if (!deferred.length) return;
    // The list grows while it runs: what a deferred call defers still belongs to this frame.
    for (let i = 0; i < deferred.length; i++) {
      const one = deferred[i];
      one.ran = true;
      if (one.live) invoke(one);
    }
    for (let i = 0; i < deferred.length; i++) this.deferredByCall.delete(deferred[i]);
    deferred.length = 0;
    this.deferred = this.deferredAgain;
    this.deferredAgain = deferred;
  }
}

/** Moves the dead out of a list, and writes what is due from `first` on, the earliest first. Answers the end. */
function collect(list: TimerEntry[], now: number, due: (TimerEntry | undefined)[], first: number): number {
  let end = first;
  let kept = 0;
  // By index: an iterator takes memory, in every frame.
  for (let i = 0; i < list.length; i++) {
    const entry = list[i];
    if (!entry.live) continue;
    list[kept++] = entry;
    if (entry.due > now) continue;
    let place = end++;
    for (; place > first && due[place - 1]!.due > entry.due; place--) due[place] = due[place - 1];
    due[place] = entry;
  }
  list.length = kept;
  return end;
}

function invoke({ caller, method, args }: TimerEntry | DeferredCall): void {
  try {
    call(caller, method, args, undefined);
  } catch (error) {
    throwLater(error);
  }
}

/** In the page it follows the page's clock. Tests outside a page set the time by `update` alone. */
export const timer = new Timer(
  typeof requestAnimationFrame === 'function' ? () => performance.now() : undefined,
);
