/*
 * Runs the scenes in a real browser and judges them mostly by the pixels they leave on a small
 * canvas. One viewer serves all tests, because the engine keeps its state in shared objects; what
 * a test adds to the scene is therefore removed after it. Time moves only when a test draws a
 * frame or steps a show, while loading goes on in real time, so tests draw frames until the
 * expected picture appears. World points are projected onto the stage to find the pixel to read.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { output } from '../../base/log';
import { Scene_data } from '../../base/Scene_data';
import { Vector3D } from '../../math/Vector3D';
import { LoadManager } from '../../res/LoadManager';
import type { BitMapData } from '../../spare/base/BitMapData';
import { FpsMc, FpsStage } from '../../spare/display/FpsStage';
import { CubeTexture } from '../../spare/gl/CubeTexture';
import { FBO } from '../../spare/gl/FBO';
import { math3DWorldtoDisplay2DPos as onStage } from '../../spare/math/MathUtil';
import { CharSkillPlayModel } from '../../spare/sceneChar/CharSkillPlayModel';
import { AstarUtil } from '../../spare/staticScene/AstarUtil';
import { GroundDataMesh } from '../../spare/staticScene/GroundDataMesh';
import { clock } from '../clock';
import { DisplaysShow } from './DisplaysShow';
import { showRider, showSkills } from './previews';
import { SunShow } from './SunShow';
import { Viewer, type Show } from './Viewer';
import { WalkShow } from './WalkShow';

const FRAME = 50;
const size = { width: 480, height: 270 };
const viewer = new Viewer(Object.assign(document.createElement('canvas'), size));
const { gl, scene } = viewer;
/**
 * Watches the engine's log; the check after each test fails if anything was written to it.
 */
const told = vi.spyOn(output, 'write');

function frame(show: Show) {
  // The clock moves first, so that the engine reads the new time while it draws this frame.
  clock.now += FRAME;
  viewer.frame(show, FRAME);
}

/** Draws frames until a check holds; it may read the last one's pixels. */
const until = (show: Show, check: () => void) => vi.waitFor(() => (frame(show), check()), { interval: 0 });

function pixel(x: number, y: number) {
  const colour = new Uint8Array(4);
  // WebGL counts rows from the bottom and the stage from the top, so y = 2 reads row 268.
  gl.readPixels(x, size.height - y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, colour);
  const [red = 0, green = 0, blue = 0] = colour;
  return { red, green, blue };
}

/**
 * A point on the terrain's surface; with a height of 0 it would project to the wrong pixel
 * wherever the ground rises.
 */
const ground = (x: number, z: number) => new Vector3D(x, AstarUtil.getHeightByPos(new Vector3D(x, 0, z)), z);
const colourOf = (point: Vector3D) => pixel(onStage(point).x, onStage(point).y);

function count(wanted: (red: number, green: number, blue: number) => boolean) {
  const all = new Uint8Array(size.width * size.height * 4);
  gl.readPixels(0, 0, size.width, size.height, gl.RGBA, gl.UNSIGNED_BYTE, all);
  // Looks at every byte but keeps only the red ones, one for each pixel, so the length is a number
  // of pixels.
  return all.filter((red, i) => i % 4 === 0 && wanted(red, all[i + 1]!, all[i + 2]!)).length;
}

afterEach(() => {
  expect([gl.getError(), told.mock.calls]).toEqual([gl.NO_ERROR, []]);
  // Goes through a copy, since removing characters changes the list itself.
  for (const character of scene.displayRoleList.slice()) scene.removeMovieDisplay(character);
  scene.clearDisplays();
  scene.ready = true;
});

async function walkShow() {
  const show = new WalkShow(viewer);
  // Registered before the loading, so the scene is cleared even if a later step fails.
  onTestFinished(() => show.world.clearStaticScene());
  await show.load('valley');
  await until(show, () => expect(show.walker.isLoaded).toBe(true));
  return show;
}

test('a scene has its ground, buildings and fire; another replaces it, and going back fetches nothing', async () => {
  const show = await walkShow();
  const isValley = () => {
    const [grass, road] = [colourOf(ground(120, -70)), colourOf(ground(140, 10))];
    expect([grass.green > grass.red + 20, road.red > road.green + 10]).toEqual([true, true]);
    // The fire is told by its bright yellow pixels; more than three must be in view.
    expect(count((red, green, blue) => red > 250 && green > 150 && blue < 120)).toBeGreaterThan(3);
    expect(colourOf(new Vector3D(20, 50, 110)).blue).toBeGreaterThan(colourOf(new Vector3D(20, 50, 110)).red);
  };
  await until(show, isValley);

  expect([await show.load('dunes'), show.progress]).toEqual([true, 1]);
  await until(show, () =>
    expect(colourOf(ground(-40, -70)).red).toBeGreaterThan(colourOf(ground(-40, -70)).green + 20),
  );

  // Watched only from here, when both scenes have been loaded once, so any call would come from
  // going back.
  const fetching = vi.spyOn(LoadManager.getInstance(), 'load');
  await show.load('valley');
  await until(show, isValley);
  expect(fetching).not.toHaveBeenCalled();
});

