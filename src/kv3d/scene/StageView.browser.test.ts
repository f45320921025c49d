/*
 * Renders figures through StageView on a real WebGL 2 canvas and judges the outcome by pixels read
 * back. The tests share one canvas, host and table of files, while a new view is made before each
 * test. Figures are placed with `stand`, `show` draws until files and programs have come, and
 * `pixel` names the colour at a point. Afterwards the figures of the shared view are removed and
 * the GL is asked for errors; a test that makes a second view has to empty that one itself.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { output } from '../base/log';
import { Scene_data } from '../base/Scene_data';
import { Display3dMovie } from '../display/Display3dMovie';
import { Display3DSprite } from '../display/Display3DSprite';
import { encodeMaterial } from '../files/MaterialFile';
import { encodeObj } from '../files/ObjFile';
import { encodeRole } from '../files/RoleFile';
import type { Shader3D } from '../gl/Shader3D';
import { AnimPlanarShadowShader } from '../shaders/planarShadow';
import { figureMaterial, makeRole, makeRoleFile } from '../testing/makeRole';
import { picture, serveFiles } from '../testing/memoryFiles';
import { collect, settle } from '../testing/settle';
import { StageView } from './StageView';

const [width, height] = [400, 300];
const canvas = Object.assign(document.createElement('canvas'), { width, height });
/**
 * Antialiasing is off because smoothed edges would mix colours, and the test of shadows expects
 * exactly two blues on the ground.
 */
const gl = canvas.getContext('webgl2', { alpha: false, stencil: true, antialias: false })!;
const host = { gl, stageWidth: width, stageHeight: height, countDraw: vi.fn() };
/**
 * `show` reads these calls too: once something has been told, it no longer waits for the figures'
 * programs, since a failed one never gets ready.
 */
const told = vi.spyOn(output, 'write').mockReturnValue();
vi.setConfig({ testTimeout: 60_000 });

/**
 * Tests add entries after `beforeEach` has handed this object over, and the entries stay for later
 * tests, so new ones need names of their own.
 */
const files: Parameters<typeof serveFiles>[0] = {
  'red.png': picture('#ff0000'),
  'green.png': picture('#00ff00'),
  'red.txt': makeRoleFile({ url: 'red.txt', texture: 'red.png' }),
  'green.txt': makeRoleFile({ url: 'green.txt', texture: 'green.png' }),
};

let view: StageView;

beforeEach(() => {
  serveFiles(files);
  view = new StageView(host);
  host.countDraw.mockClear();
  told.mockClear();
});

afterEach(() => {
  leave(view.tscene.displayRoleList.slice());
  expect(gl.getError()).toBe(gl.NO_ERROR);
});

/** A figure whose feet stand on a pixel of the stage. */
function stand(url: string, x: number, y: number, on = view) {
  const character = new Display3dMovie();
  character.setRoleUrl(url);
  character.x = x;
  // Stage y runs down while z runs the other way, and the slanting view shortens the ground: y =
  // 200 becomes -200 * SCALE_Z.
  character.z = -y * Scene_data.SCALE_Z;
  on.tscene.addMovieDisplay(character);
  return character;
}

function leave(characters: Display3dMovie[], from = view) {
  for (const character of characters) {
    from.tscene.removeMovieDisplay(character);
    character.destory();
  }
}

/**
 * Plays the host: without arguments it draws the shared view alone, on opaque blue, which `pixel`
 * calls ground.
 */
function draw(...views: StageView[]) {
  gl.viewport(0, 0, width, height);
  gl.disable(gl.SCISSOR_TEST);
  gl.clearColor(0, 0, 1, 1);
  gl.clear(gl.COLOR_BUFFER_BIT);
  for (const one of views.length ? views : [view]) one.renderSubmit();
}

/** Draws until everything has come, programs included. */
async function show(...views: StageView[]) {
  // A program that is still null throws here, which `vi.waitFor` takes for one more failed try.
  const compiled = ({ program }: Shader3D) => program!.isReady(Scene_data.context3D);
  const complete = ({ skinMesh }: Display3dMovie) =>
    skinMesh?.meshAry.every((mesh) => mesh.ready && (compiled(mesh.shader!) || told.mock.calls.length));
  await vi.waitFor(async () => {
    await settle(5);
    draw(...views);
    const all = (views.length ? views : [view]).flatMap(({ tscene }) => tscene.displayRoleList);
    expect(all.every(complete) && compiled(AnimPlanarShadowShader.getInst())).toBe(true);
  });
  // The last try drew before it checked, so only this frame is sure to contain what had just
  // become ready.
  draw(...views);
}

