/*
 * Plays the same crowd of effects twice, first batched and then display by display, and compares
 * the pixels and the number of draw calls. `items` describes the effect, and `own` gives each item
 * a picture, a blend mode and a place from a running number. `play` encodes it, runs it for 24
 * frames and reads the last one back. Clock and random numbers are replaced, so that a difference
 * in the pictures comes from the way of drawing.
 */
import { expect, test, vi } from 'vitest';
import { output } from '../../base/log';
import { Scene_data } from '../../base/Scene_data';
import { ParticleType, type EffectItem } from '../../files/EffectFile';
import { encodeMaterial, pictureMaterial } from '../../files/MaterialFile';
import { StageView } from '../../scene/StageView';
import { PICTURES } from '../../shaders/particles/BatchShader';
import { ball, common, curve, effectBytes, facet, ribbon, vector } from '../../testing/makeEffect';
import { picture, serveFiles } from '../../testing/memoryFiles';

const SIZE = 200;
const canvas = Object.assign(document.createElement('canvas'), { width: SIZE, height: SIZE });
const gl = canvas.getContext('webgl2', { alpha: false, stencil: true, antialias: false })!;
const host = { gl, stageWidth: SIZE, stageHeight: SIZE, countDraw: vi.fn() };
/**
 * Keeps messages out of the log and remembers them: the test ends by expecting none.
 */
const told = vi.spyOn(output, 'write').mockReturnValue();
/**
 * Milliseconds. It moves only in the frame loop of `play` and runs on from the first run into the
 * second.
 */
let now = 0;
vi.spyOn(performance, 'now').mockImplementation(() => now);

const text = (colour: string) => `precision mediump float;
uniform sampler2D fs0; uniform sampler2D fs1; uniform vec4 fc[1];
varying vec2 v0; varying vec2 v1; varying vec4 v2;
void main() { gl_FragColor = texture2D(fs0, v0) * texture2D(fs1, v1) * fc[0] * ${colour}; }`;

function material(colour: string) {
  const file = pictureMaterial(text(colour));
  const [slot] = file.texList;
  // The fields of one parameter, with the index inside their names: ('tint', 4, 0) gives
  // `paramName0`, `param0Type` 4 and `param0Index` 0.
  const parameter = (name: string, type: number, index: 0 | 1 | 2 | 3) => ({
    [`paramName${index}`]: name,
    [`param${index}Type`]: type,
    [`param${index}Index`]: 0,
  });
  const params = [0, 1, 2, 3].map((i) => parameter(i ? '' : 'tint', i ? 0 : 4, i as 0));
  return encodeMaterial({
    ...file,
    texList: [slot!, { ...slot!, id: 1, paramName: 'ramp', isParticleColor: true }],
    fcNum: 1,
    constList: [Object.assign({ id: 0, value: vector(1, 1, 1, 1) }, ...params)],
  });
}

const files: Parameters<typeof serveFiles>[0] = {
  'full_byte.txt': material('v2'),
  'cut_byte.txt': material('v2.w * step(0.0, v2.x)'),
};
/** More pictures than a draw call can choose from. */
const CARDS = PICTURES + 3;
// 77 and 360 have no common divisor, so the hues repeat only after 360 cards, and a picture bound
// to the wrong unit shows as a wrong colour.
for (let i = 0; i < CARDS; i++) files[`${i}.png`] = picture(`hsl(${i * 77} 90% 55%)`);

/**
 * Four channels of 61 values, each going evenly from the first number to the second: the second
 * channel is 0.75 at i = 30.
 */
const fading = [
  [1, 0.8],
  [1, 0.5],
  [0.9, 1],
  [0.8, 0.3],
].map(([from, to]) => Array.from({ length: 61 }, (_, i) => from! + ((to! - from!) * i) / 60));
/** Only the first go together. */
const SHARED_MODES = [0, 1, 0, 4];
const OTHER_MODES = [0, 3, 1, 2];
/**
 * Counts the calls of `own`. `play` sets it back to 0, so that both runs get the same items.
 */
let pictures = 0;

/** Common fields with the next picture, the next blend mode and a place of its own. */
function own(fields: Parameters<typeof common>[0] = {}) {
  // Number 3, for example, gets blend mode 4 and the centre (-240, 240): 3 * 37 % 90 is 21, and 3
  // * 53 % 90 is 69. Both coordinates stay between -450 and 440, so the cards overlap and a wrong
  // order would show. From `CARDS` on, the pictures are used a second time.
  const number = pictures++;
  return common({
    materialUrl: 'full.txt',
    width: 700,
    height: 700,
    alphaMode: (number < CARDS ? SHARED_MODES : OTHER_MODES)[number % 4]!,
    center: vector(((number * 37) % 90) * 10 - 450, ((number * 53) % 90) * 10 - 450),
    materialParamData: {
      materialUrl: '',
      texAry: [
        { paramName: 'main', url: `${number % CARDS}.png`, curve: null },
        { paramName: 'ramp', url: '', curve: curve(fading) },
      ],
      conAry: [{ type: 4, indexID: 0, paramName: 'tint', curve: curve(fading) }],
    },
    ...fields,
  });
}

