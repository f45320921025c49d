/*
 * Shares jobs among a fixed set of worker threads: run queues a job, next pairs waiting jobs with
 * idle workers, and give settles with the first message or error that comes back. Answers aren't
 * matched to jobs, so a worker must hold just one at a time.
 */
import { availableParallelism } from 'node:os';
import type { Worker } from 'node:worker_threads';
import { typescriptWorker } from '../typescriptWorker';
import type { Job, Result } from './jobs';

/** Worker threads that take jobs from one queue. */
export class Workshop {
  private readonly idle: Worker[] = [];
  private readonly workers: Worker[];
  private readonly queue: { job: Job; done: (result: never) => void; fail: (error: Error) => void }[] = [];

  constructor(count = availableParallelism()) {
    this.workers = Array.from({ length: count }, () =>
      typescriptWorker(new URL('./worker.ts', import.meta.url)),
    );
    this.idle.push(...this.workers);
  }

  run<J extends Job>(job: J): Promise<Result<J>> {
    return new Promise((done, fail) => {
      this.queue.push({ job, done, fail });
      this.next();
    });
  }

  /** Runs one job on every thread. Call it while nothing else runs. */
  async tellAll(job: Job) {
    // Goes past the queue and the idle list: on a busy worker, the earlier job's answer would be
    // taken for this one's.
    await Promise.all(this.workers.map((worker) => this.give(worker, job)));
  }

  async close() {
    await Promise.all(this.workers.map((worker) => worker.terminate()));
  }

  private next() {
    // With 5 jobs and 3 idle workers, 3 start here in order of arrival; the other 2 wait until a
    // worker is put back.
    while (this.queue.length && this.idle.length) {
      const worker = this.idle.pop()!;
      const { job, done, fail } = this.queue.shift()!;
      this.give(worker, job)
        .then((result) => done(result as never), fail)
        .finally(() => {
          this.idle.push(worker);
          this.next();
        });
    }
  }

  private give(worker: Worker, job: Job) {
    return new Promise((done, fail) => {
      const finish = (act: () => void) => {
        // The worker outlives the job, so listeners left on it would pile up with every further
        // one.
        worker.off('message', onMessage);
        worker.off('error', onError);
        act();
      };
      const onMessage = (answer: unknown) => finish(() => done(answer));
      const onError = (error: unknown) => finish(() => fail(error));
      worker.on('message', onMessage);
      worker.on('error', onError);
      worker.postMessage(job);
    });
  }
}
