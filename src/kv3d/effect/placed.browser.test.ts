// What each field of an effect's item does: where its vertices are at three moments, and where with another value.
import { expect, test, vi } from 'vitest';
import { scaleWorld } from '../base/Object3D';
import { Scene_data } from '../base/Scene_data';
import { AnimType } from '../files/effectCommon';
import { ParticleType, type EffectItem } from '../files/EffectFile';
import { Vector3D } from '../math/Vector3D';
import { draw, gl, serve, SIZE, start, view } from '../testing/effectStage';
import { ball, common, curve, key, ribbon, vector } from '../testing/makeEffect';
import { hearPlaces, newsOf, othersOf, placesInWords, type Look } from '../testing/placedVertices';
import type { CombineParticle } from './CombineParticle';

/**
 * Set up once, before the first effect is drawn. `watch` hands it a step and gets back the places
 * of what that step has drawn.
 */
const placedBy = hearPlaces(gl);

/** In steps, one after the other. */
const MOMENTS = [2, 6, 10];
/** Frames. No moment is a whole millisecond, which might be counted as one more or one less. */
const STEP = 2.3137;

const { SELF_ROTATION, AXIS_ROTATION, AXIS_MOVE, SCALE_CHANGE, SCALE_NOISE, SCALE_ANIM } = AnimType;
const turns = {
  [SELF_ROTATION]: [30, 600, 0.8, 0.0005],
  [AXIS_ROTATION]: [20, 550, vector(0.1, 0.2, 1), vector(), 0.6, 0.0004],
  [AXIS_MOVE]: [15, 500, vector(1, 0.3, 0), 3, 0.5],
};
const growing = { [SCALE_CHANGE]: [10, 400, 2, 60, 170] };
const waving = { [SCALE_NOISE]: [10, 700, 0.3, 1] };
const pulsing = { [SCALE_ANIM]: [10, -1, 1, 2, 1.5, 300, 0.7, 400] };
/**
 * The turns are the same for all items; the way of scaling is the one part that changes. `own`
 * takes the growing one unless its caller brings other keys.
 */
const keys = (scaling: Parameters<typeof key>[1]) => [
  key(2, { ...turns, ...scaling }, { [SELF_ROTATION]: 12, [AXIS_ROTATION]: 17 }),
  key(90),
];

/**
 * Four channels of 71 values, one for each frame of a life of 70 and one more. They fall by 0.35
 * in all, so even the lowest, 0.8 * 0.6 = 0.48, ends at 0.13 and none reaches zero.
 */
const fading = (from: number) =>
  curve([1, 0.9, 0.7, 0.6].map((value) => Array.from({ length: 71 }, (_, i) => from * value - i / 200)));
const materialParamData = {
  materialUrl: '',
  texAry: [{ paramName: 'main', url: '', curve: fading(1) }],
  conAry: [{ type: 4, indexID: 0, paramName: 'tint', curve: fading(0.8) }],
};

/** No two numbers are alike, so that none stands for another. */
const own = (fields: Parameters<typeof common>[0] = {}) =>
  common({
    keys: keys(growing),
    delayedTime: 40,
    width: 310,
    height: 170,
    originWidthScale: 0.3,
    originHeightScale: 0.6,
    animLine: 4,
    animRow: 3,
    animInterval: 2,
    uSpeed: 0.01,
    vSpeed: 0.02,
    life: 70,
    rotationV3d: { x: 11, y: 23, z: 31 },
    center: vector(21, 13, 8),
    overAllScale: 1.1,
    materialUrl: 'tinted.txt',
    materialParamData,
    ...fields,
  });

/**
 * Four of the items are made from this one, so a number changed here changes the snapshots of all
 * four.
 */
const cloud = ball({
  totalNum: 7,
  acceleration: 0.01,
  toscale: 0.02,
  shootSpeed: 2,
  isRandom: true,
  round: vector(90, 60, 30, 1),
  shootAngly: vector(1, 2, 0.5, 20),
  speed: 4,
  isLoop: true,
  waveform: vector(0.2, 0.3, 0, 0),
  paticleMaxScale: 2.5,
  paticleMinScale: 0.4,
  basePositon: vector(12, 7, 5),
  addforce: vector(0.02, -0.05, 0.01, 1.2),
  particleRandomScale: vector(1.4, 0.8),
  playSpeed: 1.2,
  beginScale: 4,
});

