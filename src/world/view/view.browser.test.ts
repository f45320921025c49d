/*
 * Runs the map's camera and its ground against one test stage, with pictures from fake content and
 * a mock in place of the view checks. One camera lives through all tests. A test usually enters a
 * map, which frees the ground before it, then moves the camera or hands the ground a view
 * directly, and reads positions, children or requests. Stage, camera and timer carry over, so
 * whoever changes the window's size or the lock puts it back. The expected positions rest on a
 * stage of 1280 by 720 and a map scale of 1.2.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { giveModels } from '../../core/testModels';
import { loader } from '../../kit/load/Loader';
import { stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { fakeContent } from '../../ui/testing/fakeContent';
import { MapConst } from '../map/MapConst';
import { MapEditorConfig } from '../map/MapEditorConfig';
import { MapModel } from '../map/MapModel';
import { testGrid } from '../map/testGrid';
import { GameMapLayer } from './GameMapLayer';
import { GameView3d } from './GameView3d';

let world: GameView3d;
let requests: string[];
/**
 * Keeps the console quiet, and lets a test wait until the missing picture has been reported.
 */
const told = vi.spyOn(console, 'warn').mockReturnValue();
/**
 * Just the two members that the camera touches when its blocks change.
 */
const checks = { blockChange: false, checkLoadRes: vi.fn() };

beforeAll(async () => {
  await testStage();
  // One piece of the ground is missing on the server.
  requests = await fakeContent((address) => address.includes('2_2.jpg'));
  // Comes after the stage is ready, because the constructor puts its containers on it.
  world = new GameView3d();
  giveModels({ world, systems: { checkViewSystem: checks } });
});

/**
 * Builds the map model as well as the ground: the camera reads the number of blocks from the model
 * whenever it moves. The ground holds nothing but the small map until its first viewport check.
 */
function enter(width: number, height: number) {
  const config = new MapEditorConfig({ ...testGrid('.'), width, height });
  MapModel.instance.build({ config, miniMap: '', trigger: null });
  const ground = new GameMapLayer('meadow', width, height, 'res/scene/map/map_mini/meadow.jpg');
  world.setMapScene(ground);
  return ground;
}

/**
 * Names of the pieces on the stage, row first. The first child is the small map and is skipped.
 * Sorted, because children stand in the order in which they came into view.
 */
const pieces = (ground: GameMapLayer) =>
  ground.children
    .slice(1)
    .map(({ x, y }) => `${y / 512}_${x / 512}`)
    .sort();

// Empties the array in place, since the fake content was given out as this very array; a new one
// would not fill.
beforeEach(() => void requests.splice(0));

test('the camera keeps the player in sight and the map around him', () => {
  enter(4000, 3000);
  const corner = (x: number, y: number) => {
    world.syncMap(x, y);
    // A copy, as the camera rewrites the same point with each move.
    return { ...world.getCameraTopPoint() };
  };
  // The focus is held 640 * 1.2 = 768 stage pixels from the left edge, and half the stage is 640,
  // so 128 remain hidden. Downwards it is 432 - 360 = 72.
  expect(corner(0, 0)).toEqual({ x: 128, y: 72 });
  expect(corner(4000, 3000)).toEqual({ x: 3392, y: 2808 });
  // The player stands 100 stage pixels below the middle.
  expect(corner(2000, 1500)).toEqual({ x: 1760, y: 1340 });
  expect(world.scene2d.localToGlobal(2000, 1500)).toEqual({ x: 640, y: 460 });
  // Also when the window changes its size.
  const { width, height } = stage;
  stage.width += 200;
  stage.height += 80;
  world.resetSize();
  expect(world.scene2d.localToGlobal(2000, 1500)).toEqual({ x: 740, y: 500 });
  Object.assign(stage, { width, height });
  world.resetSize();
  world.cameraLock = true;
  // A locked camera does not even remember the new focus, so the old corner stays.
  expect(corner(0, 0)).toEqual({ x: 1760, y: 1340 });
  world.cameraLock = false;
});

test.each([1560, 2560])('who walks at the edge of the map is in sight in a window %i wide', (width) => {
  enter(4000, 3000);
  const before = stage.width;
  stage.width = width;
  // Nobody can come nearer to it.
  const sides = [137.5, 4000 - 137.5].map((x) => {
    world.syncMap(x, 1500);
    return world.scene2d.localToGlobal(x, 1500).x;
  });
  stage.width = before;
  // At 1560 wide, half the stage is 780, more than 768, so the view begins at the very edge of the
  // map. The player then stands at 137.5 * 1.2 = 165 from it, on either side.
  expect(Math.min(sides[0], width - sides[1])).toBeGreaterThan(100);
});

