import { createHash } from 'node:crypto';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { Cache } from './Cache';
import { Digests } from './Digests';
import { alone, filesBelow, stateOf, writeWhole } from './files';
import type { Builder, Job, Output } from './Job';
import { versionFiles } from './versionFiles';

export interface BuildOptions {
  root: string;
  contentFolder: string;
  stampFolder: string;
  cacheFolder: string;
  /** All files and folders that any builder reads. While they stay untouched, no builder is even loaded. */
  inputs: string[];
  log: (line: string) => void;
}

/** What a job has left in the content folder. */
interface Stamp {
  digest: string;
  /** The version of each file, by its path. */
  files: Record<string, number>;
}

/** By "builder/job". */
type Stamps = Record<string, Stamp>;

interface Step {
  key: string;
  job: Job;
  digest: string;
  /** False once somebody has edited a source during the build: nobody knows which text the job has seen. */
  isTrue: () => boolean;
}

/** Milliseconds between two lines of progress. */
const PROGRESS = 2000;

/** Brings the content folder to what the builders' jobs make, and nothing besides. */
export class ContentBuild {
  private readonly _cache: Cache;
  private readonly _stampFile: string;
  /** The state of inputs and outputs after the last whole build without a fault. */
  private readonly _settledFile: string;
  private _stamps: Stamps = {};
  private _faults: string[] = [];

  constructor(private readonly _options: BuildOptions) {
    this._cache = new Cache(_options.cacheFolder);
    this._stampFile = join(_options.stampFolder, 'jobs.json');
    this._settledFile = join(_options.stampFolder, 'settled.txt');
  }

  /** With `only`, what the other builders have made stays as it is. A job that fails doesn't stop the others. */
  run(builders: Record<string, () => Promise<Builder>>, only: string[] = []): Promise<void> {
    const unknown = only.filter((name) => !builders[name]);
    if (unknown.length) throw new Error(`There is no builder ${unknown}, only ${Object.keys(builders)}`);
    const chosen = Object.entries(builders).filter(([name]) => !only.length || only.includes(name));
    const work = async () => {
      // Taken first, so that what is edited during the build counts as touched.
      const inputs = stateOf(this._options.inputs);
      const state = () => inputs + stateOf([this._options.contentFolder, this._stampFile]);
      if (existsSync(this._settledFile) && readFileSync(this._settledFile, 'utf8') === state()) return;
      await this.build(chosen, only);
      if (!only.length) writeWhole(this._settledFile, state());
    };
    return alone(this._stampFile, work, () =>
      this._options.log('Waiting for another build of the content …'),
    );
  }

  private async build(builders: [string, () => Promise<Builder>][], only: string[]) {
    this._faults = [];
    const steps = await this.plan(builders);
    this._stamps = this.stampsThatHold(steps, only);
    const due = steps.filter(({ key }) => !this._stamps[key]);
    // Before any file changes: a build that is broken off leaves no stamp on what it has half replaced.
    this.save();
    await this.runSteps(due);
    this.finish();
    if (due.length) this._cache.prune();
    if (this._faults.length) throw new Error(this._faults.join('\n\n'));
  }

  /** Those of steps that have nothing to do; with `only`, also all that the other builders have left. */
  private stampsThatHold(steps: Step[], only: string[]): Stamps {
    if (!existsSync(this._stampFile)) return {};
    const before: Stamps = JSON.parse(readFileSync(this._stampFile, 'utf8'));
    const digests = new Map(steps.map(({ key, digest }) => [key, digest]));
    const isOthers = (key: string) => only.length > 0 && !only.includes(builderOf(key));
    return Object.fromEntries(
      Object.entries(before).filter(([key, stamp]) => isOthers(key) || this.holds(stamp, digests.get(key))),
    );
  }

  private async plan(builders: [string, () => Promise<Builder>][]): Promise<Step[]> {
    const start = Date.now();
    const digests = new Digests(this._options.root);
    const lists = await Promise.all(
      builders.map(async ([name, load]) => {
        const jobs = await (await load()).jobs();
        return jobs.map((job) => ({
          key: `${name}/${job.name}`,
          job,
          digest: digests.of(job),
          isTrue: () => !digests.changedSince(job, start),
        }));
      }),
    );
    const keys = new Set<string>();
    for (const { key } of lists.flat()) {
      if (keys.has(key)) throw new Error(`There are two jobs ${key}`);
      keys.add(key);
    }
    return lists.flat();
  }