/** Its last vertex is in none of the triangles. */
const triangle = {
  vertices: [-210, -190, 5, 230, -170, 12, 40, 260, 30, 60, 250, 20],
  uvs: [0.1, 0, 1, 0.2, 0.5, 0.9, 0.4, 0.8],
  indices: [0, 1, 2],
};
/**
 * One bone in one frame. In the skinned mesh, a turn of 0.1 gives a first bone with qz 0.1 and x
 * 0.1, and a second with qz -0.1 and x 0.4, so the two pull their vertices apart.
 */
const bone = (qz: number, x: number) => ({ qx: 0.1, qy: 0.2, qz, qw: 0.9, x, y: 0.2, z: 0.3 });

const { FACET, BALL, MODEL, MODEL_ANIM, FOLLOW, FOLLOW_LOCUS, LOCUS, BONE, LOCUS_BALL } = ParticleType;
const model = { ...triangle, maxAnimTime: 16, depthMode: 0 };

/**
 * The names serve as titles of the tests and, with hyphens for spaces, as names of the snapshot
 * files: renaming an item leaves its old snapshot behind.
 */
const items: Readonly<Record<string, EffectItem>> = {
  card: { type: FACET, head: { maxAnimTime: 30, isCycle: true, lockx: false, locky: false }, common: own() },
  'spinning card': {
    type: FACET,
    head: { maxAnimTime: 30, isCycle: true, lockx: false, locky: false },
    common: own({ keys: keys(waving), watchEye: false, ziZhuanAngly: vector(0.2, 0.3, 1) }),
  },
  model: {
    type: MODEL,
    head: model,
    common: own({ keys: keys(pulsing), watchEye: false, ziZhuanAngly: vector(0.2, 1, 0.4) }),
  },
  'animated model': { type: MODEL_ANIM, head: model, common: own() },
  cloud: { type: BALL, head: cloud, common: own({ ziZhuanAngly: vector(10, 0, 2, 0) }) },
  'cloud along its flight': { type: BALL, head: { ...cloud, is3Dlizi: true }, common: own() },
  'cloud on a path': {
    type: LOCUS_BALL,
    head: {
      tangentSpeed: 1,
      posAry: Array.from({ length: 33 }, (_, i) => i * 9),
      angleAry: Array.from({ length: 33 }, (_, i) => (i % 4) * 20),
      tangentAry: Array.from({ length: 33 }, (_, i) => (i % 3) - 0.5),
      ball: cloud,
    },
    common: own(),
  },
  followers: { type: FOLLOW, head: cloud, common: own() },
  trail: { type: FOLLOW_LOCUS, head: { fenduanshu: 6 }, common: own() },
  ribbon: { type: LOCUS, head: ribbon(900, 150, 8), common: own() },
  'skinned mesh': {
    type: BONE,
    head: {
      ...triangle,
      objScale: 1.3,
      boneIds: [0, 1, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0],
      boneWeights: [0.7, 0.3, 0, 0, 1, 0, 0, 0, 0.4, 0.6, 0, 0, 1, 0, 0, 0],
      posScale: 110,
      frames: [0.1, 0.2, 0.4, 0.5].map((turn) => [bone(turn, turn), bone(-turn, 0.5 - turn)]),
    },
    common: own(),
  },
};

/** Their common fields do what those of a model or a cloud do. */
const ALIKE = ['animated model', 'cloud along its flight', 'cloud on a path', 'followers'];

const vector3 = (x: number, y: number, z: number) => new Vector3D(x, y, z);

/** What else can be asked of an effect, whatever it is made of. */
const places: Readonly<Record<string, (effect: CombineParticle) => void>> = {
  turned: (effect) => Object.assign(effect, { rotationX: 20, rotationY: 35, rotationZ: 50 }),
  scaled: (effect) => Object.assign(effect, { scaleX: 1.2, scaleY: 0.7, scaleZ: 1.6 }),
  grown: (effect) => void (effect.growth = 1.7),
  'in a group': (effect) => effect.setGroup(vector3(9, 5, 3), vector3(20, 35, 50), vector3(1.2, 0.7, 1.6)),
  'in a larger world': () => scaleWorld.setTo(1.1, 1.2, 1.3),
  'on a socket that turns': (effect) => {
    // Lives as long as the binding: each question for the socket turns it by 5 more, so the first
    // answer is 25 and the second 30. How often it is asked therefore shows in the snapshot too.
    let turn = 20;
    effect.bindSocket = 'hand';
    effect.bindTarget = {
      visible: true,
      inView: true,
      getIsShadow: () => false,
      getSocket(name, target) {
        target.compose(
          vector3(SIZE / 2 + name.length, 7, effect.z),
          vector3((turn += 5), 35, 50),
          vector3(1.2, 0.7, 1.6),
        );
      },
    };
  },
};

