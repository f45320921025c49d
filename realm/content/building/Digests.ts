import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Job } from './Job';

const staticImport = /^(?:import|export)\s+(?!type\s)(?:[\w\s{},*$]+?from\s+)?'([^']+)'/gm;
/** What is loaded later: by `import()`, as a worker, or as a whole folder. */
const laterImport = /(?:\bimport\(|new URL\()\s*'(\.[^']*)'/g;

interface Source {
  hash: string;
  /** The files that it needs. */
  needs: string[];
}

const sha = (data: string | Uint8Array) => createHash('sha256').update(data).digest('hex');

/** Tells what a job would make by one number, which is the same in every copy of the project. */
export class Digests {
  private readonly _sources = new Map<string, Source>();

  constructor(private readonly _root: string) {}

  of(job: Job): string {
    const hashes = this.filesOf(job).map((file) => this.source(file).hash);
    return sha(JSON.stringify([job.name, job.facts, hashes.sort()]));
  }

  /** Whether one of its sources has been written between that time and now. */
  changedSince(job: Job, time: number): boolean {
    return this.filesOf(job).some((file) => {
      const written = Math.floor(statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? Date.now());
      return written > time && written <= Date.now();
    });
  }

  private filesOf({ name, sources }: Job): string[] {
    const files = new Set(sources.map((url) => fileURLToPath(url)));
    for (const file of files)
      if (!existsSync(file)) throw new Error(`${name} names a source that isn't there: ${file}`);
    // A set's loop also visits what is added to it on the way.
    for (const file of files) for (const next of this.source(file).needs) files.add(next);
    return [...files];
  }

  private source(path: string): Source {
    let source = this._sources.get(path);
    if (!source) this._sources.set(path, (source = this.read(path)));
    return source;
  }

  private read(path: string): Source {
    const name = relative(this._root, path).replaceAll('\\', '/');
    if (statSync(path).isDirectory()) {
      const files = readdirSync(path).filter((file) => !/\.(test\.ts|md)$/.test(file));
      return { hash: name, needs: files.map((file) => join(path, file)) };
    }
    const data = readFileSync(path);
    const hash = `${name} ${sha(data)}`;
    if (!path.endsWith('.ts')) return { hash, needs: [] };
    const text = data.toString();
    // The client's later imports are its windows, which no builder opens.
    const imports = [
      ...text.matchAll(staticImport),
      ...(name.startsWith('src/') ? [] : text.matchAll(laterImport)),
    ];
    return { hash, needs: imports.flatMap(([, target]) => this.resolve(target, path) ?? []) };
  }

  /** A package counts by its description, which holds its version. */
  private resolve(target: string, from: string): string | undefined {
    if (target.startsWith('#proto/'))
      return this.resolve(`./${target.slice(7)}_pb`, join(this._root, 'proto/gen/_'));
    const path = join(dirname(from), target);
    const packageName = /^(@[^/]+\/)?[^/]+/.exec(target)?.[0] ?? '';
    // With a slash at its end it means the folder, also where a file has the same name.
    if (target.endsWith('/')) return [path].find(existsSync);
    const choices = target.startsWith('.')
      ? [`${path}.ts`, join(path, 'index.ts'), path]
      : [join(this._root, 'node_modules', packageName, 'package.json')];
    return choices.find(existsSync);
  }
}
