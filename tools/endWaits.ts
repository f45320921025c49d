// Who waits for what never comes fails once his page or process has had nothing to do for three minutes, long before the time
// limit, which is there for slow machines.
import { aroundEach } from 'vitest';

const LOOK = 100;
/** Milliseconds by which a look comes late where something is being done, be it only by others on a busy machine. */
const LATE = 50;
const IDLE_LOOKS = 1800;

// Also while a test has made up its own.
const { setInterval, clearInterval } = globalThis;
const now = performance.now.bind(performance);

aroundEach(async (runTest, { task }) => {
  let watch: ReturnType<typeof setInterval> | undefined;
  const inVain = new Promise<never>((_, reject) => {
    let [idle, last] = [0, now()];
    watch = setInterval(() => {
      const passed = now() - last;
      last += passed;
      idle = passed > LOOK + LATE ? 0 : idle + 1;
      if (idle <= IDLE_LOOKS) return;
      const error = new Error('It waits for what never comes: for three minutes nothing has been done.');
      // Leads to the test: where in it the wait stands, nobody knows.
      const { file, location } = task;
      if (location) error.stack = `Error\n    at ${file.filepath}:${location.line}:${location.column}`;
      reject(error);
    }, LOOK);
  });
  try {
    await Promise.race([runTest(), inVain]);
  } finally {
    clearInterval(watch);
  }
});
