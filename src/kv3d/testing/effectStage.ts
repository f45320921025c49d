import { afterEach, beforeEach, expect, vi } from 'vitest';
import { output } from '../base/log';
import { scaleWorld } from '../base/Object3D';
import { Scene_data } from '../base/Scene_data';
import type { EffectItem } from '../files/EffectFile';
import { encodeMaterial, pictureMaterial } from '../files/MaterialFile';
import { StageView } from '../scene/StageView';
import { effectBytes } from './makeEffect';
import { makeRoleFile } from './makeRole';
import { picture, serveFiles } from './memoryFiles';

// A stage for tests of effects. They are white on black unless a test says otherwise, and what is lit is compared as a
// box of pixels.

export const SIZE = 200;
const canvas = Object.assign(document.createElement('canvas'), { width: SIZE, height: SIZE });
export const gl = canvas.getContext('webgl2', { alpha: false, stencil: true, antialias: false })!;
export const host = { gl, stageWidth: SIZE, stageHeight: SIZE, countDraw: vi.fn() };
const told = vi.spyOn(output, 'write').mockReturnValue();
let now = 0;
vi.spyOn(performance, 'now').mockImplementation(() => now);

function material(colour: string, head = '', own = {}) {
  const text = `precision mediump float; varying vec2 v0; ${head} void main() { gl_FragColor = ${colour}; }`;
  return encodeMaterial({ ...pictureMaterial(text), texList: [], ...own });
}

const rampSlot = { ...pictureMaterial('').texList[0]!, isParticleColor: true };
/** The parameter "tint" fills the first constant. */
const tint = Object.assign(
  { id: 0, value: { x: 1, y: 1, z: 1, w: 1 } },
  ...[0, 1, 2, 3].map((i) => ({
    [`paramName${i}`]: i ? '' : 'tint',
    [`param${i}Type`]: i ? 0 : 4,
    [`param${i}Index`]: 0,
  })),
);
export const files: Parameters<typeof serveFiles>[0] = {
  'white_byte.txt': material('vec4(1.0)'),
  'uv_byte.txt': material('vec4(fract(v0), 0.0, 1.0)'),
  'cut_byte.txt': material('vec4(step(0.0, v2.x))', 'varying vec4 v2;'),
  // It names a function as newer languages name one of theirs.
  'old_byte.txt': material('round(v0.x)', 'vec4 round(float x) { return vec4(floor(x) + 1.0); }'),
  'ramp_byte.txt': material('texture2D(fs0, v1)', 'varying vec2 v1; uniform sampler2D fs0;', {
    texList: [rampSlot],
  }),
  'tinted_byte.txt': material(
    'texture2D(fs0, v1) * fc[0]',
    'varying vec2 v1; uniform sampler2D fs0; uniform vec4 fc[1];',
    { texList: [rampSlot], fcNum: 1, constList: [tint] },
  ),
  'red.png': picture('#ff0000'),
  'red.txt': makeRoleFile({ url: 'red.txt', texture: 'red.png' }),
};

export let view: StageView;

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
export function draw(frames = 0, on = view) {
  now += frames * Scene_data.frameTime;
  gl.viewport(0, 0, SIZE, SIZE);
  gl.clearColor(0, 0, 0, 1);
  gl.clear(gl.COLOR_BUFFER_BIT);
  on.renderSubmit();
}

let fileCount = 0;

/** The address of an effect that can be played. */
export function serve(item: EffectItem) {
  const url = `effect${fileCount++}_byte.txt`;
  files[url] = effectBytes(item);
  return url;
}

/** An effect in the middle of the stage, ready and at its start. */
export async function play(item: EffectItem) {
  const effect = start(serve(item));
  await expect.poll(() => effect.sourceData?.ready).toBe(true);
  return effect;
}

export function start(url: string) {
  const { particleManager } = view.tscene;
  const effect = particleManager.getParticleByte(url, false);
  effect.x = SIZE / 2;
  effect.z = (-SIZE / 2) * Scene_data.SCALE_Z;
  particleManager.addParticle(effect);
  return effect;
}

export function pixel(x: number, y: number) {
  const rgba = new Uint8Array(4);
  gl.readPixels(SIZE / 2 + x, SIZE / 2 + y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, rgba);
  return [...rgba.subarray(0, 3)];
}

/** Left, right, bottom and top of what has green in it, from the middle and to 2 pixels; y is up. */
export function lit() {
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

export const about = (...values: number[]) => values.map((value) => expect.closeTo(value, -0.7));
