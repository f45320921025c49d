/*
 * Runs real content builds on small projects in a temporary folder, and checks which jobs run,
 * which files remain and which faults are thrown. Each test gets its own sources, content and
 * stamps from one helper, edits or deletes files between builds, and compares the names of the
 * jobs that ran. The cache is separate too, unless a test passes one in to share.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync, statSync, utimesSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { afterAll, expect, test, vi } from 'vitest';
import { Cache } from './Cache';
import { ContentBuild } from './ContentBuild';
import { filesBelow, writeWhole } from './files';
import type { Job } from './Job';

const scratch = mkdtempSync(join(tmpdir(), 'content-'));
afterAll(() => rmSync(scratch, { recursive: true }));
const newFolder = () => mkdtempSync(join(scratch, 'a'));

/** A project with the sources a.ts and b.ts. Each job writes one file, and notes that it ran. */
function project(cacheFolder = newFolder()) {
  const root = newFolder();
  const contentFolder = join(root, 'content');
  const ran: string[] = [];
  const edit = (file: string, text: string) => writeWhole(join(root, file), text);
  // Leans on other files in three ways: a real import, a type-only import, which loads nothing,
  // and a folder named by URL.
  edit(
    'a.ts',
    `import { x } from './shared';\nimport type { T } from './types';\nload(new URL('./rows/', import.meta.url));`,
  );
  for (const file of ['b.ts', 'shared.ts', 'types.ts', 'rows/one.ts']) edit(file, '');
  const job = (name: string, rest: Partial<Job> = {}): Job => ({
    name,
    sources: [pathToFileURL(join(root, `${name}.ts`))],
    run: (write) => {
      ran.push(name);
      write(`${name}.txt`, name);
    },
    ...rest,
  });
  const stampFolder = join(root, 'stamps');
  const options = { root, contentFolder, cacheFolder, stampFolder, inputs: [root], log: () => {} };
  /** Answers with the jobs that ran. */
  const build = async (jobs = [job('a'), job('b')]) => {
    await new ContentBuild(options).run({ things: async () => ({ jobs: () => jobs }) });
    // Emptied with each answer, so a build doesn't report the runs of an earlier one; sorted,
    // because jobs run side by side.
    return ran.splice(0).sort();
  };
  // Leaves out the version files that the build itself adds, such as vs.tbl.
  const files = () => filesBelow(contentFolder).filter((file) => file.endsWith('.txt'));
  return { root, contentFolder, options, edit, job, build, files };
}

test('a job runs again when something that it loads has changed, and only then', async () => {
  const { edit, job, build } = project();
  expect(await build()).toEqual(['a', 'b']);
  // The edits pile up, and each build is compared with the one before it. A new file in rows/
  // counts for a, but a test file there doesn't.
  for (const [file, jobs] of [
    ['shared.ts', ['a']],
    ['rows/two.ts', ['a']],
    ['rows/two.test.ts', []],
    ['types.ts', []],
    ['b.ts', ['b']],
  ] as const) {
    edit(file, '// changed');
    expect(await build(), file).toEqual(jobs);
  }
  expect(await build([job('a'), job('b', { facts: 1 })])).toEqual(['b']);
});

test('no builder is loaded until an input or the content is touched', async () => {
  const { root, contentFolder, options, edit, job } = project();
  const things = vi.fn(async () => ({ jobs: () => [job('a')] }));
  const loads = async () => {
    things.mockClear();
    // Narrowed to rows/, because the root also holds the content and stamp folders, which builds
    // themselves write to.
    await new ContentBuild({ ...options, inputs: [join(root, 'rows')] }).run({ things });
    return things.mock.calls.length;
  };
  expect([await loads(), await loads()]).toEqual([1, 0]);
  edit('rows/one.ts', '// changed');
  expect([await loads(), await loads()]).toEqual([1, 0]);
  // A missing output unsettles the build as much as an edited input does.
  rmSync(join(contentFolder, 'a.txt'));
  expect([await loads(), await loads()]).toEqual([1, 0]);
});

