/** Writes one file of the content; the path is relative to the content folder. */
export type WriteFile = (path: string, data: Uint8Array | string) => void;

export interface Output {
  path: string;
  data: Uint8Array;
}

/** A piece of the content that is made as a whole, and again only when its sources or facts have changed. */
export interface Job {
  /** Its own among those of its builder. */
  name: string;
  /** Files and folders of the code that makes it. What these import counts too. */
  sources: URL[];
  /** Whatever else decides what it makes; compared as JSON. */
  facts?: unknown;
  /** Answers with its files, or hands them to `write`. */
  run: (write: WriteFile) => Promise<Output[] | void> | Output[] | void;
}

/** What the `build.ts` of a folder beside this one exports. */
export interface Builder {
  jobs: () => Job[] | Promise<Job[]>;
}