test('a click walks him around a wall and up a hill, through changing light, or picks him', async () => {
  const show = await walkShow();
  const { walker } = show;
  const click = (point: Vector3D) => show.click(onStage(point).x, onStage(point).y);
  const walkTo = (x: number, z: number) => {
    click(ground(x, z));
    const passed = [];
    // Steps the show without drawing, which is quicker, and notes each place until the path is
    // used up.
    for (; walker.walkPath; show.step(FRAME)) passed.push(walker.getCurrentPos());
    frame(show);
    expect(walker.math_distance(ground(x, z))).toBeLessThan(15);
    // Counts the places in a strip across the straight way: x from 90 to 110, z from -70 to 30.
    // None means that he went around it.
    return passed.filter((point) => point.x > 90 && point.x < 110 && Math.abs(point.z + 20) < 50).length;
  };
  const light = show.probeLight;
  show.isWalled = true;
  // Walled, he must keep out of the strip; on the way back, with the wall gone, he must cross it.
  expect(walkTo(170, -20)).toBe(0);
  expect(show.probeLight).not.toEqual(light);
  show.isWalled = false;
  expect(walkTo(20, -20)).toBeGreaterThan(0);
  walkTo(170, 150);
  expect(walker.py).toBeGreaterThan(40);

  // Aims 30 above his feet, to hit his body and not the ground. A click that picks him returns
  // before any walk is given, so the path stays null.
  click(walker.getCurrentPos().add(new Vector3D(0, 30, 0)));
  expect([show.isPicked, walker.walkPath]).toEqual([true, null]);
});

test('lines show the boxes in view and outside it, and a tower in the way is reported', async () => {
  const show = await walkShow();
  const lines = () => [
    count((red, green, blue) => blue > red + green + 40),
    count((red, green, blue) => red > green + blue + 110),
  ];
  // The scene has some blue and red of its own, so the lines are measured by how much they add to
  // these counts.
  const [blueBefore, redBefore] = lines();
  show.showsLines = true;
  await until(show, () => {
    const [blue, red] = lines();
    expect([blue! > blueBefore! + 50, red! > redBefore! + 20]).toEqual([true, true]);
  });
  expect(show.hidden).toEqual([]);
  show.walker.moveTile(25, 36);
  // One frame is needed: it moves the camera after him and lets the quadtree look again at what
  // stands between.
  frame(show);
  expect(show.hidden).toEqual([3]);
});

test('terrain is stretched to a power of two without blending, and its third weight is what is left', () => {
  // The weights are stored 128 too low: -28 and -78 mean 100 and 50, which leaves 255 - 150 = 105
  // for the third. Twice 228 is already more than 255, so there the third is 0.
  const texels = Int8Array.of(2, -28, -78, 0, 100, 100, 3, -128, -128);
  const { idBitmap, infoBitmap } = new GroundDataMesh({ x: 0, y: 0, width: 3, height: 1, texels }, '');
  const rows = ({ imgData }: BitMapData) => [...imgData.data].filter((_, i) => i % 4 < 3);
  // Three columns become four. The last one appears twice and nothing is mixed, as a blend of two
  // ids would name a wrong texture.
  expect(rows(idBitmap)).toEqual([0, 2, 3, 0, 1, 2, 1, 2, 3, 1, 2, 3]);
  expect(rows(infoBitmap)).toEqual([100, 50, 105, 228, 228, 0, 0, 0, 255, 0, 0, 255]);
});

test('buildings cast shadows until they are switched off, under a sky; six reeds take one draw call', async () => {
  const show = new SunShow(viewer);
  // How much redder open ground is than a spot behind the buildings; 0 means that no shadow falls
  // there.
  const shade = () => colourOf(new Vector3D(250, 0, -200)).red - colourOf(new Vector3D(10, 0, 30)).red;
  await until(show, () => {
    expect(shade()).toBeGreaterThan(10);
    expect(colourOf(new Vector3D(250, 0, -200)).red).toBeGreaterThan(190);
    expect(pixel(10, 2).blue).toBeGreaterThan(pixel(10, 2).red + 20);
    // Looks close to the foot of each stalk, where the sway moves it least; the x values are those
    // that `Reeds` gives its copies.
    const reeds = [0, 1, 2, 3, 4, 5].map((i) => colourOf(new Vector3D(i * 60 - 150, 8, -170)));
    expect(reeds.filter(({ red, green }) => green > 2 * red)).toHaveLength(6);
  });
  // Kept from the last complete frame, before the reeds are taken away; the difference of one
  // shows that all six shared a call.
  const { drawCalls } = viewer;
  scene.removeDisplay(show.reeds);
  frame(show);
  expect(viewer.drawCalls).toBe(drawCalls - 1);
  show.castsShadows = false;
  frame(show);
  expect(shade()).toBe(0);
});

