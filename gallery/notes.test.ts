/*
 * Checks the text notes kept in this folder against themselves and against the code. One test
 * reads the lines of each note in `looks` and fails where a count exceeds its goal. The other
 * fails for a note that is empty or whose name has a word that the code no longer uses, unless
 * snapshots are being updated, when it deletes such notes.
 */
import { readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { Code } from '../tools/touched';

const folder = import.meta.dirname;

/** "3/5" or "1.2万/8000"; no path, date or range. */
const FRACTION = /(?<![\d./])([\d.]+)(万?)\/([\d.]+)(万?)(?![\d./])/g;
const numberOf = (digits: string, unit: string) => Number(digits) * (unit ? 10_000 : 1);

test('no count goes beyond its goal', () => {
  const looks = join(folder, 'looks');
  const beyond = readdirSync(looks).flatMap((file) => {
    const lines = readFileSync(join(looks, file), 'utf8')
      .split('\n')
      .map((line) => {
        // A line without a colon and a space gives two empty texts, in which no fraction is found.
        const [, where = '', says = ''] = /^\s*(.*?): (.*)$/.exec(line) ?? [];
        return { where, says };
      });
    // What is as much as his bag is full of is a price.
    const prices = new Set(lines.filter(({ says }) => /9999(9*|万)\//.test(says)).map(({ where }) => where));
    return lines
      .filter(({ where }) => !prices.has(where))
      .flatMap(({ where, says }) =>
        [...says.matchAll(FRACTION)].flatMap(([text, count, unit, goal, goalUnit]) =>
          numberOf(count, unit) > numberOf(goal, goalUnit) ? `${file} ${where}: ${text}` : [],
        ),
      );
  });
  expect(beyond).toEqual([]);
});

test('no note is left of what is gone', () => {
  const code = new Code(join(folder, '..'));
  const spoken = new Set(code.files.flatMap((file) => [file, code.textOf(file)].join().match(/\w+/g) ?? []));
  const notes = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) =>
    file.endsWith('.txt'),
  );
  // Folder and ending are cut off first, so `played/casts.txt` stays as long as `casts` occurs in
  // the code.
  const isGone = (note: string) =>
    !statSync(join(folder, note)).size ||
    !note
      .replace(/^.*[\\/]|\.txt$/g, '')
      .split(/\W+/)
      .every((word) => spoken.has(word));
  const left = notes.filter(isGone);
  // `splice(0)` empties `left` while its notes are deleted, so the last check passes after an
  // update.
  if (expect.getState().snapshotState['_updateSnapshot'] === 'all')
    for (const note of left.splice(0)) rmSync(join(folder, note));
  expect(notes.length).toBeGreaterThan(0);
  expect(left, 'npm run accept takes them away').toEqual([]);
});
