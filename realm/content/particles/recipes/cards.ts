import { ParticleType } from '../../../../src/kv3d/files/EffectFile';
import { add, length, rotate, sub, type Quat, type Vec } from '../../models/core/vec';
import { plane, type Mesh } from '../shapes';
import { FRAMES_A_SECOND, frames, inUnits, NOWHERE, units, xyzw } from '../units';
import { firstScale } from './keys';
import { layerParts, pictureOf, sizeOf, UPRIGHT, type Basics, type Layer, type Size } from './layer';

const ENDLESS_SHEET = 2 ** 31;

/** A little above the ground, so that no sole flickers through it. */
const LYING = { at: [0, 1, 0], tilt: [90, 0, 0] } as const;

export interface Card extends Basics {
  size: Size;
  /** Where on it `at` lies, from the bottom left; its middle without it. */
  origin?: readonly [number, number];
  /** It turns with its effect instead of facing the viewer. */
  fixed?: boolean;
}

/** One picture that faces the viewer. A sprite sheet plays once in its time, and again if it lasts. */
export function card(options: Card): Layer {
  const { size, origin = [0.5, 0.5], fixed = false, lasting = false, only } = options;
  const [width, height] = sizeOf(size);
  const [wide, high] = firstScale(options);
  if (only && (options.tilt || !fixed))
    throw new Error('Only a card that stands fixed can grow in one direction');
  const { common, ...needs } = layerParts(options, {
    ...UPRIGHT,
    width: units(width * wide),
    height: units(height * high),
    originWidthScale: origin[0],
    originHeightScale: origin[1],
    watchEye: !fixed,
    ziZhuanAngly: xyzw([0, 0, 1]),
  });
  const maxAnimTime = lasting ? ENDLESS_SHEET : frames(options.time) - 1;
  const head = { maxAnimTime, isCycle: lasting, lockx: false, locky: false };
  return { ...needs, item: { type: ParticleType.FACET, head, common } };
}

/** A card that lies on the ground, with the picture's top forwards. */
export const ground = (options: Card) => card({ ...LYING, fixed: true, ...options });

export interface Model extends Basics {
  mesh: Mesh;
  /** Pictures a second by which its picture moves, across and down. */
  scroll?: readonly [number, number];
  /** What it spins about; y without it. */
  axis?: Vec;
  /** It faces the viewer, as long as its effect isn't turned. */
  facing?: boolean;
}

type ModelType = (typeof ParticleType)['MODEL' | 'MODEL_ANIM' | 'MODEL_OBJ'];

function meshLayer(type: ModelType, options: Model): Layer {
  const { mesh, scroll = [0, 0], axis = [0, 1, 0], facing = false } = options;
  const { common, ...needs } = layerParts(options, {
    uSpeed: -scroll[0] / FRAMES_A_SECOND,
    vSpeed: -scroll[1] / FRAMES_A_SECOND,
    watchEye: facing,
    ziZhuanAngly: xyzw(axis),
  });
  const head = {
    maxAnimTime: frames(options.time) - 1,
    vertices: verticesOf(mesh, options),
    uvs: mesh.uvs.map((value, i) => (i % 2 ? value : value / (pictureOf(options).cells ?? 1))),
    indices: mesh.indices,
    depthMode: type === ParticleType.MODEL_OBJ ? 1 : 0,
  };
  return { ...needs, item: { type, head, common } };
}

export function verticesOf({ points }: Mesh, options: Basics) {
  const scale = firstScale(options);
  return points.flatMap((point) => inUnits(point).map((value, i) => value * scale[i]));
}

/** A mesh of light: a dome, a tube. */
export const model = (options: Model) => meshLayer(ParticleType.MODEL, options);

/** A mesh that hides what is behind it, its own back too. */
export const solid = (options: Model) => meshLayer(ParticleType.MODEL_OBJ, { blend: 'cover', ...options });

/** A sprite sheet on the ground that plays once within some milliseconds, and then stays on its last cell. */
export function flipbook(options: Omit<Model, 'mesh'> & { size: Size; within?: number }): Layer {
  const mesh = plane(...sizeOf(options.size));
  const layer = meshLayer(ParticleType.MODEL_ANIM, { ...LYING, mesh, axis: [0, 0, 1], ...options });
  const { item } = layer;
  const playing = frames(options.within ?? options.time);
  item.common.animInterval = playing / item.common.animLine;
  if (item.type === ParticleType.MODEL_ANIM) item.head.maxAnimTime = playing - item.common.animInterval / 2;
  return layer;
}

/** A bone turns about a point, and is then shifted. */
export interface BonePose {
  turn: Quat;
  about?: Vec;
  shift?: Vec;
}

export interface Skinned extends Basics {
  mesh: Mesh;
  /** The two bones that move a point, and the second one's share. */
  bonesOf: (point: Vec) => readonly [first: number, second: number, share: number];
  /** All bones at a moment, from 0 to 1, of a clip that loops. */
  pose: (moment: number) => BonePose[];
  /** The clip's length in milliseconds. */
  beat: number;
}

/** A small mesh that bones move. The engine mirrors its x. */
export function skinned(options: Skinned): Layer {
  const { mesh, bonesOf, pose, beat } = options;
  const { common, ...needs } = layerParts(options);
  const count = Math.max(Math.round(frames(beat) / 2), 1);
  const [size] = firstScale(options);
  const poses = Array.from({ length: count }, (_, frame) =>
    pose(frame / count).map(({ turn, about = NOWHERE, shift = NOWHERE }) => ({
      turn,
      shift: inUnits(add(sub(about, rotate(turn, about)), shift)),
    })),
  );
  const furthest = Math.max(1, ...poses.flat().map(({ shift }) => length(shift)));
  const skin = mesh.points.map(bonesOf);
  const head = {
    objScale: 1,
    vertices: verticesOf(mesh, options),
    uvs: mesh.uvs,
    indices: mesh.indices,
    boneIds: skin.flatMap(([first, second]) => [first, second, 0, 0]),
    boneWeights: skin.flatMap(([, , share]) => [1 - share, share, 0, 0]),
    posScale: furthest * size,
    frames: poses.map((bones) =>
      bones.map(({ turn: [qx, qy, qz, qw], shift }) => {
        const [x, y, z] = shift.map((value) => value / furthest);
        return { qx, qy, qz, qw, x, y, z };
      }),
    ),
  };
  return { ...needs, item: { type: ParticleType.BONE, head, common } };
}
