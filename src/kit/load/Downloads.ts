import { fetchFile, type FetchFile, type FileKind, RefusedError } from './fetchFile';

/** What a download takes from whoever asked for it; the priority may still change while it waits. */
export interface DownloadOrder {
  /** 0 comes first. */
  priority: number;
  /** Past the browser's own cache, too. */
  readonly fresh: boolean;
  readonly signal: AbortSignal;
}

/** Fetches files: a few at a time, in the order of their priority, trying again after a failure. */
export class Downloads {
  concurrency = 6;
  /** Further attempts after the first, and the milliseconds between them. */
  retries = 3;
  retryDelay = 10;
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
          if (signal.aborted || attempt >= this.retries || error instanceof RefusedError) throw error;
          await new Promise((wake) => setTimeout(wake, this.retryDelay));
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
