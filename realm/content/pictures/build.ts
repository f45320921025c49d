// Builds every 2D picture of the interface: atlases below res/atlas, and files below bigImage and assets.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { dirname, join } from 'node:path';
import type { WriteFile } from '../build';
import { typescriptWorker } from '../typescriptWorker';
import { type Job, planJobs, type Result } from './jobs';
import { clientWishes } from './requests';

const root = join(import.meta.dirname, '../../..');
const memory = join(root, 'build/stamps/pictures.json');

interface Remembered {
  digest: string;
  files: string[];
  imagined: string[];
}

/** What a job depends on: the painters that all share, its own list, and the layouts' wishes. */
function digestOf(job: Job, sources: Map<string, string>): string {
  const hash = createHash('sha256').update(JSON.stringify(job));
  for (const [file, digest] of sources) {
    const own = /^(atlases|paintings)\/(.+)\.ts$/.exec(file);
    const shared = !own || own[2] === 'index' || (own[1] === 'paintings' && job.kind === 'painting');
    if (shared || own[2] === job.name) hash.update(file).update(digest);
  }
  return hash.digest('hex');
}

function hashSources(): Map<string, string> {
  const files = (readdirSync(import.meta.dirname, { recursive: true }) as string[])
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .sort();
  return new Map(
    files.map((file) => [
      file.replaceAll('\\', '/'),
      createHash('sha256')
        .update(readFileSync(join(import.meta.dirname, file)))
        .digest('hex'),
    ]),
  );
}

/** Runs the jobs on all cores and hands over each result as it comes. */
async function runAll(jobs: Job[], done: (job: Job, result: Result) => void) {
  const queue = [...jobs];
  const work = async () => {
    const worker = typescriptWorker(new URL('./worker.ts', import.meta.url));
    const failed = new Promise<never>((_, reject) => worker.once('error', reject));
    try {
      for (let job = queue.shift(); job; job = queue.shift()) {
        const answer = new Promise<Result | { error: string }>((resolve) => worker.once('message', resolve));
        worker.postMessage(job);
        const result = await Promise.race([answer, failed]);
        if ('error' in result) throw new Error(`${job.kind} ${job.name}: ${result.error}`);
        done(job, result);
      }
    } finally {
      await worker.terminate();
    }
  };
  await Promise.all(Array.from({ length: Math.min(availableParallelism(), jobs.length) }, work));
}

export async function build(write: WriteFile) {
  const known: Record<string, Remembered> = existsSync(memory)
    ? JSON.parse(readFileSync(memory, 'utf8'))
    : {};
  const sources = hashSources();
  const now: Record<string, Remembered> = {};
  const stale: Job[] = [];
  for (const job of planJobs(clientWishes())) {
    const key = `${job.kind} ${job.name}`;
    const digest = digestOf(job, sources);
    const old = known[key];
    const fresh =
      old?.digest === digest && old.files.every((file) => existsSync(join(root, 'build/content', file)));
    now[key] = fresh ? old : { digest, files: [], imagined: [] };
    if (!fresh) stale.push(job);
  }
  await runAll(stale, (job, { outputs, imagined }) => {
    for (const { path, data } of outputs) write(path, data);
    Object.assign(now[`${job.kind} ${job.name}`], { files: outputs.map(({ path }) => path), imagined });
  });
  mkdirSync(dirname(memory), { recursive: true });
  writeFileSync(memory, JSON.stringify(now));
  const imagined = Object.values(now).flatMap((entry) => entry.imagined);
  if (imagined.length)
    console.log(`Drawn from their names only (${imagined.length}): ${imagined.join(', ')}`);
}
