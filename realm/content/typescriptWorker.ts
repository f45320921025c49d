import { Worker } from 'node:worker_threads';

/**
 * Starts a worker thread on a TypeScript file. A thread does not take over the loader that its parent was
 * started with, and an `--import` of it comes too late for the thread's first file.
 */
export function typescriptWorker(file: URL): Worker {
  const start = `import('tsx/esm/api').then(({ register }) => { register(); return import(${JSON.stringify(file.href)}); })`;
  return new Worker(start, { eval: true });
}