/** The colour of a pixel, counted from the top left. */
function pixel(x: number, y: number) {
  const colour = new Uint8Array(4);
  // GL counts rows from the bottom: y = 135 on a stage 300 high is row 164.
  gl.readPixels(x, height - 1 - y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, colour);
  const [red, green, blue] = colour;
  // Ground must be pure blue. Shadowed ground matches no name and comes back as its numbers, such
  // as 0,0,128, which a failed expectation then shows.
  return red! > 150 ? 'red' : green! > 150 ? 'green' : blue === 255 ? 'ground' : `${[red, green, blue]}`;
}

/** The middle of a figure's chest above its feet. */
const chest = 65;

test('draws a figure where it stands, and spends nothing on one outside the stage', async () => {
  stand('red.txt', 100, 200);
  stand('red.txt', 3000, 200);
  await show();
  expect(pixel(100, 200 - chest)).toBe('red');
  expect(pixel(200, 200 - chest)).toBe('ground');
  // `show` has drawn an unknown number of frames. From here a single frame counts, and the figure
  // at x = 3000 must add no call to it.
  host.countDraw.mockClear();
  draw();
  expect(host.countDraw).toHaveBeenCalledTimes(1);
});

test('a giant is seen while his feet are far below the stage, however small his hit box', async () => {
  const role = makeRole({ url: 'giant.txt', texture: 'red.png', height: 700 });
  role.skin.hitBox = { x: 20, y: 20 };
  files['giant.txt'] = encodeRole(role);
  stand('giant.txt', 200, 500);
  await show();
  // The chest rises with the height: 65 * 700 / 120 is about 379, so it is seen near y = 121
  // though the feet are 200 pixels below the stage.
  expect(pixel(200, 500 - (chest * 700) / 120)).toBe('red');
});

test('views move what they show, and leave the GL as their host expects it', async () => {
  const other = new StageView(host);
  // Green stands at the same place in its own view, so it appears at (100 + 150, 200 - 90) = (250,
  // 110).
  [other.x, other.y] = [150, -90];
  stand('red.txt', 100, 200);
  const moved = stand('green.txt', 100, 200, other);
  moved.enableAnimPlaranShadow = true;
  await show(view, other);
  expect([pixel(100, 200 - chest), pixel(250, 110 - chest)]).toEqual(['red', 'green']);
  for (const state of [gl.DEPTH_TEST, gl.STENCIL_TEST, gl.CULL_FACE]) expect(gl.isEnabled(state)).toBe(false);
  expect(gl.getParameter(gl.VERTEX_ARRAY_BINDING)).toBe(null);
  expect(gl.getParameter(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL)).toBe(false);
  // As when the earth shakes.
  const { offset } = Scene_data.cam3D;
  // The offset belongs to the camera that all views share, so both figures move by it: red's feet
  // from (100, 200) to (160, 295). It is set back before the expectations, so that a failing one
  // can't shift later tests.
  [offset.x, offset.y] = [60, 95];
  draw(view, other);
  [offset.x, offset.y] = [0, 0];
  expect([pixel(160, 295 - chest), pixel(310, 205 - chest)]).toEqual(['red', 'green']);
  expect([pixel(160, 200 - chest), pixel(310, 110 - chest)]).toEqual(['ground', 'ground']);
  leave([moved], other);
});

test('the engine follows the size of the stage, also where only one side has changed', () => {
  // First only the height changes, then only the width, then both return to the size that the
  // other tests rely on.
  for (const [stageWidth, stageHeight] of [
    [width, 500],
    [700, 500],
    [width, height],
  ]) {
    Object.assign(host, { stageWidth, stageHeight });
    draw();
    expect([Scene_data.stageWidth, Scene_data.stageHeight]).toEqual([stageWidth, stageHeight]);
  }
});

test('who stands in front hides who stands behind, also beside a glowing weapon', async () => {
  // Without writeZbuffer the glow leaves no depth. A depth mask that stayed off after it would
  // also stop the figures from writing depth, and depth from being cleared.
  files['glow_byte.txt'] = encodeMaterial({ ...figureMaterial, writeZbuffer: false, texList: [] });
  files['glow.obj'] = encodeObj({
    version: 20,
    name: '',
    vertices: new Float32Array([0, 0, 0, 0, 0, 9, 0, 0, 0, 0, 0, 9, 0, 0, 0]),
    indices: new Uint16Array([0, 1, 2]),
    collisions: [],
  });
  const glow = new Display3DSprite();
  glow.setObjUrl('glow.obj');
  glow.setMaterialUrl('glow.txt');
  view.tscene.addSpriteDisplay(glow);
  // Green is nearer but added first, so if the order of adding decided, red would cover it.
  stand('green.txt', 100, 215);
  stand('red.txt', 100, 200);
  await show();
  expect(pixel(100, 200 - chest)).toBe('green');
  expect(host.countDraw).toHaveBeenCalled();
  view.tscene.removeSpriteDisplay(glow);
  glow.destory();
});

