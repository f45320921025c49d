import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, renameSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { lock } from 'proper-lockfile';

/** Whoever reads the file meanwhile gets the old one or the new one, never a half. */
export function writeWhole(file: string, data: Uint8Array | string) {
  mkdirSync(dirname(file), { recursive: true });
  const draft = `${file}.${process.pid}.draft`;
  writeFileSync(draft, data);
  renameSync(draft, file);
}

/** The paths of all files below a folder, relative to it. */
export function filesBelow(folder: string, prefix = ''): string[] {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { withFileTypes: true }).flatMap((entry) =>
    entry.isDirectory()
      ? filesBelow(join(folder, entry.name), `${prefix}${entry.name}/`)
      : prefix + entry.name,
  );
}

/** Changes when one of these files, or one below these folders, is written, added or removed. It reads none. */
export function stateOf(paths: readonly string[]): string {
  const stat = (path: string) => statSync(path, { throwIfNoEntry: false });
  const hash = createHash('sha256');
  for (const path of paths) {
    const files = stat(path)?.isDirectory() ? filesBelow(path, `${path}/`) : [path];
    for (const file of files) {
      const { ino, size, ctimeMs } = stat(file) ?? {};
      hash.update(`${file} ${ino} ${size} ${ctimeMs}\n`);
    }
  }
  return hash.digest('hex');
}

/** Milliseconds after which the lock of a process that was killed is taken over. */
const STALE = 30_000;
const RETRY = 250;

/** Does the work while no other process does any under the same path. */
export async function alone<T>(path: string, work: () => Promise<T>, onWait?: () => void): Promise<T> {
  mkdirSync(dirname(path), { recursive: true });
  // Files are written whole, so a lock that was lost on an overloaded machine only costs time.
  const take = () =>
    lock(path, { realpath: false, stale: STALE, onCompromised: () => {} }).catch(unlessLocked);
  let release = await take();
  if (!release) onWait?.();
  while (!release) {
    await new Promise((resolve) => setTimeout(resolve, RETRY));
    release = await take();
  }
  try {
    return await work();
  } finally {
    await release().catch(() => {});
  }
}

function unlessLocked(error: NodeJS.ErrnoException): undefined {
  if (error.code !== 'ELOCKED') throw error;
}
