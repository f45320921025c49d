import { readdirSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { Code } from '../tools/touched';

const folder = import.meta.dirname;

test('no note is left of what is gone', () => {
  const code = new Code(join(folder, '..'));
  const spoken = new Set(code.files.flatMap((file) => [file, code.textOf(file)].join().match(/\w+/g) ?? []));
  const notes = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) =>
    file.endsWith('.txt'),
  );
  const isGone = (note: string) =>
    !statSync(join(folder, note)).size ||
    !note
      .replace(/^.*[\\/]|\.txt$/g, '')
      .split(/\W+/)
      .every((word) => spoken.has(word));
  const left = notes.filter(isGone);
  if (expect.getState().snapshotState['_updateSnapshot'] === 'all')
    for (const note of left.splice(0)) rmSync(join(folder, note));
  expect(notes.length).toBeGreaterThan(0);
  expect(left, 'npm run accept takes them away').toEqual([]);
});
