// For tests that find their subjects in the code.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const root = join(import.meta.dirname, '../../..');
const FOR_TESTS = /\.test\.ts$|(^|[\\/])(test[A-Z]\w+\.ts$|(testing|audit)[\\/])/;
const SAMPLE = /\.sample\.ts$/;

const SPARE = /(^|[\\/])spare[\\/]/;

/**
 * The code of a folder of the project as one text, without its tests and its imports; on wish also without what waits in
 * `spare/`, or with the windows' samples.
 */
export const codeOf = (folder: string, { onlyUsed = false, hasSamples = false } = {}): string =>
  readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !FOR_TESTS.test(file))
    .filter((file) => !(onlyUsed && SPARE.test(file)) && (hasSamples || !SAMPLE.test(file)))
    .map((file) => readFileSync(join(root, folder, file), 'utf8').replace(/^import [^;]*;$/gm, ''))
    .join('\n');

/** What the pattern's first group finds, each once. */
export const found = (code: string, pattern: RegExp): string[] => [
  ...new Set(Array.from(code.matchAll(pattern), ([, group]) => group)),
];