test('builds at the same time, in one tree or in two, run each job once', async () => {
  const cache = newFolder();
  const [one, other] = [project(cache), project(cache)];
  const ran = await Promise.all([one.build(), one.build(), other.build()]);
  // Both builds of the first project share one list of runs, and whichever ends first takes it
  // all, so only the sum is certain.
  expect(ran.flat().sort()).toEqual(['a', 'b']);
  expect([one.files(), other.files()]).toEqual([
    ['a.txt', 'b.txt'],
    ['a.txt', 'b.txt'],
  ]);
});

test('what was made while its source was edited is not taken for the old source', async () => {
  const { root, edit, job, build } = project();
  const run = async () => {
    const before = Date.now();
    // Edits until the file's time, in whole milliseconds, is later than the start of the job; an
    // edit within the same millisecond would not show as a change.
    await expect
      .poll(() => {
        edit('b.ts', '// edited');
        return Math.floor(statSync(join(root, 'b.ts')).mtimeMs);
      })
      .toBeGreaterThan(before);
  };
  await build([job('b', { run })]);
  // Back to the old text, and so to the old digest: a stamp or cache entry kept under it would
  // stop b from running.
  edit('b.ts', '');
  expect(await build([job('b')])).toEqual(['b']);
});

test('the folder holds what the jobs make, no less and no more, and the versions follow', async () => {
  const { contentFolder, job, build, files } = project();
  await build();
  const versions = readFileSync(join(contentFolder, 'vs.tbl'));
  rmSync(join(contentFolder, 'a.txt'));
  writeWhole(join(contentFolder, 'old/stray.txt'), '');
  // Without b in the list its stamp no longer holds, so b.txt goes the way of the stray file,
  // while a.txt is put back.
  await build([job('a')]);
  expect(files()).toEqual(['a.txt']);
  expect(readFileSync(join(contentFolder, 'vs.tbl'))).not.toEqual(versions);
});

test('a job that fails, or writes the file of another, fails every build until it is mended', async () => {
  const { job, build, files } = project();
  const broken = job('a', { run: () => Promise.reject(new Error('no ink')) });
  // Twice, because a failed build must not count as settled, nor the failed job as done.
  for (const _ of [1, 2]) await expect(build([broken, job('b')])).rejects.toThrow(/things\/a: .*no ink/);
  expect(files()).toEqual(['b.txt']);
  // Facts of its own give the rival another digest, so its output isn't cached as that of the
  // plain job a.
  const rival = job('a', { facts: 'rival', run: (write) => write('b.txt', 'a') });
  for (const _ of [1, 2]) await expect(build([rival, job('b')])).rejects.toThrow('both make b.txt');
  await build();
  expect(files()).toEqual(['a.txt', 'b.txt']);
});

test('the cache forgets what was used longest ago', async () => {
  const folder = newFolder();
  const cache = new Cache(folder);
  const make = async () => [{ path: 'a', data: new Uint8Array(1000) }];
  for (const [name, minutes] of Object.entries({ used: 9, fresh: 1, older: 2, oldest: 8 })) {
    await cache.get(name, make);
    const time = new Date(Date.now() - minutes * 60_000);
    utimesSync(join(folder, name), time, time);
  }
  // Reading an entry renews its time, so this one goes from 9 minutes old to the newest.
  await cache.get('used', make);
  // Only the entry of 8 minutes is past the limit of 5.
  cache.prune({ age: 5 * 60_000, bytes: Infinity });
  expect(readdirSync(folder).sort()).toEqual(['fresh', 'older', 'used']);
  // Each entry takes a little over 1000 bytes. Counted from the newest, two fit into 2500 and the
  // third, older, goes beyond it.
  cache.prune({ age: Infinity, bytes: 2500 });
  expect(readdirSync(folder).sort()).toEqual(['fresh', 'used']);
});
