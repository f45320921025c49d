import { format } from 'node:util';
import { afterAll, afterEach, vi } from 'vitest';
import { type Realm, startRealm } from '../realm/server/main';
import { contentFolder, serveFiles } from '../tools/serveFiles';
import { startBrowser } from './harness/browser';
import { bundledClient } from './harness/bundledClient';
import { isComplaint } from './harness/complaint';
import { endStory } from './harness/endStory';
import { kept } from './harness/kept';
import { Player } from './Player';

export { playAs } from './harness/playAs';
export { veteran } from './harness/veteran';

/** A Wednesday, far from midnight, and just after a timed activity has ended. */
const QUIET_HOUR = new Date(2027, 0, 6, 12, 17).getTime();

/** A realm for the stories of one file: `const realm = await openRealm()`. Each of them ends by `endStory`. */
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

  afterEach(({ task }) => endStory(task, early.splice(0)));
  afterAll(() => realm.stop());
  return realm;
}
