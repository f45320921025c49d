/*
 * Teleports a character between places and compares the effects loaded in the client's scene with
 * those expected there, by file name.
 */
import { expect, test } from 'vitest';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const realm = await openRealm();

/** The names of the effects whose files have come, without their folders. */
const playing = (player: Player) =>
  player.ask(({ world }) =>
    world.myScene.particleManager.particleList.flatMap(({ url, sourceData }) =>
      sourceData ? url.replace(/.*\/|_byte\.txt/g, '') : [],
    ),
  );

test('maps, teleports and monsters show their effects, which go with their map', async () => {
  const { player, command } = await playAs(realm, { lv: 80 });
  const visit = async (place: string, ...names: string[]) => {
    await command(`@teleport ${place}`);
    // Files arrive one by one, hence the poll; other effects may play beside those named.
    await expect.poll(() => playing(player)).toEqual(expect.arrayContaining(names));
    await player.shot(`effects-${names[0]}`);
  };
  await visit('1003 136 44', 'stoneAura', 'brazier', 'caveMist');
  await visit('1003 38 160', 'campfire', 'teleport', 'fireflies');
  await visit('1001 140 124', 'petals');
  // The last visit changed the map, so the campfire of the one before must be gone.
  expect(await playing(player)).not.toContain('campfire');
});
