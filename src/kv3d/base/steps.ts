import { logProblem } from './log';
import * as TimeUtil from './TimeUtil';

/**
 * A long job in short steps. It yields false when it could go on at once, and true when it waits
 * for something that comes with a later frame.
 */
export type Steps<T> = Generator<boolean, T>;

/** The part of the time that all jobs together may take, so that they last as long on a slow machine's few frames. */
const SHARE = 0.25;
/** Milliseconds in one update, however long the last frame took. */
const LONGEST = 30;

/** Each takes its next step and says how it stands then. */
const jobs: (() => 'more' | 'waits' | 'done')[] = [];

/** Runs a job beside the frames. When it fails, that is told, and the answer is nothing. */
export function runSteps<T>(what: string, steps: Steps<T>, done: (result: T | null) => void) {
  jobs.push(() => {
    let result: T | null = null;
    try {
      const step = steps.next();
      if (!step.done) return step.value ? 'waits' : 'more';
      result = step.value;
    } catch (error) {
      logProblem(what, error);
    }
    done(result);
    return 'done';
  });
  TimeUtil.addFrameTick(update);
}

/** One job after the other, so that the first is done soon; those that wait let the others go on. */
function update(elapsed: number) {
  const end = performance.now() + Math.min(elapsed * SHARE, LONGEST);
  for (let i = 0; i < jobs.length && performance.now() < end;) {
    const state = jobs[i]!();
    if (state === 'done') jobs.splice(i, 1);
    else if (state === 'waits') i++;
  }
  if (!jobs.length) TimeUtil.removeFrameTick(update);
}
