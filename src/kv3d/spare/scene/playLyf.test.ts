/*
 * Runs `playLyf` against a mocked group loader and a real scene manager, then ends one effect by
 * hand to see it leave the particle list.
 */
import { expect, test, vi } from 'vitest';
import { BaseEvent } from '../../base/EventDispatcher';
import { output } from '../../base/log';
import { ItemType } from '../../files/GroupFile';
import { Vector3D } from '../../math/Vector3D';
import { GroupDataManager, GroupRes } from '../../res/GroupDataManager';
import { SceneManager } from '../../scene/SceneManager';
import { serveFiles } from '../../testing/memoryFiles';
import { playLyf } from './playLyf';

test('the effects of a group play at a place and go when they are complete; its meshes are reported', () => {
  serveFiles({});
  const told = vi.spyOn(output, 'write').mockReturnValue();
  const items = [
    { types: ItemType.SCENE_PARTICLE_TYPE, particleUrl: 'glow.txt' },
    { types: ItemType.PREFAB_TYPE },
    { types: ItemType.SCENE_PARTICLE_TYPE, particleUrl: 'smoke.txt' },
  ];
  const groups = vi.spyOn(GroupDataManager.getInstance(), 'getGroupData');
  // Answers at once, within the call, so the list can be read as soon as `playLyf` returns.
  groups.mockImplementation((url, answer) => answer(url === 'group.txt' ? new GroupRes(items) : null));
  const scene = new SceneManager();
  const playing = () => scene.particleManager.particleList.map(({ x, y, z }) => [x, y, z]);
  playLyf(scene, 'none.txt', new Vector3D());
  playLyf(scene, 'group.txt', new Vector3D(1, 2, 3));
  // Two effects stand at the given place; the single message comes from the prefab between them.
  // The group that came as null added neither.
  expect([playing(), told.mock.calls.length]).toEqual([
    [
      [1, 2, 3],
      [1, 2, 3],
    ],
    1,
  ]);
  // Completing the first effect must leave the second one playing.
  scene.particleManager.particleList[0]!.dispatchEvent(new BaseEvent(BaseEvent.COMPLETE));
  expect(playing()).toHaveLength(1);
});
