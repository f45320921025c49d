/*
 * Drives the spare characters by direct calls and compares their state afterwards: walking and
 * turning, riding, places on a grid, visibility, shadow, weapons and skills. The triangle test
 * that picking relies on and the choice of a class by id are covered too. No frame loop runs, so a
 * test that needs time to pass calls `walkAstar` itself. The grid in `AstarUtil` outlives a single
 * test, which is why those that set one also forget it when they finish.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { output } from '../../base/log';
import { Vector2D } from '../../math/Vector2D';
import { Vector3D } from '../../math/Vector3D';
import { SceneManager } from '../../scene/SceneManager';
import { makeGrid } from '../../testing/makeScene';
import { serveFiles } from '../../testing/memoryFiles';
import { TestTriangle } from '../math/TestTriangle';
import { CharAction } from '../sceneChar/CharAction';
import { ModelSceneChar } from '../sceneChar/CharModelShow';
import { classOf } from '../sceneChar/CharSkillPlayModel';
import { Skill } from '../skill/Skill';
import { AstarUtil } from '../staticScene/AstarUtil';
import { SceneChar } from './SceneChar';

vi.spyOn(output, 'write').mockReturnValue();
serveFiles({});

test('walks no more than 50 ms in a frame, goes round a corner within one, and tells of the end once', () => {
  const walker = Object.assign(new SceneChar(), { speedUseTime: 400, walkCompleteBackFun: vi.fn() });
  walker.walkPath = [new Vector3D(30, 0, 0), new Vector3D(30, 0, 40)];
  // Of the 200 ms just 50 count, which at speed 400 makes 20 units. The second step spends 10 on
  // reaching the corner at x 30 and the other 10 along z. The fourth has only 10 left to go and
  // ends standing; the fifth finds no path and must not call back again.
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

// From 350 to 20 the shorter way is 30 degrees up through 360, and a third of it leads to 360,
// which isn't wrapped to 0. From 10 to 340 it goes down by 10 instead. A gap as small as half a
// degree is closed at once.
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
  // Rider, mount and wings. New ids dress the same companion objects again, so the count doesn't
  // grow.
  expect(scene.displayRoleList).toHaveLength(3);
  const playing = (action: string) => {
    rider.play(action);
    return [rider.curentAction, rider.mountChar!.curentAction, rider.mountChar!.visible];
  };
  // For a jump the mount plays along but is hidden. Walking gives the two different actions: the
  // rider sits in `run_ride` while the mount runs.
  expect(playing(CharAction.JUMP)).toEqual(['jump', 'jump', false]);
  expect(playing(CharAction.WALK)).toEqual(['run_ride', 'run', true]);
  rider.isSinging = true;
  // A gait asked for during a cast is dropped before it reaches rider or mount, so both keep what
  // they played last.
  expect(playing(CharAction.STANAD)).toEqual(['run_ride', 'run', true]);
  scene.removeMovieDisplay(rider);
  // Removing the rider alone is enough: his `removeStage` takes the companions out as well.
  expect(scene.displayRoleList).toEqual([]);
});

test('it goes to cells, stops there, or is steered', () => {
  AstarUtil.setData(makeGrid('....', '....', '....'));
  onTestFinished(() => AstarUtil.forget());
  const walker = new SceneChar();
  const cell = (x: number, y: number) => new Vector2D(x, y);
  walker.moveTile(0, 1);
  expect(walker.getAstarPos()).toEqual(cell(0, 1));
  walker.applyWalk([cell(1, 1), cell(2, 1), cell(3, 1)]);
  // Three cells leave two points to walk, and the last point is the world position of the last
  // cell.
  expect([walker.walkPath?.length, walker.getEndWalkPathPos()]).toEqual([
    2,
    AstarUtil.getWorldPosByStart2D(cell(3, 1)),
  ]);
  expect(walker.getCurrentAction()).toBe(CharAction.WALK);
  // The same cell twice means: stop there.
  walker.applyWalk([cell(2, 1), cell(2, 1)]);
  expect([walker.getAstarPos(), walker.walkPath, walker.getEndWalkPathPos()]).toEqual([
    cell(2, 1),
    null,
    null,
  ]);
  expect(walker.getCurrentAction()).toBe(CharAction.STANAD);

  walker.stopToPos(cell(0, 2));
  walker.speedUseTime = 1000;
  for (let i = 0; i < 5; i++) walker.walkAstar(50);
  expect(walker.getAstarPos()).toEqual(cell(0, 2));
  walker.setSpeedDirect(new Vector3D(1, 0, 0));
  expect(walker.getCurrentAction()).toBe(CharAction.WALK);
  walker.stopMove();
  expect(walker.getCurrentAction()).toBe(CharAction.STANAD);
  walker.refreshSpeed();
  expect([walker.speedTX, walker.mathAngle(0, 0, 0, 5)]).toEqual([0.001, 90]);
});

test('who waits on a cell takes his place on the first grid, and keeps it in the world on the next', () => {
  onTestFinished(() => AstarUtil.forget());
  const [walker, scene] = [new SceneChar(), new SceneManager()];
  scene.addMovieDisplay(walker);
  walker.moveTile(1, 2);
  const grid = makeGrid('...', '...', '.1.', '...');
  // The same grid given twice must not move him. The third has its origin 10 lower on both axes,
  // so the unchanged spot at 15, 15 now lies 25 inside it, which is another cell.
  const places = [grid, grid, { ...grid, aPos: { x: -10, y: 0, z: -10 } }].map((next) => {
    AstarUtil.setData(next, scene);
    return [walker.getAstarPos(), walker.px, walker.pz];
  });
  expect(places).toEqual([
    [new Vector2D(1, 2), 15, 15],
    [new Vector2D(1, 2), 15, 15],
    [new Vector2D(2, 1), 15, 15],
  ]);
  // Without a grid the cell has to wait again, although he already had a place in the world; the
  // next grid then puts him there.
  AstarUtil.forget();
  walker.moveTile(0, 0);
  AstarUtil.setData(grid, scene);
  expect(walker.getAstarPos()).toEqual(new Vector2D(0, 0));
});

test('what is hidden, also to save drawing, casts no shadow and shows neither wings nor mount', () => {
  const character = new ModelSceneChar();
  // The bracket form reaches fields that are protected or private in TypeScript.
  const seen = () => [
    character.resultVisible,
    character['_wingDisplay']!.visible,
    character.mountChar!.visible,
    !!character['_shadow'],
  ];
  // Hidden before it is dressed: wings and mount that come later must take over its state.
  character.visible = false;
  character.setWingByID(1);
  character.setMountById(1);
  character.play(CharAction.WALK);
  expect(seen()).toEqual([false, false, false, false]);
  character.visible = true;
  expect(seen()).toEqual([true, true, true, true]);
  character.optimization = true;
  // `optimization` leaves `visible` as the owner set it; the two are combined in `resultVisible`.
  expect([character.optimization, character.visible]).toEqual([true, true]);
  expect(seen()).toEqual([false, false, false, false]);
  character.optimization = false;
  character.play(CharAction.JUMP);
  // Just the mount is missing, because of the jump; wings and shadow are back.
  expect(seen()).toEqual([true, true, false, true]);
});

test('it is put a little above the ground, and its shadow between', () => {
  const character = new SceneChar();
  character.setPos(new Vector3D(1, 2, 3));
  character.setShadowSize(7);
  const { x, y, z } = character;
  // The ground is at 2, the character at 12 and the shadow at 10. The last number is the shadow's
  // size.
  expect([x, y, z, ...character['_shadow']!.data]).toEqual([1, 12, 3, 1, 10, 3, 7]);
});

test('a weapon is taken away by its number, and a broken cast lets it walk again', () => {
  const character = new SceneChar();
  const removed = vi.spyOn(character, 'removePart').mockReturnValue();
  // The second time, too: another may have been given since, by its avatar.
  for (const weapon of [3, 0, 0]) character.setWeapon(weapon);
  // The 3 causes no call, and both zeros do.
  expect(removed.mock.calls).toEqual([['weapon'], ['weapon']]);
  const added = vi.spyOn(character, 'addPart').mockReturnValue();
  character.addTestWeapon();
  character.addTestWeapon();
  // Each test weapon gets a random key of its own, so a second one doesn't take the first one's
  // place.
  expect(new Set(added.mock.calls.map(([key]) => key)).size).toBe(2);

  character.isSinging = true;
  const skill = Object.assign(new Skill('fire'), { active: character });
  const cancel = vi.spyOn(skill, 'removeSkillForce').mockReturnValue();
  character.skillVo = skill;
  character.msgSpellStop();
  // The skill is cancelled because its `active` is still this character.
  expect([character.isSinging, character.skillVo, cancel.mock.calls.length]).toEqual([false, null, 1]);
  // This one belongs to another character by now, so `destory` lets go of it without cancelling
  // it.
  character.skillVo = Object.assign(new Skill('other'), { active: new SceneChar() });
  character.destory();
  expect(character.skillVo).toBeNull();
});

test('a triangle holds its inside and its edge; one that has shrunk to a point holds nothing', () => {
  const triangle = new TestTriangle(new Vector2D(), new Vector2D(10, 0), new Vector2D(0, 10));
  // The long edge runs where x + y is 10: the point 5, 5 lies right on it, and 6, 6 beyond.
  expect([2, 5, 6].map((at) => triangle.checkPointIn(new Vector2D(at, at)))).toEqual([true, true, false]);
  expect(new TestTriangle().checkPointIn(new Vector2D(3, 3))).toBe(false);
});

test('any id chooses a class', () => {
  // Ids are cut to whole numbers and wrapped by six: 7 leaves 1 and gives class 2. The -3 would
  // give -2 and falls back to 1. `Infinity` leaves NaN after the remainder, which fails the
  // comparison and also ends at 1.
  expect(['0', '5.9', '7', '-3', 'mage', 'Infinity'].map(classOf)).toEqual([1, 6, 2, 1, 1, 1]);
});
