import { existsSync, readdirSync, readFileSync, rmSync, statSync, utimesSync } from 'node:fs';
import { join } from 'node:path';
import { deserialize, serialize } from 'node:v8';
import { DAY } from '../../../src/core/timeUnits';
import { alone, writeWhole } from './files';
import type { Output } from './Job';

const LIMITS = { age: 14 * DAY, bytes: 1e9 };

/** The files of finished jobs by their digest. Several copies of the project may share one. */
export class Cache {
  constructor(private readonly _folder: string) {}

  /**
   * What is kept under the digest. Of those who miss it at the same time one makes it, and the others wait.
   * What was made is kept only if the digest `isTrue` of it still.
   */
  async get(digest: string, make: () => Promise<Output[]>, isTrue = () => true): Promise<Output[]> {
    const file = join(this._folder, digest);
    const makeAndKeep = async () => {
      const outputs = await make();
      if (isTrue()) writeWhole(file, serialize(outputs));
      return outputs;
    };
    return read(file) ?? alone(file, async () => read(file) ?? makeAndKeep());
  }

  /** Forgets what has not been used for long, and the least lately used of what is too much. */
  prune(limits = LIMITS) {
    if (!existsSync(this._folder)) return;
    const entries = readdirSync(this._folder).flatMap((name) => {
      const file = join(this._folder, name);
      const stat = statSync(file, { throwIfNoEntry: false });
      return stat?.isFile() ? { file, used: stat.mtimeMs, size: stat.size } : [];
    });
    let bytes = 0;
    for (const { file, used, size } of entries.sort((a, b) => b.used - a.used)) {
      bytes += size;
      if (bytes > limits.bytes || Date.now() - used > limits.age) rmSync(file, { force: true });
    }
  }
}

function read(file: string): Output[] | undefined {
  try {
    const outputs: Output[] = deserialize(readFileSync(file));
    utimesSync(file, new Date(), new Date());
    return outputs;
  } catch {
    // Missing, pruned this moment, or written by a later Node.js: the job runs.
    return undefined;
  }
}
