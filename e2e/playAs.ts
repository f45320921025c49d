import { format } from 'node:util';
import { afterAll, afterEach, vi } from 'vitest';
import { type Realm, startRealm } from '../realm/server/main';
import { contentFolder, serveFiles } from '../tools/serveFiles';
import { closePages, startBrowser } from './harness/browser';
import { bundledClient } from './harness/bundledClient';
import { isComplaint } from './harness/complaint';
import { complaint, photograph } from './harness/failure';
import { kept } from './harness/kept';
import { Player } from './Player';

export { playAs } from './harness/playAs';
export { veteran } from './harness/veteran';

/** A Wednesday, far from midnight, and just after a timed activity has ended. */
const QUIET_HOUR = new Date(2027, 0, 6, 12, 17).getTime();

/**
 * A realm for the stories of one file: `const realm = await openRealm()`. After each story everybody leaves, and the
 * story fails if anybody has met an error; of a story that failed, pictures lie in `build/shots/failed/`.
 */
export async function openRealm(): Promise<Realm> {
  const client = serveFiles({ '/web/': contentFolder, '/': await bundledClient() }, true);
  // The realm runs in this process. Its warnings are told once, so the first of those present speaks for all.
  const early: string[] = [];
  const note = (error: string) => (Player.present[0]?.errors ?? early).push(`In the realm: ${error}`);
  const { warn } = console;
  vi.spyOn(console, 'error').mockImplementation((...parts) => note(format(...parts)));
  vi.spyOn(console, 'warn').mockImplementation((...parts) => {
    const line = format(...parts);
    if (isComplaint(line)) note(line);
    else warn(...parts);
  });
  const [realm] = await Promise.all([
    startRealm({ port: kept.port, client, development: true, startsAt: QUIET_HOUR }),
    startBrowser(),
  ]);
  kept.port = Number(new URL(realm.address).port);

  afterEach(async ({ task }) => {
    const players = Player.present.splice(0);
    const hasFailed = task.result?.state === 'fail';
    // A step that fails tells them, too.
    const told = hasFailed ? String(task.result?.errors?.map(({ message }) => message)) : '';
    const heard = [...early.splice(0), ...players.flatMap((player) => player.errors)];
    const errors = new Set(heard.filter((error) => !told.includes(error)));
    if (hasFailed || errors.size) task.meta.pictures = await photograph(players, task);
    for (const player of players) player.leave();
    await closePages();
    if (errors.size) throw complaint(task, errors);
  });
  afterAll(() => realm.stop());
  return realm;
}
