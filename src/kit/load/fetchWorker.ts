// Runs in a thread of its own: see `moveToWorker`.
import { fetchFile, type FileRequest, RefusedError } from './fetchFile';

/** Without a request it takes one back. */
export interface ToWorker {
  readonly id: number;
  readonly request?: FileRequest;
  /** The page's address: the worker's own is another. */
  readonly base?: string;
}

/** Those with the id 0 belong to no request. One says that it is ready, the others tick. */
export interface FromWorker {
  readonly id: number;
  readonly isTick?: boolean;
  readonly progress?: number;
  readonly data?: unknown;
  readonly error?: string;
  readonly isRefused?: boolean;
}

const running = new Map<number, AbortController>();
const answer = (message: FromWorker, transfer: Transferable[] = []) => postMessage(message, { transfer });

async function get(id: number, request: FileRequest) {
  const stop = new AbortController();
  running.set(id, stop);
  try {
    const data = await fetchFile(request, stop.signal, (progress) => answer({ id, progress }));
    const isMovable = data instanceof ArrayBuffer || data instanceof ImageBitmap;
    answer({ id, data }, isMovable ? [data] : []);
  } catch (error) {
    answer({ id, error: String(error), isRefused: error instanceof RefusedError });
  } finally {
    running.delete(id);
  }
}

onmessage = ({ data: { id, request, base } }: MessageEvent<ToWorker>) => {
  if (request) void get(id, { ...request, address: new URL(request.address, base).href });
  else running.get(id)?.abort();
};

if ('createImageBitmap' in globalThis) answer({ id: 0 });
setInterval(() => answer({ id: 0, isTick: true }), 1000);
