/*
 * Loads small encoded scenes through one shared `StaticScene` and checks what then stands:
 * displays, effects, walking heights, light, fog and the camera's far distance. `load` turns the
 * last callback of `loadScene` into a promise, so a test can await whether its scene was applied.
 * The world, the files kept by `ResManager` and the log spy outlive a single test, which is why
 * each test uses file names of its own.
 */
import { expect, test, vi } from 'vitest';
import { output } from '../../base/log';
import { ResCount } from '../../base/ResCount';
import { Scene_data } from '../../base/Scene_data';
import { ItemType } from '../../files/GroupFile';
import { Vector3D } from '../../math/Vector3D';
import { makeGrid, makeScene } from '../../testing/makeScene';
import { serveFiles } from '../../testing/memoryFiles';
import { encodeScene, LeafType, type SceneDescription } from '../files/SceneFile';
import { AstarUtil } from '../staticScene/AstarUtil';
import { LightProbeManager } from '../staticScene/LightProbeManager';
import { ResManager } from '../staticScene/ResManager';
import { SceneRes } from '../staticScene/SceneRes';
import { StaticScene } from './StaticScene';

const told = vi.spyOn(output, 'write').mockReturnValue();
const place = { x: 0, y: 0, z: 0, scaleX: 1, scaleY: 1, scaleZ: 1, rotationX: 0, rotationY: 0, rotationZ: 0 };
const building = (id: number) => ({
  ...place,
  type: ItemType.PREFAB_TYPE,
  id,
  objsurl: 'mesh',
  materialurl: 'look',
});
const bytesOf = (description?: Partial<SceneDescription>, astar?: ReturnType<typeof makeGrid>) =>
  encodeScene(makeScene({ astar }, description));
const world = new StaticScene();
/**
 * Also settles when a scene fails or is overtaken, with false, so a test needs no catch.
 */
const load = (name: string) =>
  new Promise<boolean>((done) =>
    world.loadScene(
      name,
      () => {},
      () => {},
      done,
    ),
  );

test('all who ask for a scene hear of it when it stands; it is fetched once, also after another', async () => {
  // Shares id 3 with a building, which the prefix in the key keeps apart. At 1000 from the focus
  // it is just hidden, as only less than 1000 is shown.
  const effect = { ...place, x: 1000, type: ItemType.SCENE_PARTICLE_TYPE, id: 3, url: 'fire' };
  const box = { x: 0, y: 0, z: 0, width: 1, height: 1, depth: 700 };
  const quadTreeData = { ...box, data: [{ ...box, type: LeafType.BUILDING, id: 4 }] };
  const asked = serveFiles({
    'map/a.txt': bytesOf(
      { buildItem: [building(3), building(4), effect], quadTreeData },
      makeGrid('55', '55'),
    ),
    'map/b.txt': bytesOf({ fogAttenuation: 1, gameAngle: 'steep', lightProbeItem: null }),
  });
  const standing = () => load('a').then((isApplied) => isApplied && world.scene.displayList.length);
  const scenes = Scene_data.sceneNumId;
  expect(await Promise.all([standing(), standing()])).toEqual([2, 2]);
  // The second request joins the first and finds the scene applied, so it is counted once.
  expect(Scene_data.sceneNumId).toBe(scenes + 1);
  expect(world.getDisplayByID(0, 3)).toBe(world.scene.displayList[0]);
  world.setParticleVisible();
  expect(world.getDisplayByID(1, 3)).toMatchObject({
    sceneVisible: false,
    manager: world.scene.particleManager,
  });
  world.mathCamFar();
  // The quadtree gives building 4 a box that ends at z 700; 100 beyond that is 800, more than the
  // least of 500.
  expect(Scene_data.camFar).toBe(800);
  expect(AstarUtil.getHeightByPos(new Vector3D(1, 0, 1))).toBeCloseTo(5);

  expect(await load('b')).toBe(true);
  expect([world.scene.displayList, world.scene.particleManager.particleList]).toEqual([[], []]);
  expect(AstarUtil.getHeightByPos(new Vector3D(1, 0, 1))).toBe(-500);
  expect(LightProbeManager.getInstance().getData(new Vector3D())).toHaveLength(9);
  expect([...Scene_data.fogData, Scene_data.gameAngle].every(Number.isFinite)).toBe(true);

  // Applied anew from the kept data, without another fetch.
  expect(await standing()).toBe(2);
  expect(asked.filter((url) => url.startsWith('map/'))).toEqual(['map/a.txt', 'map/b.txt']);
});

