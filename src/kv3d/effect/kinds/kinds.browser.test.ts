/*
 * Plays effect items of the various kinds and checks on the drawn pixels where they appear and
 * what they show. A test starts an item, moves or turns its effect, lets frames pass with `draw`,
 * and then compares the box of lit pixels or the colour of one. Time adds up over the draws of a
 * test, so their order and lengths matter. A box lists its horizontal bounds before its vertical
 * ones, and a card of width 600 spans -30 to 30 in it.
 */
import { expect, test } from 'vitest';
import { scaleWorld } from '../../base/Object3D';
import { Scene_data } from '../../base/Scene_data';
import { AnimType } from '../../files/effectCommon';
import { ParticleType, type EffectItem } from '../../files/EffectFile';
import type { BallHead } from '../../files/effectKinds';
import { about, draw, lit, pixel, play, start, view } from '../../testing/effectStage';
import { ball, common, facet, key, ribbon, vector } from '../../testing/makeEffect';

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
  // The level is put back before the check, because a failed expectation throws and would leave it
  // lowered for the tests that follow.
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
  // A card of 60 by 20 spun by 30 degrees measures 60 × cos 30 + 20 × sin 30 = 62 by 60 × sin 30 +
  // 20 × cos 30 = 47. Had the 90 degrees of its carrying turned it too, the two would be swapped.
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
  // The pixel's centre, 9.5, lies half a unit from the card's edge at 10, which is 0.025 of the
  // picture: 6 of 255, and 249 from the other side.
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
  // With one and the same uv at all corners, the whole triangle shows the start of a single cell
  // of the sheet.
  const head = { maxAnimTime: 16, vertices, uvs: Array(6).fill(0.002), indices: [0, 1, 2], depthMode: 0 };
  await play({
    type,
    head,
    common: common({ materialUrl: 'uv.txt', animLine: 4, animRow: 2, animInterval: 3 }),
  });
  draw(25);
  // A plain model is at step floor(25 / 3) = 8, which wraps to cell 0 of 8. The animated one stops
  // at frame 16, so it holds cell 5: column 1 of 4 and row 1 of 2, hence 64 and 128.
  expect(pixel(0, 0)).toEqual(about(u!, v!, 0));
});

// A speed of 10 covers one unit a frame. After 20 frames that makes 20, and the push adds another
// 20; at double play speed the age of 40 gives the same 40. Growth of 0.1 over 30 frames would
// pass the bound of 2, so the height only doubles while the fixed width stays.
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
  // The front has covered a quarter of the 80 units after 10 frames. At ten times that it is past
  // the end, and the whole ribbon stays lit.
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
  // At double speed 28 frames count as 56, still within the first life, so the move doesn't show.
  // Four more make 64, and the next life begins at the new place.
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
  // Four segments have five cross-sections. After the last step, which is at rest, they lie at 60,
  // 60, 50, 40 and 30, so the older places are gone from the box.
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
  // Halving the position makes up for the doubled scale, so the effect stays where it was. The
  // later move by 10 then counts as 20, which the follower, born before it, doesn't share.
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
  // The clip has reached its last frame, whose x of 1 becomes 400 by `posScale`. Mirrored, that is
  // -40, and the mesh reaches 10 further; `objScale` leaves no mark.
  expect(lit()).toEqual(about(-50, -40, 0, 28));
});
