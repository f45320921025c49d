// What stands in READMEs as code compiles. Whatever the project exports is imported by itself, from the nearest file; what
// else an example takes for granted stands in a comment above it, which no reader sees.
import { execFileSync, spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path/posix';
import { expect, test } from 'vitest';

const root = join(import.meta.dirname, '..');
const folder = 'build/examples';
const EXAMPLE = /(?:^<!--([^]*?)-->\n+)?^```ts\n([^]*?)^```/gm;
const EXPORT =
  /^export (?:abstract |async |declare )*(?:const enum|const|let|function\*?|class|enum|interface|type|\* as) (\w+)/gm;
const DECLARED = /import (?:type )?\{([^}]*)\}|\b(?:const|let|function|class|interface|type|enum) (\w+)/g;
/** Rows of a list that stand without it. */
const ROWS = /^(\/\/.*\n)*\.\.\.|,( \/\/.*)?\n$/;

const filesOf = (pattern: string) =>
  execFileSync('git', ['ls-files', pattern], { cwd: root, encoding: 'utf8' }).split('\n').filter(Boolean);
const read = (file: string) => readFileSync(join(root, file), 'utf8');

/** Where a name may be imported from. */
function findExports(): Map<string, string[]> {
  const found = new Map<string, string[]>([
    ['expect', ['vitest']],
    ['test', ['vitest']],
  ]);
  const add = (name: string, from: string) => found.set(name, [...(found.get(name) ?? []), from]);
  for (const file of filesOf('*.ts'))
    if (!/\.(test|sample)\.ts$/.test(file))
      for (const [, name] of read(file).matchAll(EXPORT)) add(name, file.replace(/(\/index)?\.ts$/, ''));
  for (const file of filesOf('proto/*.proto'))
    for (const [, name] of read(file).matchAll(/^(?:message|enum) (\w+)/gm))
      for (const one of [name, `${name}Schema`])
        add(one, `#proto/${file.slice('proto/'.length, -'.proto'.length)}`);
  return found;
}

/** How many folders two paths share. */
function nearness(one: string, other: string): number {
  const parts = other.split('/');
  const end = one.split('/').findIndex((part, i) => part !== parts[i]);
  return end < 0 ? Infinity : end;
}

test('the examples of all READMEs compile', () => {
  const exported = findExports();
  rmSync(join(root, folder), { recursive: true, force: true });
  let count = 0;
  for (const file of filesOf('*.md')) {
    const text = read(file);
    for (const { index, 1: before = '', 2: example } of text.matchAll(EXAMPLE)) {
      const code = ROWS.test(example) ? `export const rows = [\n${example}];\n` : example;
      const all = before + code;
      const declared = Array.from(all.matchAll(DECLARED), ([, names, name]) => names ?? name).join();
      // A list of declarations names only the first by its word.
      const assumed: readonly string[] = before.match(/\w+(?=:)/g) ?? [];
      const words = new Set(all.replace(/\/\/.*|'[^']*'/g, '').match(/(?<!\w|[^.]\.)[A-Za-z_]\w*/g));
      const needed = [...words].filter(
        (word) => exported.has(word) && !assumed.includes(word) && !RegExp(`\\b${word}\\b`).test(declared),
      );
      const line = text.slice(0, index).split('\n').length;
      // Its first line may say where it would stand.
      const [, place = `line${line}.ts`] = /^\/\/ ([\w/]+\.ts)\b/.exec(example) ?? [];
      const target = join(dirname(file), place);
      const importOf = (name: string) => {
        const [from] = exported
          .get(name)!
          .toSorted((a, b) => nearness(b, target) - nearness(a, target) || a.length - b.length);
        const path =
          from.includes('/') && !from.startsWith('#') ? `./${relative(dirname(target), from)}` : from;
        return `import { ${name} } from '${path}';`;
      };
      mkdirSync(join(root, folder, dirname(target)), { recursive: true });
      writeFileSync(
        join(root, folder, target),
        `${[...needed.map(importOf), before].join(' ').replaceAll('\n', ' ')}\n${code}export {};\n`,
      );
      count++;
    }
  }
  expect(count).toBeGreaterThan(20);
  const config = {
    extends: '../../tsconfig.json',
    compilerOptions: { rootDirs: ['../..', '.'], noUnusedLocals: false, verbatimModuleSyntax: false },
    // Features add to the types of others.
    include: ['.', ...['src', 'realm', 'e2e'].map((name) => `../../${name}`)],
  };
  writeFileSync(join(root, folder, 'tsconfig.json'), JSON.stringify(config));
  const { stdout } = spawnSync('npx', ['tsc', '-p', folder], { cwd: root, encoding: 'utf8' });
  expect(stdout.split('\n').filter((line) => line.startsWith(folder))).toEqual([]);
});
