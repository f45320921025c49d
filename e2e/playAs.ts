import { afterAll, afterEach, expect, inject } from 'vitest';
import { type Realm, startRealm } from '../realm/server/main';
import { contentFolder, serveFiles } from '../tools/serveFiles';
import { closeBrowser, closePages, startBrowser } from './harness/browser';
import { Player } from './Player';

export { playAs } from './harness/playAs';

/**
 * A realm for the stories of one file: `const realm = await openRealm()`. After each story everybody leaves, and the
 * story fails if anybody has met an error; of a story that failed, pictures lie in `build/shots/failed/`.
 */
export async function openRealm(): Promise<Realm> {
  const client = serveFiles({ '/web/': contentFolder, '/': inject('client') });
  const [realm] = await Promise.all([startRealm({ client }), startBrowser()]);

  afterEach(async ({ task }) => {
    const players = Player.present.splice(0);
    if (task.result?.state === 'fail') {
      const name = task.name.replace(/[^\p{L}\d]+/gu, '-').slice(0, 60);
      for (const [index, player] of players.entries()) {
        await player.savePicture(`failed/${name}-${index + 1}`).then(console.log, () => {});
      }
    }
    const errors = players.flatMap((player) => player.errors);
    await closePages();
    expect([...new Set(errors)]).toEqual([]);
  });
  afterAll(async () => {
    await closeBrowser();
    await realm.stop();
  });
  return realm;
}
