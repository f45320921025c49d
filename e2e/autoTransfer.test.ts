import { expect, test } from 'vitest';
import { mainTask } from '../realm/content/tables/tasks/story';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('a task that lies far away counts down and teleports', async () => {
  const { player, command } = await playAs(realm, { lv: 40 });
  const mapId = () => player.ask(({ scene }) => scene.currentMapID);
  command('@teleport 1003');
  await expect.poll(mapId).toBe('1003');
  const shown = player.see('AutoTransferModule > lb_tip', /40级/);
  command(`@task ${mainTask('西山月明')}`);
  await shown;
  await player.seeGone('AutoTransferModule');
  await expect.poll(mapId).toBe('1001');
});
