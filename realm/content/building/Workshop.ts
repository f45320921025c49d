import { once } from 'node:events';
import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';

/** Threads that run functions of TypeScript files. They start when there is work, and keep no process alive. */
export class Workshop {
  private readonly _idle: Worker[] = [];
  private readonly _waiting: (() => void)[] = [];
  private _free = availableParallelism();

  /**
   * Calls a function that the file exports in another thread; the argument and the answer are copied.
   *
   *     workshop.run<typeof work>(painterUrl, 'work', order)
   */
  async run<F extends (argument: never) => unknown>(
    file: URL,
    name: string,
    argument: Parameters<F>[0],
  ): Promise<Awaited<ReturnType<F>>> {
    if (this._free) this._free--;
    else await new Promise<void>((resolve) => this._waiting.push(resolve));
    const worker = this._idle.pop() ?? startWorker();
    try {
      worker.ref();
      worker.postMessage({ file: file.href, name, argument });
      // What the work throws ends its thread, and comes out here.
      const [answer] = await once(worker, 'message');
      this._idle.push(worker);
      return answer;
    } finally {
      worker.unref();
      const next = this._waiting.shift();
      if (next) next();
      else this._free++;
    }
  }
}

export const workshop = new Workshop();

/** A thread does not take over the loader of its parent, and an `--import` comes too late for its first file. */
function startWorker(): Worker {
  const code = `
    const { parentPort } = require('node:worker_threads');
    const ready = import('tsx/esm/api').then(({ register }) => register());
    parentPort.on('message', async ({ file, name, argument }) => {
      await ready;
      const exported = await import(file);
      parentPort.postMessage(await exported[name](argument));
    });`;
  return new Worker(code, { eval: true });
}
