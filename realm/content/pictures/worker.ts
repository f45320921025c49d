import { parentPort } from 'node:worker_threads';
import { type Job, run } from './jobs';

parentPort!.on('message', (job: Job) => {
  run(job).then(
    (result) => parentPort!.postMessage(result),
    (error: unknown) => {
      // The main thread reports it with the job's name and stops the build.
      parentPort!.postMessage({ error: error instanceof Error ? error.stack : String(error) });
    },
  );
});
