import { throwLater } from '../host/throwLater';
import type { DownloadOrder } from './Downloads';
import type { ResourceType } from './Loader';

/** One running load. It never fails: what can't be had arrives as nothing. */
export class LoadJob implements DownloadOrder {
  readonly result: Promise<unknown>;
  readonly listeners: ((fraction: number) => void)[] = [];
  /** Addresses of an atlas's images, once they are known. */
  pages: readonly string[] = [];
  private readonly stop = new AbortController();
  private reached = 0;
  private finish!: (data?: unknown) => void;

  constructor(
    readonly type: ResourceType,
    readonly address: string,
    public priority: number,
    readonly fresh: boolean,
    /** The result is kept, and others may wait for it, too. */
    readonly shared: boolean,
  ) {
    this.result = new Promise((resolve) => {
      this.finish = resolve;
    });
  }

  get signal(): AbortSignal {
    return this.stop.signal;
  }

  async run(work: () => Promise<unknown>): Promise<void> {
    let data: unknown;
    try {
      data = await work();
    } catch (error) {
      if (!this.signal.aborted) console.warn(`Could not load ${this.address}: ${error}`);
    }
    this.progress(1);
    this.finish(data);
  }

  cancel(): void {
    this.stop.abort();
    this.finish();
  }

  /** Never goes back, though an attempt may begin anew. */
  progress(fraction: number): void {
    if (fraction <= this.reached) return;
    this.reached = fraction;
    for (const listener of this.listeners) {
      try {
        listener(fraction);
      } catch (error) {
        throwLater(error);
      }
    }
  }
}