/** How it looks at each moment, while it moves on. */
function watch(effect: CombineParticle): Look[] {
  // The effect is on the stage only from here to the end of this function, so that what is heard
  // comes from it alone.
  const { particleManager } = view.tscene;
  particleManager.addParticle(effect);
  effect.setPos(SIZE / 2, 0, (-SIZE / 2) * Scene_data.SCALE_Z);
  effect.reset();
  // Moves first and draws then, so each drawing has a new place: 18 units from the start by the
  // last moment.
  const step = () => {
    effect.x += 1;
    draw(STEP);
  };
  // The moments add up, as each goes on from the one before: they fall after 2, 8 and 18 steps, or
  // about 4.6, 18.5 and 41.6 frames. All steps but the last of each moment pass unheard.
  const looks = MOMENTS.map((steps) => {
    for (let i = 1; i < steps; i++) step();
    return placesInWords(placedBy(step), SIZE);
  });
  particleManager.removeParticle(effect);
  // This scale is shared by whatever is drawn. Without setting it back, the larger world would
  // stay for the effects watched after it.
  scaleWorld.setTo(1, 1, 1);
  return looks;
}

/** Takes what it is made of now: all clouds draw the same numbers. */
function ready(item: EffectItem): CombineParticle {
  let seed = 1;
  vi.spyOn(Math, 'random').mockImplementation(() => (seed = (seed * 16807) % 2147483647) / 2147483647);
  const effect = start(serve(item));
  // Loading goes on without a place on the stage; `watch` adds the effect again when its turn
  // comes.
  view.tscene.particleManager.removeParticle(effect);
  return effect;
}

test.for(Object.entries(items))('what each field of a %s does', async ([name, item]) => {
  // Pairs of words that name a change and the item with that change. For the items that are alike,
  // the common fields are left out, as the model and the cloud cover them.
  const others = [...othersOf(item)].filter(([words]) =>
    (ALIKE.includes(name) ? /^head/ : /^(head|common)/).test(words),
  );
  // The first brings the material, so that all others have it at once.
  const first = ready(item);
  await expect.poll(() => first.sourceData?.ready).toBe(true);
  // The unchanged item comes first, so the effect at i + 1 belongs to `others[i]`.
  const effects = [item, ...others.map(([, other]) => other)].map(ready);
  // The acts are only kept here. They run later, each just before its effect is watched, because
  // one of them changes the world for everything.
  const put = Object.entries(places).map(([words, act]) => [words, act, ready(item)] as const);
  await expect
    .poll(() =>
      [...effects, ...put.map(([, , effect]) => effect)].every(({ sourceData }) => sourceData?.ready),
    )
    .toBe(true);
  // Watched strictly one after the other, as they share the stage and the clock.
  const [usual, ...looks] = effects.map(watch);
  // A line for each moment of the unchanged item, opening with its number from `MOMENTS`; the
  // changes found are added below.
  const lines = usual!.map(
    (look, at) => `${MOMENTS[at]}: ${[...look].map(([what, values]) => `${what} ${values}`).join(', ')}`,
  );
  // A change without news leaves no line, so a field that does nothing is missing from the
  // snapshot.
  const note = (words: string, news: string) => void (news && lines.push(`${words}: ${news}`));
  looks.forEach((look, i) => note(others[i]![0], newsOf(look, usual!)));
  for (const [words, act, effect] of put) {
    // Has to come before `watch`, which draws the effect at once and sets the world's scale back
    // at its end.
    act(effect);
    note(words, newsOf(watch(effect), usual!));
  }
  await expect(
    `${lines.join('\n')}\n`,
    'An effect stands otherwise. Is it meant? Then npm run accept',
  ).toMatchFileSnapshot(`../../../gallery/placed/${name.replaceAll(' ', '-')}.txt`);
});
