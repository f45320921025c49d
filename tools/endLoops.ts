// A test in an endless loop lets nothing else run, not even its own time limit. A thread beside it ends the process.
import { Worker } from 'node:worker_threads';
import { beforeEach } from 'vitest';

declare global {
  /** Files that follow each other in a process share it. */
  var loopWatch: Worker | undefined;
}

/** Seconds of processor time without a pause, which a busy machine does not use up. Audits, which play for long, set more. */
const LIMIT = Number(process.env.LOOP_LIMIT ?? 600);

/** Runs in the thread, and gets there as text. It hears of each test, and an answer whenever the test pauses. */
function watch(limit: number) {
  const { parentPort } = process.getBuiltinModule('node:worker_threads');
  const { writeSync } = process.getBuiltinModule('node:fs');
  const used = () => {
    const { user, system } = process.cpuUsage();
    return (user + system) / 1e6;
  };
  let [running, pausedAt] = ['', used()];
  parentPort!.on('message', (name: string) => ([running, pausedAt] = [name || running, used()]));
  setInterval(() => {
    parentPort!.postMessage('');
    if (used() - pausedAt < limit) return;
    writeSync(2, `In an endless loop, and ended: ${running}\n`);
    process.kill(process.pid, 'SIGKILL');
  }, 1000);
}

function startWatch(): Worker {
  const thread = new Worker(`(${watch})(${LIMIT})`, { eval: true });
  thread.on('message', () => thread.postMessage(''));
  thread.unref();
  return thread;
}

const thread = (globalThis.loopWatch ??= startWatch());
beforeEach(({ task }) => thread.postMessage(`${task.file.name} > ${task.name}`));
