import { timer } from '../time/Timer';

/** Of a frame, in milliseconds. */
const STEP = 50;

/** Lets so many milliseconds go by, in short frames. It needs the `testStage`, whose time a busy machine can't disturb. */
export function pass(ms: number) {
  let now = timer.now();
  for (let passed = 0; passed < ms; passed += STEP) timer.update((now += STEP));
}
