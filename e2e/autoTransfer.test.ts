import { expect, test } from 'vitest';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('a task that lies far away counts down and teleports', async () => {
  const { player, command } = await playAs(realm, { lv: 40 });
  const mapId = () => player.ask(({ scene }) => scene.currentMapID);
  const home = await mapId();
  command('@task 10020');
  await player.see('AutoTransferModule > lb_tip', /40级/);
  await player.shot('autoTransfer');
  expect(await mapId()).toBe(home);
  await player.seeGone('AutoTransferModule');
  await expect.poll(mapId, { timeout: 30_000 }).not.toBe(home);
});