test('a slower scene that was asked for earlier is dropped', async () => {
  let resolve!: (bytes: ArrayBuffer) => void;
  const slow = new Promise<ArrayBuffer>((done) => (resolve = done));
  serveFiles({ 'map/slow.txt': () => slow, 'map/quick.txt': bytesOf() });
  const first = load('slow');
  expect(await load('quick')).toBe(true);
  // By now `quick` is the current scene, so these bytes are read but their building is not added.
  resolve(bytesOf({ buildItem: [building(1)] }).buffer);
  expect([await first, world.scene.displayList.length]).toEqual([false, 0]);
});

test.each([
  ['missing', undefined],
  ['short', bytesOf().slice(0, -4)],
  ['garbled', bytesOf().with(-1, 0x7b)],
  ['foreign', bytesOf({ buildItem: undefined })],
  ['unlit', bytesOf({ SunNrm: undefined })],
])('a file that is %s is logged and answered with no', async (name, bytes) => {
  serveFiles({ [`map/${name}.txt`]: bytes });
  told.mockClear();
  // A failure clears the current scene, so the second call is a real new attempt and logs once
  // more.
  expect([await load(name), await load(name), world.scene.ready]).toEqual([false, false, false]);
  expect(told).toHaveBeenCalledTimes(2);
});

test('a scene that was idle for long is read anew, and at last forgotten', async () => {
  const asked = serveFiles({ 'map/old.txt': bytesOf(), 'map/new.txt': bytesOf() });
  const files = ResManager.getInstance();
  const after = async (passes: number) => {
    await load('new');
    for (let i = 0; i < passes; i++) files.gc();
    await load('old');
    return files._dic.get('old')!.sceneData;
  };
  const first = await after(0);
  // After two idle passes at least ten are left and the same object is returned; after three there
  // are fewer, and the kept bytes are read into a new one.
  expect(await after(2)).toBe(first);
  expect(await after(3)).not.toBe(first);
  await after(ResCount.GCTime);
  // Only the full `GCTime` drops the bytes and costs a second fetch. `new` is in use during the
  // passes and stays.
  expect(asked).toEqual(['map/new.txt', 'map/old.txt', 'map/old.txt']);
});

test('parts are joined in their order, and one that fails ends the wait', async () => {
  const requests: FakeRequest[] = [];
  class FakeRequest {
    onprogress!: (event: { loaded: number; total: number }) => void;
    onloadend!: () => void;
    open() {}
    send = () => requests.push(this);
    end(status: number, body: Uint8Array) {
      this.onprogress({ loaded: 1, total: 1 });
      Object.assign(this, { status, response: body.buffer }).onloadend();
    }
  }
  vi.stubGlobal('XMLHttpRequest', FakeRequest);
  SceneRes.sceneConfigData = { split: { len: 2 } };
  const bytes = bytesOf();

  const failing = load('split');
  // The first part is never answered; the failure of the second is enough.
  requests[1]!.end(404, bytes);
  expect(await failing).toBe(false);

  const progress = vi.fn();
  const again = new Promise((done) => world.loadScene('split', () => {}, progress, done));
  // Requests 2 and 3 belong to the second attempt, and the tail arrives first. `slice` copies, so
  // `body.buffer` holds just that part.
  requests[3]!.end(200, bytes.slice(20));
  requests[2]!.end(200, bytes.slice(0, 20));
  expect([await again, progress.mock.calls.flat()]).toEqual([true, [0.5, 1]]);
});