test('other blocks around the camera are told of once', () => {
  enter(8000, 5000);
  world.syncMap(4000, 2500);
  // Forgets the call made by the first move, so that what follows counts changes only.
  checks.checkLoadRes.mockClear();
  world.syncMap(4001, 2500);
  expect(checks.checkLoadRes).not.toHaveBeenCalled();
  world.syncMap(4800, 2500);
  expect(checks.checkLoadRes.mock.calls).toEqual([[{ x: 5, y: 4, width: 3, height: 3 }]]);
  expect(checks.blockChange).toBe(true);
  checks.checkLoadRes.mockClear();
  for (const y of [3000, 3001]) world.syncMap(4800, y);
  expect(checks.checkLoadRes.mock.calls).toEqual([[{ x: 5, y: 5, width: 3, height: 3 }]]);
});

test('a wide window has people up to its right edge', () => {
  enter(8000, 5000);
  const { width } = stage;
  stage.width = 2560;
  world.syncMap(4000, 2500);
  // Taken apart before the width is put back, because the rectangle is one object that later moves
  // rewrite.
  const { x, width: columns } = world.getViewRect();
  stage.width = width;
  const seen = 4000 + 2560 / MapConst.MAP_SCALE / 2;
  expect((x + columns) * MapConst.MAP_BLOCK_WIDTH).toBeGreaterThan(seen);
});

test('from bottom to top lie the ground, the drops, their names, the people, and what stands over their heads', () => {
  const ground = enter(1024, 1024);
  const { children, lowSceneContainer, nameSceneContainer, stageSceneLevel, topSceneContainer } =
    world.scene2d;
  const layers = [ground, lowSceneContainer, nameSceneContainer, stageSceneLevel, topSceneContainer];
  expect(layers.map((layer) => children.indexOf(layer))).toEqual([0, 1, 2, 3, 4]);
  expect(stage.getChildIndex(world.mainTopSceneContainer)).toBeGreaterThan(
    stage.getChildIndex(world.scene2d),
  );
});

test('a place is the same on the map, under the pointer and in the 3D scene', () => {
  enter(4000, 3000);
  world.syncMap(2000, 1500);
  const { x, y } = world.scene2d.localToGlobal(1900, 1350);
  const pointer = [
    vi.spyOn(stage, 'mouseX', 'get').mockReturnValue(x),
    vi.spyOn(stage, 'mouseY', 'get').mockReturnValue(y),
  ];
  expect(world.getMousePoint()).toEqual({ x: 1900, y: 1350 });
  for (const part of pointer) part.mockRestore();
  const { x: px, y: py } = world.projectToMap(world.unprojectXZFromMap(1900, 1350));
  // Going to 3D multiplies y by a factor and coming back divides by it, so the result may be off
  // by a rounding error.
  expect([px, py]).toEqual([1900, expect.closeTo(1350)]);
});

test('each picture of the ground comes with its first pixel in sight, and goes with its last', () => {
  const ground = enter(3072, 2048);
  const view = { x: 500, y: 500, width: 500, height: 500 };
  const seenAfter = (change: Partial<typeof view>) => {
    // Changes add up, as the same view object is altered each time.
    ground.checkViewport(Object.assign(view, change));
    return pieces(ground);
  };
  expect(seenAfter({})).toEqual(['0_0', '0_1', '1_0', '1_1']);
  expect(seenAfter({ x: 520 })).toEqual(['0_1', '1_1']);
  expect(seenAfter({ y: 520 })).toEqual(['1_1']);
  // The right edge is now 520 + 505 = 1025, one pixel into the column that starts at 1024.
  expect(seenAfter({ width: 505 })).toEqual(['1_1', '1_2']);
  expect(seenAfter({ height: 505 })).toEqual(['1_1', '1_2', '2_1', '2_2']);
});

