import type { Browser, Page } from 'playwright';
import type { Names } from './spokenNames';

interface Kept {
  browser?: Promise<Browser>;
  /** The browser's own, by which even a frozen one can be ended. */
  processId?: number;
  /** Emptied pages, by the script that they begin with. */
  idle: { page: Page; script: string }[];
  /** Of the last realm: what a browser knows, it knows by its address. */
  port: number;
  /** What the client's code can call a node. */
  names?: Names;
}

declare global {
  var keptForStories: Kept | undefined;
}

/** Files that follow each other in a process have modules of their own, but this in common. */
export const kept = (globalThis.keptForStories ??= { idle: [], port: 0 });
