import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { output } from '../base/log';
import { scaleWorld } from '../base/Object3D';
import { Scene_data } from '../base/Scene_data';
import { Display3dMovie } from '../display/Display3dMovie';
import { AnimType } from '../files/effectCommon';
import { ParticleType, type EffectItem } from '../files/EffectFile';
import type { BallHead } from '../files/effectKinds';
import { encodeMaterial, pictureMaterial } from '../files/MaterialFile';
import { StageView } from '../scene/StageView';
import { loseContext } from '../testing/loseContext';
import { ball, common, curve, effectBytes, facet, key, ribbon, vector } from '../testing/makeEffect';
import { makeRoleFile } from '../testing/makeRole';
import { picture, serveFiles } from '../testing/memoryFiles';

// Effects are white on black unless a test says otherwise, and what is lit is compared as a box of pixels.

const SIZE = 200;
const canvas = Object.assign(document.createElement('canvas'), { width: SIZE, height: SIZE });
const gl = canvas.getContext('webgl2', { alpha: false, stencil: true, antialias: false })!;
const host = { gl, stageWidth: SIZE, stageHeight: SIZE, countDraw: vi.fn() };
const told = vi.spyOn(output, 'write').mockReturnValue();
let now = 0;
vi.spyOn(performance, 'now').mockImplementation(() => now);

function material(colour: string, head = '', own = {}) {
  const text = `precision mediump float; varying vec2 v0; ${head} void main() { gl_FragColor = ${colour}; }`;
  return encodeMaterial({ ...pictureMaterial(text), texList: [], ...own });
}

const rampSlot = { ...pictureMaterial('').texList[0]!, isParticleColor: true };
const files: Parameters<typeof serveFiles>[0] = {
  'white_byte.txt': material('vec4(1.0)'),
  'uv_byte.txt': material('vec4(fract(v0), 0.0, 1.0)'),
  'cut_byte.txt': material('vec4(step(0.0, v2.x))', 'varying vec4 v2;'),
  'ramp_byte.txt': material('texture2D(fs0, v1)', 'varying vec2 v1; uniform sampler2D fs0;', {
    texList: [rampSlot],
  }),
  'red.png': picture('#ff0000'),
  'red.txt': makeRoleFile({ url: 'red.txt', texture: 'red.png' }),
};

let view: StageView;

beforeEach(() => {
  serveFiles(files);
  view = new StageView(host);
  told.mockClear();
});

afterEach(() => {
  scaleWorld.setTo(1, 1, 1);
  expect(told.mock.calls).toEqual([]);
  expect(gl.getError()).toBe(gl.NO_ERROR);
});

/** Draws after some frames of time. */
function draw(frames = 0, on = view) {
  now += frames * Scene_data.frameTime;
  gl.viewport(0, 0, SIZE, SIZE);
  gl.clearColor(0, 0, 0, 1);
  gl.clear(gl.COLOR_BUFFER_BIT);
  on.renderSubmit();
}

let fileCount = 0;

/** An effect in the middle of the stage, ready and at its start. */
async function play(item: EffectItem) {
  const url = `effect${fileCount++}_byte.txt`;
  files[url] = effectBytes(item);
  const effect = start(url);
  await expect.poll(() => effect.sourceData?.ready).toBe(true);
  return effect;
}

function start(url: string) {
  const { particleManager } = view.tscene;
  const effect = particleManager.getParticleByte(url, false);
  effect.x = SIZE / 2;
  effect.z = (-SIZE / 2) * Scene_data.SCALE_Z;
  particleManager.addParticle(effect);
  return effect;
}

function pixel(x: number, y: number) {
  const rgba = new Uint8Array(4);
  gl.readPixels(SIZE / 2 + x, SIZE / 2 + y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, rgba);
  return [...rgba.subarray(0, 3)];
}

/** Left, right, bottom and top of what has green in it, from the middle and to 2 pixels; y is up. */
function lit() {
  const rgba = new Uint8Array(SIZE * SIZE * 4);
  gl.readPixels(0, 0, SIZE, SIZE, gl.RGBA, gl.UNSIGNED_BYTE, rgba);
  const [xs, ys]: number[][] = [[], []];
  for (let i = 0; i < SIZE * SIZE; i++) {
    if (rgba[i * 4 + 1]! < 128) continue;
    xs.push((i % SIZE) - SIZE / 2);
    ys.push(Math.floor(i / SIZE) - SIZE / 2);
  }
  return xs.length ? [xs, ys].flatMap((values) => [Math.min(...values), Math.max(...values) + 1]) : null;
}

const about = (...values: number[]) => values.map((value) => expect.closeTo(value, -0.7));
const cloud = (head: Partial<BallHead>, own = {}): EffectItem => ({
  type: ParticleType.BALL,
  head: ball(head),
  common: common(own),
});

