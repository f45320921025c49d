import type { Downloads } from './Downloads';
import { fetchFile, RefusedError } from './fetchFile';
import type { FromWorker, ToWorker } from './fetchWorker';

interface Waiting {
  resolve: (data: unknown) => void;
  reject: (error: unknown) => void;
  progress: (fraction: number) => void;
}

/**
 * Has a thread of its own fetch and decode files from now on: a window asks for dozens, and each takes the page's
 * thread a millisecond or two. Until the worker is ready, and where there is none, all stays as it is. `tick` runs once a
 * second, also in a page that has long been hidden.
 */
export function moveToWorker(downloads: Downloads, tick: () => void) {
  const waiting = new Map<number, Waiting>();
  const take = (id: number) => {
    const one = waiting.get(id);
    waiting.delete(id);
    return one;
  };
  let worker: Worker;
  try {
    worker = new Worker(new URL('./fetchWorker.ts', import.meta.url), { type: 'module' });
  } catch {
    return;
  }
  const send = (message: ToWorker) => worker.postMessage(message);
  let lastId = 0;

  const fetchBeside: typeof fetchFile = async (request, signal, progress) => {
    signal.throwIfAborted();
    const id = ++lastId;
    const cancel = () => {
      send({ id });
      take(id)?.reject(signal.reason);
    };
    signal.addEventListener('abort', cancel);
    try {
      return await new Promise((resolve, reject) => {
        waiting.set(id, { resolve, reject, progress });
        send({ id, request, base: document.baseURI });
      });
    } finally {
      signal.removeEventListener('abort', cancel);
    }
  };

  worker.onmessage = ({ data: message }: MessageEvent<FromWorker>) => {
    const { id, progress, data, error, isRefused } = message;
    if (message.isTick) tick();
    else if (!id) downloads.fetchFile = fetchBeside;
    else if (progress !== undefined) waiting.get(id)?.progress(progress);
    else if (error === undefined) take(id)?.resolve(data);
    else take(id)?.reject(isRefused ? new RefusedError(error) : new Error(error));
  };
  worker.onerror = () => {
    downloads.fetchFile = fetchFile;
    for (const id of waiting.keys()) take(id)!.reject(new Error('the worker has gone'));
  };
}