test('the simple displays are drawn, and the frame rate counts only its last second', async () => {
  // The viewer clears to this colour, so on black any light in a pixel must have been drawn.
  Scene_data.fogColor = [0, 0, 0];
  const show = new DisplaysShow(viewer);
  show.tower.x = -150;
  // Leaves out `step`, so the camera does not circle and the points below stay where they are
  // expected.
  const still: Show = {
    drawLast() {
      show.drawLast();
      // Whoever is drawn after the tower still stands behind what is nearer.
      expect(gl.isEnabled(gl.DEPTH_TEST)).toBe(true);
    },
  };
  await until(still, () => {
    expect(colourOf(new Vector3D(-60, 0, -20))).toEqual({ red: 255, green: 255, blue: 255 });
    const wall = colourOf(new Vector3D(64, 6, -27));
    expect(wall.red).toBeGreaterThan(2 * wall.green + 20);
    expect(pixel(12, 135).red + pixel(12, 135).blue).toBeGreaterThan(0);
  });

  const overlay = document.createElement('canvas');
  const stage = FpsStage.getInstance();
  stage.init(overlay, document.createElement('p'));
  scene.clearDisplays();
  // These frames take 5 seconds of clock time before the counter is watched. They must not weigh
  // on the rate, which is to come from the last second alone.
  for (let i = 0; i < 100; i++) frame({});
  stage.makeXyzLine();
  expect([...stage.canvasUi.getImageData(180, 100, 1, 1).data]).toEqual([255, 0, 0, 255]);
  stage.removeShowLoad();
  while (!stage.fps.fpsStr) frame({});
  // At 50 ms a frame, the expected number is 20 + 1 = 21.
  expect([FpsMc.fpsNowNum, overlay.height]).toEqual([1000 / FRAME + 1, 30]);
});

test('what is destroyed gives its graphics memory back', () => {
  // The spies still call the real functions and keep what these return, which gives the handles to
  // ask about later.
  const made = (['createTexture', 'createFramebuffer', 'createRenderbuffer'] as const).map((name) =>
    vi.spyOn(gl, name),
  );
  const map = new FBO(64, 64);
  map.begin();
  map.end();
  const sky = new CubeTexture(Array.from({ length: 6 }, () => new ImageData(1, 1)));
  // Makes the cube's texture on the graphics card, the second of the two textures counted below;
  // the first is the frame buffer's.
  sky.handle(Scene_data.context3D);
  const [textures, frames, depths] = made.map(({ mock }) => mock.results.map(({ value }) => value as object));
  const kept = () => [
    textures!.filter((one) => gl.isTexture(one)).length,
    frames!.filter((one) => gl.isFramebuffer(one)).length,
    depths!.filter((one) => gl.isRenderbuffer(one)).length,
  ];
  expect(kept()).toEqual([2, 1, 1]);
  map.destory();
  sky.destory();
  expect(kept()).toEqual([0, 0, 0]);
  // All tests share this context, so the real functions are put back for the next one.
  for (const spy of made) spy.mockRestore();
});

test('one preview shows a rider with wings and weapon, the other six skills in turn', async () => {
  const { rider } = showRider(viewer);
  // An empty show is enough, since the preview's characters are in the engine's own scene and move
  // with it.
  await until({}, () => {
    expect(scene.displayRoleList.map(({ isLoaded }) => isLoaded)).toEqual([true, true, true]);
    expect(scene.displaySpriteList[0]?.objData).toBeTruthy();
    expect(rider.y).toBeGreaterThan(0);
    expect(count((red, green, blue) => red + green + blue > 400)).toBeGreaterThan(500);
  });
  scene.removeMovieDisplay(rider);

  for (const id of [1, 4, 5]) {
    // The class is given directly in place of the default start, so the page's address plays no
    // part.
    const { mainChar } = showSkills(viewer, () => new CharSkillPlayModel(id))!;
    const played = vi.spyOn(mainChar, 'playSkill');
    // Without drawing, which takes long: the clocks go on all the same.
    scene.render = false;
    // The check follows each frame, so it ends at the seventh call: six different skills, then
    // `skill_02` again, which proves that the round starts over.
    await until({}, () => expect(played.mock.calls.length).toBeGreaterThan(6));
    expect(played.mock.calls.map(([{ name }]) => name).join(' ')).toBe(
      'skill_02 skill_03 m_skill_01 m_skill_02 m_skill_03 skill_01 skill_02',
    );
    // Drawing is needed again, because the last check looks for a particle effect that is in view.
    scene.render = true;
    await until({}, () => expect(scene.particleManager.particleList.some(({ inView }) => inView)).toBe(true));
    scene.removeMovieDisplay(mainChar);
  }
});
