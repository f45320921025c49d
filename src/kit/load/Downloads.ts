/** What a download takes from whoever asked for it; the priority may still change while it waits. */
export interface DownloadOrder {
  /** 0 comes first. */
  priority: number;
  /** Past the browser's own cache, too. */
  readonly fresh: boolean;
  readonly signal: AbortSignal;
}

/** Bytes. */
const SMALL = 64 * 1024;

/** Fetches files: a few at a time, in the order of their priority, trying again after a failure. */
export class Downloads {
  concurrency = 6;
  /** Further attempts after the first, and the milliseconds between them. */
  retries = 3;
  retryDelay = 10;
  /** An attempt that has received nothing for so many milliseconds is given up. */
  stallTime = 30_000;

  private running = 0;
  private readonly waiting: { order: DownloadOrder; start: () => void }[] = [];

  /** Rejects when every attempt failed. `read` takes the content out of the reply. */
  async get<T>(
    address: string,
    order: DownloadOrder,
    read: (reply: Response) => Promise<T>,
    progress: (fraction: number) => void,
  ): Promise<T> {
    if (this.running < this.concurrency) this.running++;
    else await new Promise<void>((start) => this.waiting.push({ order, start }));
    try {
      for (let attempt = 0; ; attempt++) {
        try {
          return await this.attempt(address, order, read, progress);
        } catch (error) {
          if (order.signal.aborted || attempt >= this.retries || error instanceof RefusedError) throw error;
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

  private async attempt<T>(
    address: string,
    { fresh, signal }: DownloadOrder,
    read: (reply: Response) => Promise<T>,
    progress: (fraction: number) => void,
  ): Promise<T> {
    signal.throwIfAborted();
    const stop = new AbortController();
    const cancel = () => stop.abort(signal.reason);
    const stalled = () => stop.abort(new Error('the server fell silent'));
    const { stallTime } = this;
    let stall = setTimeout(stalled, stallTime);
    signal.addEventListener('abort', cancel);
    try {
      const reply = await fetch(address, { signal: stop.signal, cache: fresh ? 'reload' : 'default' });
      if (!reply.ok) {
        const text = `${reply.status} ${reply.statusText}`;
        throw reply.status < 500 && reply.status !== 408 && reply.status !== 429
          ? new RefusedError(text)
          : new Error(text);
      }
      const size = Number(reply.headers.get('Content-Length'));
      // To watch the bytes come costs the page's thread more than all the rest: a small file comes in one piece.
      if (size && size <= SMALL) return await read(reply);
      let received = 0;
      const counted = reply.body?.pipeThrough(
        new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
          transform(chunk, output) {
            clearTimeout(stall);
            stall = setTimeout(stalled, stallTime);
            received += chunk.byteLength;
            // The size counts compressed bytes where the server compresses.
            if (size) progress(Math.min(received / size, 1));
            output.enqueue(chunk);
          },
        }),
      );
      return await read(new Response(counted, { headers: reply.headers }));
    } finally {
      clearTimeout(stall);
      signal.removeEventListener('abort', cancel);
    }
  }
}

/** The server answered that it won't give the file: asking again changes nothing. */
class RefusedError extends Error {}
