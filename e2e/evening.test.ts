/*
 * Lets a simulated player go by what the client shows and checks how he fares. The first test
 * gives him an evening to reach level 15; the others use begin, which puts the page and a realm
 * with a stopped clock on the same time. They steer him with short pieces of code run in the page,
 * and then read the outcome from the server's character.
 */
import { expect, test } from 'vitest';
import { mainTask } from '../realm/content/tables/tasks/story';
import { startRealm } from '../realm/server/main';
import { MINUTE } from '../src/core/timeUnits';
import { contentFolder, serveFiles } from '../tools/serveFiles';
import { bundledClient } from './harness/bundledClient';
import { Evening } from './harness/Evening';
import { followPage } from './harness/followPage';
import { playAs, type Role } from './harness/playAs';

test('somebody new gets through the first tasks by what the game shows him', async () => {
  const client = serveFiles({ '/web/': contentFolder, '/': await bundledClient() }, true);
  const evening = new Evening({
    seed: 1,
    client,
    minutes: 20,
    hasWhims: false,
    // Play ends here or after twenty minutes, so the level is checked again below to tell the two
    // apart.
    isOver: ({ lv }) => lv >= 15,
  });
  const { lv, findings } = await evening.play();
  expect(findings).toEqual([]);
  expect(lv).toBeGreaterThanOrEqual(15);
});

/** On one clock with the realm, which runs as fast as the machine allows. */
async function begin(role?: Role) {
  const client = serveFiles({ '/web/': contentFolder, '/': await bundledClient() }, true);
  const realm = await startRealm({ client, stoppedAt: new Date(2027, 0, 6, 19, 40).getTime() });
  followPage(realm.game, () => false);
  const seat = { isUnseen: true };
  const { player, inRealm } = await playAs(realm, { ...role, now: () => realm.game.now(), seat });
  return {
    player,
    inRealm,
    // The work is source text that runs in the page: does('live(1000)') calls player.live(1000)
    // there. Values from this side must be written into the text.
    does: (work: string) =>
      player.page.evaluate(`eyes.load('/gallery/evening/player.ts').then((player) => player.${work})`),
    async end() {
      await player.page.context().close();
      await realm.stop();
    },
  };
}

test('on a busy machine the way back after a lost line costs him no minutes', async () => {
  const { player, inRealm, does, end } = await begin();
  await does('live(1000)');
  // The login server takes its time, by the machine's clock.
  await player.page.evaluate(() => {
    // The original is kept, as the delayed version has to call it.
    const { fetch } = window;
    window.fetch = async (...terms) => {
      await new Promise((next) => setTimeout(next, 4000));
      return fetch(...terms);
    };
  });
  // Kept to tell a new connection from the old one, since being online alone would not prove a
  // return.
  const lost = inRealm.connection;
  lost!.close();
  await does('live(5000)');
  expect(inRealm.isOnline && inRealm.connection !== lost).toBe(true);
  await end();
});

test('what he is to choose nobody takes for him: away he hunts, and when he is back he is led there and takes one', async () => {
  const commands = [`@task ${mainTask('它没有名字')}`];
  const { inRealm, does, end } = await begin({ lv: 70, actsWhenIdle: true, commands });
  // Counts what he has chosen, with an empty list to start from.
  const chosen = () => inRealm.keep('chosen', () => []).length;
  const { mapId } = inRealm.common;
  await does(`play(0, 'goes away')`);
  // While he is away he has left the map to hunt, but the choice is still open.
  expect([chosen(), inRealm.common.mapId === mapId]).toEqual([0, false]);
  await does(`play(${2 * MINUTE})`);
  expect(chosen()).toBe(1);
  await end();
});
