import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { writeVersionTable } from '../../../src/core/load/VersionTable';
import type { WriteFile } from '../build';

/** Files that tell the versions have none themselves. */
const lists = new Set(['/vs.tbl', '/version.json']);
const DEFAULT_VERSION = 10_000;
// Not imported from the builder, which waits for this module while it runs.
const contentFolder = join(import.meta.dirname, '../../../build/content');

/**
 * Writes "vs.tbl", so that a file's address changes with its content and browsers may keep what they have. The
 * 2D kit asks in lower case, the 3D engine as the file is called.
 */
export function build(write: WriteFile) {
  const versions: Record<string, number> = {};
  for (const path of filesIn('')) {
    if (lists.has(path)) continue;
    const hash = createHash('sha256')
      .update(readFileSync(join(contentFolder, path)))
      .digest();
    // Never 0, which stands for no version.
    versions[path] = versions[path.toLowerCase()] = hash.readUInt32BE() || 1;
  }
  write('vs.tbl', writeVersionTable({ versions, defaultVersion: DEFAULT_VERSION }));
  write('version.json', '{}');
}

function filesIn(folder: string): string[] {
  const full = join(contentFolder, folder);
  if (!existsSync(full)) return [];
  return readdirSync(full, { withFileTypes: true }).flatMap((entry) => {
    const path = `${folder}/${entry.name}`;
    return entry.isDirectory() ? filesIn(path) : [path];
  });
}
