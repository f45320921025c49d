import { basename } from 'node:path';
import { type RunnerTestCase, vi } from 'vitest';
import { Player } from '../Player';
import { closePages } from './browser';

const LONGEST_TITLE = 120;

/**
 * Everybody leaves. The story fails if one of them has met an error, or if there are errors from elsewhere; of a story
 * that failed, pictures lie in `build/shots/failed/`.
 */
export async function endStory(task: RunnerTestCase, others: string[] = []) {
  const players = Player.present.splice(0);
  const hasFailed = task.result?.state === 'fail';
  // A step that fails tells them, too.
  const told = hasFailed ? String(task.result?.errors?.map(({ message }) => message)) : '';
  const heard = [...others, ...players.flatMap((player) => player.errors)];
  const errors = new Set(heard.filter((error) => !told.includes(error)));
  if (hasFailed || errors.size) task.meta.pictures = await photograph(players, task);
  for (const player of players) player.leave();
  await closePages();
  if (errors.size) throw complaint(task, errors);
}

/** Answers the files that show what everybody sees. Whose page has died is left out. */
async function photograph(players: Player[], { name, file }: RunnerTestCase): Promise<string[]> {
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

/** It leads to the story's first line: what is told may have happened at any of them. */
function complaint({ file, location }: RunnerTestCase, errors: Iterable<string>): Error {
  const error = new Error([...errors].join('\n'));
  error.stack = `Error\n    at ${file.filepath}:${location?.line}:${location?.column}`;
  return error;
}