test('a card faces the viewer however its effect is turned, and is not drawn at time 0 or above the level', async () => {
  const effect = await play(facet({ width: 600, renderPriority: 100 }));
  effect.rotationY = 70;
  effect.rotationX = 30;
  draw();
  expect(lit()).toBeNull();
  draw(1);
  expect(lit()).toEqual(about(-30, 30, -10, 10));
  Scene_data.effectsLev--;
  draw(1);
  Scene_data.effectsLev++;
  expect(lit()).toBeNull();
});

test('a card that is carried around its place faces the viewer all the same, and spins by itself', async () => {
  const turns = { [AnimType.AXIS_ROTATION]: [0, -1, vector(0, 0, 1), vector(), 0, 0] };
  const keys = [key(0, turns, { [AnimType.AXIS_ROTATION]: 90, [AnimType.SELF_ROTATION]: 30 }), key(3600)];
  await play(facet({ keys, width: 600, center: vector(300), ziZhuanAngly: vector(0, 0, 1) }));
  draw(1);
  expect(lit()).toEqual(about(-31, 31, -2, 45));
  // Its right end is the upper one.
  expect([pixel(-22, 34)[1], pixel(22, 34)[1]]).toEqual([0, 255]);
});

test('a card has its picture transposed, and goes two frames before the end of its life', async () => {
  const head = { maxAnimTime: 0, isCycle: false, lockx: false, locky: false };
  const effect = await play({
    type: ParticleType.FACET,
    head,
    common: common({ materialUrl: 'uv.txt', life: 10 }),
  });
  draw(8.5);
  expect(pixel(9, 9)).toEqual(about(6, 249, 0));
  draw(0.5);
  expect(lit()).toBeNull();
  effect.reset();
  draw(1);
  expect(lit()).not.toBeNull();
});

test.each([
  [ParticleType.MODEL, [0, 0]],
  [ParticleType.MODEL_ANIM, [64, 128]],
])('the sheet of a model of type %i cycles or stops', async (type, [u, v]) => {
  const vertices = [-200, -200, 0, 200, -200, 0, 0, 200, 0];
  const head = { maxAnimTime: 16, vertices, uvs: Array(6).fill(0.002), indices: [0, 1, 2], depthMode: 0 };
  await play({
    type,
    head,
    common: common({ materialUrl: 'uv.txt', animLine: 4, animRow: 2, animInterval: 3 }),
  });
  draw(25);
  expect(pixel(0, 0)).toEqual(about(u!, v!, 0));
});

test.each<[string, EffectItem, number, number[] | null]>([
  [
    'flies and is pushed',
    cloud({ shootAngly: vector(1, 0, 0, 0), speed: 10, addforce: vector(1, 0, 0, 0.5) }),
    20,
    [30, 50, -10, 10],
  ],
  [
    'ages by its play speed',
    cloud({ shootAngly: vector(1, 0, 0, 0), speed: 10, playSpeed: 2 }),
    20,
    [30, 50, -10, 10],
  ],
  [
    'is born again',
    cloud({ shootAngly: vector(1, 0, 0, 0), speed: 10, isLoop: true }),
    3010,
    [0, 20, -10, 10],
  ],
  [
    'grows up to its bound',
    cloud({ toscale: 0.1, paticleMaxScale: 2, widthFixed: true }),
    30,
    [-10, 10, -20, 20],
  ],
  [
    'lies along its flight',
    cloud({ is3Dlizi: true, shootAngly: vector(0, 1, 1, 0), speed: 0.01 }, { width: 800 }),
    9,
    [-10, 10, -40, 40],
  ],
  [
    'swells and shrinks',
    cloud({ waveform: vector(Math.PI / 20, 1), paticleMaxScale: 9 }),
    10,
    [-20, 20, -20, 20],
  ],
  ['does not fall back when dead', cloud({ addforce: vector(0, -10, 0) }), 100, null],
])('a particle %s', async (_, item, frames, box) => {
  await play(item);
  draw(frames);
  expect(lit()).toEqual(box && about(...box));
});

test('a ribbon is revealed along its path', async () => {
  await play({
    type: ParticleType.LOCUS,
    head: ribbon(800, 50, 40),
    common: common({ materialUrl: 'cut.txt' }),
  });
  draw(10);
  expect(lit()).toEqual(about(0, 20, -5, 5));
  draw(100);
  expect(lit()).toEqual(about(0, 80, -5, 5));
});

test('followers stay where they were born, by their own clock', async () => {
  const effect = await play({
    type: ParticleType.FOLLOW,
    head: ball({ isLoop: true, playSpeed: 2 }),
    common: common(),
  });
  draw(1);
  effect.x += 50;
  draw(27);
  expect(lit()).toEqual(about(-10, 10, -10, 10));
  draw(4);
  expect(lit()).toEqual(about(40, 60, -10, 10));
});

