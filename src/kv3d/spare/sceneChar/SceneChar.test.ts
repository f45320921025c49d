import { expect, test, vi } from 'vitest';
import { output } from '../../base/log';
import { Vector2D } from '../../math/Vector2D';
import { Vector3D } from '../../math/Vector3D';
import { SceneManager } from '../../scene/SceneManager';
import { serveFiles } from '../../testing/memoryFiles';
import { TestTriangle } from '../math/TestTriangle';
import { CharAction } from '../sceneChar/CharAction';
import { ModelSceneChar } from '../sceneChar/CharModelShow';
import { classOf } from '../sceneChar/CharSkillPlayModel';
import { SceneChar } from './SceneChar';

vi.spyOn(output, 'write').mockReturnValue();
serveFiles({});

test('walks no more than 50 ms in a frame, goes round a corner within one, and tells of the end once', () => {
  const walker = Object.assign(new SceneChar(), { speedUseTime: 400, walkCompleteBackFun: vi.fn() });
  walker.walkPath = [new Vector3D(30, 0, 0), new Vector3D(30, 0, 40)];
  const steps = Array.from({ length: 5 }, () => {
    walker.walkAstar(200);
    return `${walker.px},${walker.pz} ${walker.toRotationY} ${walker.getCurrentAction()}`;
  });
  expect(steps).toEqual([
    '20,0 90 run',
    '30,10 360 run',
    '30,30 360 run',
    '30,40 360 stand',
    '30,40 360 stand',
  ]);
  expect(walker.walkCompleteBackFun).toHaveBeenCalledOnce();
});

test.each([
  [0, 90, 30],
  [90, 0, 60],
  [10, 340, 0],
  [350, 20, 360],
  [10, 9.5, 9.5],
])('from %d towards %d degrees, a third of the shorter way leads to %d', (from, to, reached) => {
  const walker = Object.assign(new SceneChar(), { pRotationY: from });
  walker.rotationToNew(to, 3);
  expect(walker.pRotationY).toBeCloseTo(reached);
});

test('a rider shares each action with his mount, and brings mount and wings into a scene once', () => {
  const [rider, scene] = [new ModelSceneChar(), new SceneManager()];
  rider.setMountById(1);
  scene.addMovieDisplay(rider);
  for (const id of [2, 3]) {
    rider.setWingByID(id);
    rider.setMountById(id);
  }
  expect(scene.displayRoleList).toHaveLength(3);
  const playing = (action: string) => {
    rider.play(action);
    return [rider.curentAction, rider.mountChar!.curentAction, rider.mountChar!.visible];
  };
  expect(playing(CharAction.JUMP)).toEqual(['jump', 'jump', false]);
  expect(playing(CharAction.WALK)).toEqual(['run_ride', 'run', true]);
  rider.isSinging = true;
  expect(playing(CharAction.STANAD)).toEqual(['run_ride', 'run', true]);
  scene.removeMovieDisplay(rider);
  expect(scene.displayRoleList).toEqual([]);
});

test('a triangle holds its inside and its edge; one that has shrunk to a point holds nothing', () => {
  const triangle = new TestTriangle(new Vector2D(), new Vector2D(10, 0), new Vector2D(0, 10));
  expect([2, 5, 6].map((at) => triangle.checkPointIn(new Vector2D(at, at)))).toEqual([true, true, false]);
  expect(new TestTriangle().checkPointIn(new Vector2D(3, 3))).toBe(false);
});

test('any id chooses a class', () => {
  expect(['0', '5.9', '7', '-3', 'mage', 'Infinity'].map(classOf)).toEqual([1, 6, 2, 1, 1, 1]);
});