const still = Array.from({ length: 2 }, (_, i) => ({
  qx: 0,
  qy: 0,
  qz: i * 0.3,
  qw: 1 - i * 0.05,
  x: i,
  y: 0,
  z: 0,
}));
const square = {
  vertices: [-300, -300, 0, 300, -300, 0, 300, 300, 0, -300, 300, 0],
  uvs: [0, 0, 1, 0, 1, 1, 0, 1],
};
const cloud = ball({
  totalNum: 12,
  shootSpeed: 2,
  isRandom: true,
  round: vector(600, 600, 600, 1),
  shootAngly: vector(0, 1, 0, 60),
  speed: 8,
  acceleration: -0.03,
  toscale: 0.02,
  paticleMaxScale: 2,
  addforce: vector(0, -0.1, 0),
});

/** Every kind, among cards that cover and light each other. */
const items = (): EffectItem[] => [
  ...Array.from({ length: CARDS }, () => ({ ...facet(), common: own() }) as EffectItem),
  { type: ParticleType.BALL, head: cloud, common: own({ width: 300 }) },
  { type: ParticleType.BALL, head: { ...cloud, is3Dlizi: true }, common: own({ width: 400, height: 90 }) },
  {
    type: ParticleType.MODEL_OBJ,
    head: { ...square, indices: [0, 1, 2, 2, 3, 0], maxAnimTime: 0, depthMode: 1 },
    common: own({ rotationV3d: vector(20, 30, 0) }),
  },
  { ...facet(), common: own({ center: vector(0, 0, -200), width: 1200 }) } as EffectItem,
  { type: ParticleType.FOLLOW, head: cloud, common: own({ width: 250, ziZhuanAngly: vector(1, 0, 0.1, 1) }) },
  { type: ParticleType.FOLLOW_LOCUS, head: { fenduanshu: 6 }, common: own({ width: 3000 }) },
  {
    type: ParticleType.LOCUS,
    head: ribbon(900, 150, 30, 48),
    common: own({ materialUrl: 'cut.txt', life: 100 }),
  },
  {
    type: ParticleType.BONE,
    head: {
      ...square,
      objScale: 1,
      indices: [0, 1, 2, 0, 2, 3],
      boneIds: [0, 1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0],
      boneWeights: [1, 0, 0, 0, 0.5, 0.5, 0, 0, 0, 1, 0, 0, 1, 0, 0, 0],
      posScale: 100,
      frames: [still, still.toReversed()],
    },
    common: own(),
  },
];

/** The picture of three such effects over each other after a while, and the draw calls that it took. */
async function play(url: string) {
  // The same row of numbers for each run, from seed 1. The products stay below 2 ** 53, so they
  // are exact. The rows match only as long as both ways of drawing ask for random numbers in the
  // same order.
  let seed = 1;
  vi.spyOn(Math, 'random').mockImplementation(() => (seed = (seed * 16807) % 2147483647) / 2147483647);
  pictures = 0;
  // Each run adds its effect to the shared list under its own name, before the list is served.
  files[url] = effectBytes(...items());
  serveFiles(files);
  const view = new StageView(host);
  const { particleManager } = view.tscene;
  const effects = [0, 1, 2].map((i) => {
    const effect = particleManager.getParticleByte(url, false);
    effect.rotationY = i * 20;
    particleManager.addParticle(effect);
    return effect;
  });
  await expect.poll(() => effects.every(({ sourceData }) => sourceData?.ready)).toBe(true);
  // Loading may end at different moments, so all three start over together once the last is ready.
  for (const effect of effects) effect.reset();
  for (let frame = 0; frame < 24; frame++) {
    effects.forEach((effect, i) => {
      effect.x = 70 + i * 30 + frame;
      effect.z = -(80 + i * 25) * Scene_data.SCALE_Z;
    });
    now += 17;
    gl.viewport(0, 0, SIZE, SIZE);
    gl.clearColor(0.3, 0.3, 0.3, 1);
    gl.clear(gl.COLOR_BUFFER_BIT);
    // Cleared in each frame, so that the count returned is that of the last frame alone.
    host.countDraw.mockClear();
    view.renderSubmit();
  }
  const pixels = new Uint8Array(SIZE * SIZE * 4);
  // Nothing is awaited between the last drawing and this: the context doesn't preserve its drawing
  // buffer, which may be empty once the browser has shown it.
  gl.readPixels(0, 0, SIZE, SIZE, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
  return { pixels, draws: host.countDraw.mock.calls.length };
}

test('a batch shows what drawing one display after the other does, in fewer calls', async () => {
  // The batched run has to come first, as the flag changed after it isn't set back.
  const together = await play('together_byte.txt');
  // As in a browser that has WebGL 1 only.
  Object.assign(Scene_data.context3D, { isWebGL2: false });
  const alone = await play('alone_byte.txt');
  // Counts single channels, not whole pixels. A difference of up to 3 in 255 passes as rounding.
  const differing = alone.pixels.filter((value, i) => Math.abs(value - together.pixels[i]!) > 3);
  // Of 200 * 200 * 4 = 160000 values, fewer than 160 may differ.
  expect(differing.length / alone.pixels.length).toBeLessThan(0.001);
  expect(together.draws).toBeLessThan(alone.draws / 3);
  expect(told.mock.calls).toEqual([]);
  expect(gl.getError()).toBe(gl.NO_ERROR);
});
