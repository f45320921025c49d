/*
 * Gives a player on map 1003 a main task and waits until the client reports map 1001, with no
 * click in between.
 */
import { expect, test } from 'vitest';
import { mainTask } from '../realm/content/tables/tasks/story';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('the story itself carries him to a task that lies far away', async () => {
  const { player, command } = await playAs(realm, { lv: 40 });
  const mapId = () => player.ask(({ scene }) => scene.currentMapID);
  command('@teleport 1003');
  // His arrival is awaited first, so that 1001 can later be reached by leaving here alone.
  await expect.poll(mapId).toBe('1003');
  command(`@task ${mainTask('西山月明')}`);
  await expect.poll(mapId).toBe('1001');
});
