import { basename } from 'node:path';
import { type RunnerTestCase, vi } from 'vitest';
import type { Player } from '../Player';

const LONGEST_TITLE = 120;

/** Answers the files that show what everybody sees. Whose page has died is left out. */
export async function photograph(
  players: readonly Player[],
  { name, file }: RunnerTestCase,
): Promise<string[]> {
  const title = name.replace(/[^\p{L}\d]+/gu, '-').slice(0, LONGEST_TITLE);
  const pictures: string[] = [];
  let awaited = players.length;
  for (const [index, player] of players.entries()) {
    player
      .savePicture(`failed/${basename(file.name, '.test.ts')}/${title}-${index + 1}`)
      .then(
        (path) => pictures.push(path),
        () => {},
      )
      .finally(() => awaited--);
  }
  // What shows may want a file that never comes.
  await vi.waitUntil(() => !awaited).catch(() => {});
  return pictures;
}

/** What went wrong beside the steps. It leads to the story's first line, as it may have come at any of them. */
export function complaint({ file, location }: RunnerTestCase, errors: Iterable<string>): Error {
  const error = new Error([...errors].join('\n'));
  error.stack = `Error\n    at ${file.filepath}:${location?.line}:${location?.column}`;
  return error;
}
