/*
 * Runs jobs on a worker thread, answering each message with its result.
 */
import { parentPort } from 'node:worker_threads';
import { type Job, run } from './jobs';

parentPort!.on('message', (job: Job) => parentPort!.postMessage(run(job)));
