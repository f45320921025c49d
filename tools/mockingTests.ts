import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const root = join(import.meta.dirname, '..');

/** Tests that put something else in a module's place. They need modules of their own. */
export function mockingTests(...folders: string[]): string[] {
  return folders
    .flatMap((folder) =>
      readdirSync(join(root, folder), { recursive: true }).map((file) => `${folder}/${file}`),
    )
    .filter(
      (file) =>
        file.endsWith('.test.ts') &&
        !file.endsWith('.browser.test.ts') &&
        /\bvi\.(do)?mock\(/i.test(readFileSync(join(root, file), 'utf8')),
    );
}