test('shadows darken the ground once, however many lie on each other', async () => {
  const casters = [0, 1, 2].map(() => stand('red.txt', 300, 200));
  for (const caster of casters) caster.enableAnimPlaranShadow = true;
  await show();
  const picture = new Uint8Array(width * height * 4);
  gl.readPixels(0, 0, width, height, gl.RGBA, gl.UNSIGNED_BYTE, picture);
  const blues = new Set<number>();
  // Pixels with any red belong to the figures and are skipped. One shadow halves the blue from 255
  // to 128; three on top of each other would leave 64 and 32 as well.
  for (let i = 0; i < picture.length; i += 4) if (!picture[i]) blues.add(picture[i + 2]!);
  expect([...blues].sort()).toEqual([128, 255]);
});

test('a blur smears the view away from a point, and is over in its time', async () => {
  stand('red.txt', 100, 200);
  await show();
  // Looks 40 pixels to the right of the figure, on the line from the blur's point at x = 20
  // through the chest, where only a smear can bring colour.
  const beyond = () => {
    draw();
    return pixel(140, 200 - chest);
  };
  expect(beyond()).toBe('ground');
  view.blur.start(20, 200 - chest, 0.6, 60_000);
  await vi.waitFor(() => expect(beyond()).not.toBe('ground'));
  // What stands at the point itself stays, and so does the other side.
  expect([pixel(20, 200 - chest), pixel(300, 20)]).toEqual(['ground', 'ground']);
  // The first blur lasts far longer than the test needs. Starting again replaces it, and this one
  // has run out after the short wait.
  view.blur.start(20, 200 - chest, 0.6, 1);
  await settle(5);
  expect(beyond()).toBe('ground');
});

test('a shader that fails is told of with its material, and harms nobody else', async () => {
  const broken = makeRole({ url: 'broken.txt', texture: 'red.png' });
  broken.skin.meshes[0]!.materialUrl = 'broken_byte.txt';
  files['broken.txt'] = encodeRole(broken);
  files['broken_byte.txt'] = encodeMaterial({ ...figureMaterial, shaderStr: 'void main() { nonsense }' });
  stand('broken.txt', 100, 200);
  stand('green.txt', 300, 200);
  await show();
  expect([pixel(100, 200 - chest), pixel(300, 200 - chest)]).toEqual(['ground', 'green']);
  // Many frames have been drawn by now, yet the failure must be told once, not once a frame.
  expect(told).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('broken_byte.txt'));
});

test('500 characters that come and go leave no GL object behind', async () => {
  // Leftovers of earlier tests have to go before the counting starts; deleted later, they would
  // push the counts below zero.
  collect();
  const kinds = ['Buffer', 'Texture', 'Program', 'Shader', 'VertexArray'] as const;
  const alive = new Map<string, number>();
  const count = (kind: string, change: number) => alive.set(kind, (alive.get(kind) ?? 0) + change);
  for (const kind of kinds) {
    const [create, remove] = [`create${kind}`, `delete${kind}`] as const;
    // The real functions are taken before the spies replace them, and are called on `gl`, as they
    // throw without their context.
    const [made, deleted] = [gl[create], gl[remove]] as ((...args: unknown[]) => unknown)[];
    vi.spyOn(gl, create as 'createBuffer').mockImplementation((...args) => {
      count(kind, 1);
      return made!.apply(gl, args) as WebGLBuffer;
    });
    vi.spyOn(gl, remove as 'deleteBuffer').mockImplementation((object) => {
      // Deleting null does nothing in GL, so it must not count.
      if (object) count(kind, -1);
      deleted!.call(gl, object);
    });
  }
  const role = makeRole({ url: '', bones: 17, sides: 3, actions: ['stand'] });
  for (let i = 0; i < 500; i += 50) {
    const group = Array.from({ length: 50 }, (_, j) => {
      const [url, texture] = [`role${i + j}.txt`, `picture${i + j}.png`];
      // One role serves as the mould for all 500: it is renamed and encoded at once, so each
      // figure has a file and a picture of its own and can't share them.
      role.images.images[0]!.name = role.skin.meshes[0]!.materialParamData![0]!.url = texture;
      files[url] = encodeRole(role);
      files[texture] = picture('#ff0000', 8);
      return stand(url, 200, 200);
    });
    await show();
    // Shows that the counting works; otherwise the zeros at the end would prove little.
    expect(alive.get('VertexArray')).toBeGreaterThanOrEqual(50);
    leave(group);
    collect();
  }
  expect(Object.fromEntries(alive)).toEqual({ Buffer: 0, Texture: 0, Program: 0, Shader: 0, VertexArray: 0 });
  // This ends the spy on `output.write` as well, which `show` depends on, so a test placed after
  // this one would lack it.
  vi.restoreAllMocks();
}, 180_000);