test('a trail begins where its effect was put, keeps its width at rest, and starts anew for the next effect', async () => {
  const effect = await play({
    type: ParticleType.FOLLOW_LOCUS,
    head: { fenduanshu: 4 },
    common: common({ width: 1000 }),
  });
  const step = (x: number) => ((effect.x += x), draw(1), lit());
  expect([step(0), step(10)]).toEqual([null, about(0, 10, -5, 5)]);
  expect([10, 10, 10, 10, 10, 0].map(step).at(-1)).toEqual(about(30, 60, -5, 5));
  view.tscene.particleManager.removeParticle(effect);
  effect.destory();
  start(effect.url);
  draw(1);
  expect(lit()).toBeNull();
});

test.each<[string, EffectItem, number[]]>([
  ['a card', facet(), [0, 40, -20, 20]],
  ['a follower', { type: ParticleType.FOLLOW, head: ball(), common: common() }, [-20, 20, -20, 20]],
  [
    'a trail',
    { type: ParticleType.FOLLOW_LOCUS, head: { fenduanshu: 4 }, common: common({ width: 1000 }) },
    [0, 20, -10, 10],
  ],
])("%s takes the world's scale in its place and its size", async (_, item, box) => {
  const effect = await play(item);
  scaleWorld.setTo(2, 2, 2);
  effect.setPos(effect.x / 2, 0, effect.z / 2);
  draw(1);
  effect.x += 10;
  draw(1);
  expect(lit()).toEqual(about(...box));
});

test('a skinned mesh takes a frame of its clip for two of the engine, mirrored', async () => {
  const at = (x: number) => [{ qx: 0, qy: 0, qz: 0, qw: 1, x, y: 0, z: 0 }];
  const head = {
    objScale: 9,
    vertices: [0, 0, 0, 100, 0, 0, 0, 200, 200, 100, 200, 200],
    uvs: [],
    indices: [0, 1, 2, 1, 2, 3],
    boneIds: Array(16).fill(0),
    boneWeights: [0, 1, 2, 3].flatMap(() => [1, 0, 0, 0]),
    posScale: 400,
    frames: [at(0), at(0.5), at(1)],
  };
  await play({ type: ParticleType.BONE, head, common: common() });
  draw(11);
  expect(lit()).toEqual(about(-50, -40, 0, 28));
});

test('an effect follows a socket, is hidden by the body in front of it, and goes with its bearer', async () => {
  const character = new Display3dMovie();
  character.setRoleUrl('red.txt');
  character.x = SIZE / 2;
  character.z = -SIZE * 0.75 * Scene_data.SCALE_Z;
  view.tscene.addMovieDisplay(character);
  await expect.poll(() => (draw(1), pixel(0, -20)[0])).toBeGreaterThan(100);
  const effect = await play(facet({ width: 1200, center: vector(0, 0, 400) }));
  effect.bindTarget = character;
  draw(1);
  expect([pixel(0, -20)[1], pixel(50, -20)[1]]).toEqual([0, 255]);
  character.x += 30;
  draw(1);
  expect(lit()!.slice(0, 2)).toEqual(about(-30, 90));
  character.visible = false;
  draw(1);
  expect(lit()).toBeNull();
});

test('an effect that has grown shows larger items, further from its place', async () => {
  const effect = await play(facet({ center: vector(300) }));
  effect.growth = 2;
  draw(1);
  expect(lit()).toEqual(about(40, 80, -20, 20));
});

test('an effect is drawn only in its own view, and only while it reaches the stage', async () => {
  const effect = await play(facet({ keys: [key(0), key(600)], center: vector(3000) }));
  const draws = (on = view) => (host.countDraw.mockClear(), draw(1, on), host.countDraw.mock.calls.length);
  effect.x -= 300;
  expect([draws(), lit(), draws(new StageView(host))]).toEqual([1, about(-10, 10, -10, 10), 0]);
  effect.x -= 300;
  expect(draws()).toBe(0);
});

test('mesh, ramp and program come back with the GL context', async () => {
  const texAry = [
    {
      paramName: 'main',
      url: '',
      curve: curve(
        [
          [1, 0],
          [0, 1],
          [0, 0],
          [1, 1],
        ],
        20,
      ),
    },
  ];
  await play(
    cloud({}, { materialUrl: 'ramp.txt', materialParamData: { materialUrl: '', texAry, conAry: [] } }),
  );
  draw(5);
  expect(pixel(0, 0)).toEqual([255, 0, 0]);
  await loseContext(gl, () => draw(30));
  await expect.poll(() => (draw(), pixel(0, 0))).toEqual([0, 255, 0]);
});
