// Logic tests share their workers. Whatever one file has put in the place of the real thing, or left running, ends with
// it: the next one starts as if it were alone.
import { afterAll, vi } from 'vitest';

const real = { setTimeout, setInterval, setImmediate };
const left: (() => void)[] = [];

/** Starts a timer as usual, and keeps what stops it. */
function tracked<F extends (...args: never[]) => unknown>(
  start: F,
  stop: (timer: Awaited<ReturnType<F>>) => void,
): F {
  const track = (...args: never[]) => {
    const timer = start(...args);
    left.push(() => stop(timer as never));
    return timer;
  };
  // With it comes the form that `promisify` asks for.
  return Object.assign(track, start) as F;
}

Object.assign(globalThis, {
  setTimeout: tracked(setTimeout, clearTimeout),
  setInterval: tracked(setInterval, clearInterval),
  setImmediate: tracked(setImmediate, clearImmediate),
});

afterAll(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  Object.assign(globalThis, real);
  for (const stop of left) stop();
});