test('only what the camera sees is drawn, and it was there before', async () => {
  const ground = enter(4096, 2048);
  ground.checkViewport({ x: 500, y: 0, width: 1067, height: 600 });
  expect(pieces(ground)).toEqual(['0_0', '0_1', '0_2', '0_3', '1_0', '1_1', '1_2', '1_3']);
  // Can end because the margin of 400 reaches down to 1000, short of row 2 with its missing
  // picture.
  await vi.waitFor(() => expect([...ground.tiles.values()].filter(({ skin }) => !skin)).toEqual([]));
  const asked = requests.length;

  ground.checkViewport({ x: 520, y: 0, width: 1067, height: 600 });
  // Column 0 ends at 512, out of sight, but the margin reaches back to 120, so its pieces leave
  // the stage and stay in `tiles`.
  expect(pieces(ground)).toEqual(['0_1', '0_2', '0_3', '1_1', '1_2', '1_3']);
  expect(requests.length).toBe(asked);
  // Those beside the view keep their memory, however much else is loaded.
  expect([...ground.tiles.values()].filter(({ skin }) => !loader.users(skin))).toEqual([]);

  // Far away the old pictures go, with their memory.
  ground.checkViewport({ x: 3000, y: 1400, width: 1000, height: 600 });
  expect(pieces(ground)).toEqual(['2_5', '2_6', '2_7', '3_5', '3_6', '3_7']);
  expect(loader.loaded.has('res/scene/map/map_image/meadow/0_1.jpg')).toBe(false);
});

test('a missing picture leaves a gap, through which one sees the whole map', async () => {
  const ground = enter(2560, 2048);
  ground.checkViewport({ x: 1024, y: 1024, width: 512, height: 512 });
  const [miniMap] = ground.children;
  expect([miniMap.width, miniMap.height, ground.isSharp]).toEqual([2560, 2048, false]);
  await vi.waitFor(() => expect(told).toHaveBeenCalledWith(expect.stringContaining('2_2.jpg')));
  // Sharp means that nothing in sight is still loading; a picture that failed counts as settled.
  await vi.waitFor(() => expect(ground.isSharp).toBe(true));
  expect([pieces(ground), miniMap.visible]).toEqual([['2_2'], true]);
  requests.splice(0);
  // Piece 2_2 is out of sight but within the margin, so it is kept and, having no picture, asked
  // for again.
  ground.checkViewport({ x: 1024, y: 512, width: 512, height: 512 });
  await vi.waitFor(() => expect(miniMap.visible).toBe(false));
  // The network may be back.
  expect(requests.filter((address) => address.includes('2_2.jpg'))).not.toEqual([]);
  await vi.waitFor(() => expect(ground.tiles.get('2_2')!.isLoading).toBe(false));
  ground.checkViewport({ x: 1024, y: 1024, width: 512, height: 512 });
  // Coming back into sight starts another attempt, which sets `isLoading` at once.
  expect(ground.isSharp).toBe(false);
});

test('pictures that arrive after the map was left are given back', async () => {
  const ground = enter(2048, 1024);
  ground.checkViewport({ x: 0, y: 0, width: 1000, height: 600 });
  await vi.waitFor(() => expect(requests.length).toBeGreaterThan(0));
  // Entering another map frees the first ground without waiting for its pictures.
  enter(1024, 1024).checkViewport({ x: 0, y: 0, width: 10, height: 10 });
  expect([ground.destroyed, ground.tiles.size]).toEqual([true, 0]);
  expect(() => ground.checkViewport({ x: 0, y: 0, width: 1, height: 1 })).toThrow('销毁了还检测');
  expect(world.scene2d.getChildIndex(world.ground!)).toBe(0);
});

test('the ground shakes up and back, each time less far', () => {
  const ground = enter(1024, 1024);
  const pass = (ms: number) => {
    timer.update(timer.currTimer + ms);
    return ground.y;
  };
  pass(1);
  world.shake(30, 100, 2);
  // Two shakes in 100 ms make four strokes of 25 ms. The height is 30 / 1.2 = 25 map pixels, then
  // half of that.
  expect([25, 25, 25, 25].map(pass)).toEqual([-25, 0, -12.5, 0].map((y) => expect.closeTo(y)));
});

test('the ground no longer shakes when its map has gone', () => {
  const pass = (ms: number) => timer.update(timer.currTimer + ms);
  enter(1024, 1024);
  pass(1);
  world.shake(30, 100, 2);
  // Still waiting when the map changes. Unless the camera cleared it, it would start after 20 ms
  // and move the new ground, which the last two readings would show.
  world.shake(30, 100, 1, 20);
  const ground = enter(2048, 1024);
  const heights = [10, 10, 15, 25].map((ms) => {
    pass(ms);
    return ground.y;
  });
  expect(heights).toEqual([0, 0, 0, 0]);
});

test('the map scale has a lower end', () => {
  MapConst.MAP_SCALE = 0.2;
  expect(MapConst.MAP_SCALE).toBe(1.2);
});
