import { fetchFile, type FetchFile, type FileKind, RefusedError } from './fetchFile';

/** What a download takes from whoever asked for it; the priority may still change while it waits. */
export interface DownloadOrder {
  /** 0 comes first. */
  priority: number;
  /** Past the browser's own cache, too. */
  readonly fresh: boolean;
  readonly signal: AbortSignal;
}

/**
 * Milliseconds before each further attempt at a file that the network has lost. Together they outlast a phone's way from
 * one network to the next: what is given up is missing until somebody asks for it anew.
 */
export const PAUSES: readonly number[] = [500, 1000, 2000, 4000, 8000];

/** Fetches files: a few at a time, in the order of their priority, trying again after a failure. */
export class Downloads {
  concurrency = 6;
  pauses = PAUSES;
  /** An attempt that has received nothing for so many milliseconds is given up. */
  stallTime = 30_000;
  /** How an attempt is made: in the page, unless a worker takes it over. */
  fetchFile: FetchFile = fetchFile;

  private running = 0;
  private readonly waiting: { order: DownloadOrder; start: () => void }[] = [];

  /** Rejects when every attempt failed. */
  async get(
    address: string,
    kind: FileKind,
    order: DownloadOrder,
    progress: (fraction: number) => void,
  ): Promise<unknown> {
    const { fresh, signal } = order;
    if (this.running < this.concurrency) this.running++;
    else await new Promise<void>((start) => this.waiting.push({ order, start }));
    try {
      for (let attempt = 0; ; attempt++) {
        try {
          const { stallTime } = this;
          return await this.fetchFile({ address, kind, fresh, stallTime }, signal, progress);
        } catch (error) {
          const pause = this.pauses[attempt];
          if (signal.aborted || pause === undefined || error instanceof RefusedError) throw error;
          await rest(pause, signal);
        }
      }
    } finally {
      this.next();
    }
  }

  /** Hands the finished download's place to the next one. */
  private next(): void {
    const { waiting } = this;
    let first = 0;
    for (let i = 1; i < waiting.length; i++) {
      if (waiting[i].order.priority < waiting[first].order.priority) first = i;
    }
    if (waiting.length) waiting.splice(first, 1)[0].start();
    else this.running--;
  }
}

/** Whoever takes the file back ends it. */
function rest(ms: number, signal: AbortSignal): Promise<void> {
  return new Promise((wake) => {
    const end = () => {
      clearTimeout(timeout);
      signal.removeEventListener('abort', end);
      wake();
    };
    const timeout = setTimeout(end, ms);
    signal.addEventListener('abort', end);
  });
}