  private holds(stamp: Stamp, digest: string | undefined): boolean {
    return stamp.digest === digest && Object.keys(stamp.files).every((path) => existsSync(this.fileOf(path)));
  }

  private async runSteps(steps: Step[]) {
    const start = performance.now();
    const open = new Set(steps);
    const seconds = () => ((performance.now() - start) / 1000).toFixed(1);
    const progress = setInterval(() => {
      const done = steps.length - open.size;
      this._options.log(
        `Content: ${done} of ${steps.length} jobs after ${seconds()} s; to do: ${summary([...open])}`,
      );
    }, PROGRESS);
    const made: Step[] = [];
    await Promise.all(
      steps.map(async (step) => {
        try {
          const make = () => {
            made.push(step);
            return outputsOf(step.job);
          };
          const outputs = await this._cache.get(step.digest, make, step.isTrue);
          const isSure = !made.includes(step) || step.isTrue();
          this._stamps[step.key] = { digest: isSure ? step.digest : '', files: this.write(outputs) };
        } catch (error) {
          this._faults.push(`${step.key}: ${error instanceof Error ? error.stack : error}`);
        }
        open.delete(step);
      }),
    );
    clearInterval(progress);
    const copied = steps.length - made.length;
    const parts = [made.length && `made ${summary(made)}`, copied && `copied ${copied} from the cache`];
    if (steps.length) this._options.log(`Content: ${parts.filter(Boolean).join('; ')} (${seconds()} s)`);
  }

  private write(outputs: Output[]): Stamp['files'] {
    for (const { path, data } of outputs) writeWhole(this.fileOf(path), data);
    // Never 0, which stands for no version.
    const versionOf = (data: Uint8Array) => createHash('sha256').update(data).digest().readUInt32BE() || 1;
    return Object.fromEntries(outputs.map(({ path, data }) => [path, versionOf(data)]));
  }

  /** Writes the list of versions, and removes what no job has made: it would hide that something is missing. */
  private finish() {
    const owners = new Map<string, string>();
    const versions: Record<string, number> = {};
    for (const key of Object.keys(this._stamps).sort()) {
      for (const [path, version] of Object.entries(this._stamps[key].files)) {
        const other = owners.get(path);
        if (other) {
          this._faults.push(`${other} and ${key} both make ${path}`);
          // Nobody knows whose file it is now.
          for (const rival of [other, key]) if (this._stamps[rival]) this._stamps[rival].digest = '';
        }
        owners.set(path, key);
        versions[path] = version;
      }
    }
    for (const { path, data } of versionFiles(versions)) {
      const file = this.fileOf(path);
      if (!existsSync(file) || !readFileSync(file).equals(data)) writeWhole(file, data);
      owners.set(path, 'versions');
    }
    for (const path of filesBelow(this._options.contentFolder))
      if (!owners.has(path)) rmSync(this.fileOf(path));
    this.save();
  }

  private save() {
    writeWhole(this._stampFile, JSON.stringify(this._stamps));
  }

  private fileOf(path: string): string {
    return join(this._options.contentFolder, path);
  }
}

const builderOf = (key: string) => key.slice(0, key.indexOf('/'));

async function outputsOf(job: Job): Promise<Output[]> {
  const written: Output[] = [];
  const answered = await job.run((path, data) => {
    written.push({ path, data: typeof data === 'string' ? new TextEncoder().encode(data) : data });
  });
  return [...written, ...(answered ?? [])];
}

/** "pictures (Bag, Shop), models (12)": few jobs by their names, many by their number. */
function summary(steps: Step[]): string {
  const builders = [...new Set(steps.map(({ key }) => builderOf(key)))];
  const lists = builders.map((builder) => {
    const names = steps.filter(({ key }) => builderOf(key) === builder).map(({ job }) => job.name);
    return `${builder} (${names.length > 4 ? names.length : names.join(', ')})`;
  });
  return lists.join(', ');
}
