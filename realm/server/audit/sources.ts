// For tests that find their subjects in the code.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseSync, Visitor } from 'vite';

const root = join(import.meta.dirname, '../../..');
const FOR_TESTS = /\.test\.ts$|(^|[\\/])(test[A-Z]\w+\.ts$|(testing|audit)[\\/])/;
const SAMPLE = /\.sample\.ts$/;

const SPARE = /(^|[\\/])spare[\\/]/;

const filesOf = (folder: string) =>
  readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !FOR_TESTS.test(file))
    .map((file) => join(folder, file));

/**
 * The code of a folder of the project, without its tests and its imports; on wish also without what waits in `spare/`, or
 * with the windows' samples.
 */
export const sourcesOf = (folder: string, { onlyUsed = false, hasSamples = false } = {}) =>
  filesOf(folder)
    .filter((file) => !(onlyUsed && SPARE.test(file)) && (hasSamples || !SAMPLE.test(file)))
    .map((file) => ({
      file,
      code: readFileSync(join(root, file), 'utf8').replace(/^import [^;]*;$/gm, ''),
    }));

/** The same as one text. */
export const codeOf = (...which: Parameters<typeof sourcesOf>): string =>
  sourcesOf(...which)
    .map(({ code }) => code)
    .join('\n');

/** All that stands in quotes in the code of a folder, with its file; "{}" is what the code puts in. */
export const wordsOf = (folder: string): { file: string; words: string }[] =>
  filesOf(folder).flatMap((file) => {
    const all: string[] = [];
    new Visitor({
      Literal: ({ value }) => void (typeof value === 'string' && all.push(value)),
      TemplateLiteral: ({ quasis }) => void all.push(quasis.map(({ value }) => value.cooked).join('{}')),
    }).visit(parseSync(file, readFileSync(join(root, file), 'utf8')).program);
    return all.map((words) => ({ file, words }));
  });

/** What the pattern's first group finds, each once. */
export const found = (code: string, pattern: RegExp): string[] => [
  ...new Set(Array.from(code.matchAll(pattern), ([, group]) => group)),
];
