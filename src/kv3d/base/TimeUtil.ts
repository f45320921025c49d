import { logProblem } from './log';

// The engine's clock, in milliseconds. It has no loop of its own: each 3D view moves it on when it is drawn.

type FrameTick = (elapsed: number) => void;

interface Timer {
  fun: () => void;
  alltime: number;
  time: number;
}

/** Wall-clock time at which the clock began. */
export let START_TIME = Date.now();
/** The clock at the end of the last update. */
export let time = 0;

let begin = performance.now();

// Entries are emptied where they stand while update walks a list, and dropped at its end.
const frameTicks: (FrameTick | null)[] = [];
const timeTicks: (Timer | null)[] = [];
const timeOuts: (Timer | null)[] = [];

export function init() {
  START_TIME = Date.now();
  begin = performance.now();
  time = 0;
}

export function getTimer() {
  return performance.now() - begin;
}

/** Calls a function on every update with the milliseconds since the last one. */
export function addFrameTick(fun: FrameTick) {
  if (!frameTicks.includes(fun)) frameTicks.push(fun);
}

export function hasFrameTick(fun: FrameTick) {
  return frameTicks.includes(fun);
}

export function removeFrameTick(fun: FrameTick) {
  const index = frameTicks.indexOf(fun);
  if (index >= 0) frameTicks[index] = null;
}

/** Calls a function every `ms`, for the first time after `beginTime` or, without one, after a full period. */
export function addTimeTick(ms: number, fun: () => void, beginTime = ms) {
  timeTicks.push({ fun, alltime: ms, time: ms - beginTime });
}

export function removeTimeTick(fun: () => void) {
  empty(timeTicks, fun);
}

/** Calls a function once; one that already waits keeps its time. */
export function addTimeOut(ms: number, fun: () => void) {
  if (!hasTimeOut(fun)) timeOuts.push({ fun, alltime: ms, time: 0 });
}

export function hasTimeOut(fun: () => void) {
  return timeOuts.some((timer) => timer?.fun === fun);
}

export function removeTimeOut(fun: () => void) {
  empty(timeOuts, fun);
}

/** How many functions wait for the clock, for debugging. */
export function countWaiting() {
  return [...frameTicks, ...timeTicks, ...timeOuts].filter(Boolean).length;
}

function empty(timers: (Timer | null)[], fun: () => void) {
  const index = timers.findIndex((timer) => timer?.fun === fun);
  if (index >= 0) timers[index] = null;
}

/** Hands the time since the last update to everybody who waits for it. */
export function update() {
  const elapsed = getTimer() - time;
  // Ticks added by a callback run in this update too.
  for (let i = 0; i < frameTicks.length; i++) {
    const tick = frameTicks[i];
    if (tick) run(tick, elapsed);
  }
  for (let i = 0; i < timeTicks.length; i++) {
    const timer = timeTicks[i];
    if (!timer) continue;
    timer.time += elapsed;
    if (timer.time < timer.alltime) continue;
    // One call, however many periods a hidden page has missed.
    timer.time %= timer.alltime;
    run(timer.fun, elapsed);
  }
  for (let i = timeOuts.length - 1; i >= 0; i--) {
    const timer = timeOuts[i];
    if (!timer) continue;
    timer.time += elapsed;
    if (timer.time < timer.alltime) continue;
    run(timer.fun, elapsed);
    timeOuts[i] = null;
  }
  compact(frameTicks);
  compact(timeTicks);
  compact(timeOuts);
  // Read again, so that time spent in the callbacks is handed to nobody.
  time = getTimer();
}

function run(fun: FrameTick, elapsed: number) {
  try {
    fun(elapsed);
  } catch (error) {
    logProblem('A callback of the engine clock failed', error);
  }
}

function compact(entries: unknown[]) {
  let kept = 0;
  for (let i = 0; i < entries.length; i++) if (entries[i]) entries[kept++] = entries[i];
  entries.length = kept;
}
