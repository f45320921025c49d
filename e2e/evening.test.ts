import { expect, test } from 'vitest';
import { startRealm } from '../realm/server/main';
import { contentFolder, serveFiles } from '../tools/serveFiles';
import { bundledClient } from './harness/bundledClient';
import { Evening } from './harness/Evening';
import { followPage } from './harness/followPage';
import { playAs } from './harness/playAs';

test('somebody new gets through the first tasks by what the game shows him', async () => {
  const client = serveFiles({ '/web/': contentFolder, '/': await bundledClient() }, true);
  const evening = new Evening({
    seed: 1,
    client,
    minutes: 20,
    hasWhims: false,
    isOver: ({ lv }) => lv >= 15,
  });
  const { lv, findings } = await evening.play();
  expect(findings).toEqual([]);
  expect(lv).toBeGreaterThanOrEqual(15);
});

test('on a busy machine the way back after a lost line costs him no minutes', async () => {
  const client = serveFiles({ '/web/': contentFolder, '/': await bundledClient() }, true);
  const realm = await startRealm({ client, stoppedAt: new Date(2027, 0, 6, 19, 40).getTime() });
  followPage(realm.game, () => false);
  const { player, inRealm } = await playAs(realm, { now: () => realm.game.now(), seat: { isUnseen: true } });
  const live = (time: number) =>
    player.page.evaluate(`eyes.load('/gallery/evening/player.ts').then(({ live }) => live(${time}))`);
  await live(1000);
  // The login server takes its time, by the machine's clock.
  await player.page.evaluate(() => {
    const { fetch } = window;
    window.fetch = async (...terms) => {
      await new Promise((next) => setTimeout(next, 4000));
      return fetch(...terms);
    };
  });
  const lost = inRealm.connection;
  lost!.close();
  await live(5000);
  expect(inRealm.isOnline && inRealm.connection !== lost).toBe(true);
  await player.page.context().close();
  await realm.stop();
});
