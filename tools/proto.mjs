// Generates proto/gen/ from the .proto files.
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createHash } from 'node:crypto';
import { join } from 'node:path';
import { bin, root, run } from './ensure.mjs';

const folder = join(root, 'proto');
const stamp = join(folder, 'gen', '.stamp');
const hash = createHash('sha256');
const sources = readdirSync(folder)
  .filter((name) => name.endsWith('.proto') || name.endsWith('.yaml'))
  .sort();
// Names are hashed with the contents, in sorted order: a renamed file changes the digest, the
// order of the listing does not.
for (const name of sources) hash.update(name).update(readFileSync(join(folder, name)));
const digest = hash.digest('hex');

const current = existsSync(stamp) && readFileSync(stamp, 'utf8') === digest;
if (!(current && process.argv.includes('--if-changed'))) {
  // The stamp lies in this folder and goes with it, so it is written again once buf has run.
  rmSync(join(folder, 'gen'), { recursive: true, force: true });
  run(bin('buf'), ['generate'], { cwd: folder });
  writeFileSync(stamp, digest);
}
