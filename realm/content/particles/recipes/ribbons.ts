import { MAX_SEGMENTS, ParticleType } from '../../../../src/kv3d/files/EffectFile';
import { add, cross, dot, normalize, scale, sub, type Vec } from '../../models/core/vec';
import { surface, type Path } from '../shapes';
import { valueAt, type Track } from '../Track';
import { frames, units } from '../units';
import { verticesOf } from './cards';
import type { Timing } from './keys';
import { colorCurve, layerParts, tintOf, type Basics, type Layer, type Look } from './layer';

const SEGMENTS = 48;

/** `color` and `alpha` run over its time. */
export interface Ribbon extends Omit<Basics, 'angle' | 'spin'> {
  path: Path;
  /** From the path's start to its end. */
  width: Track;
  /** Milliseconds in which its front runs along the whole path. If it lasts, it runs again and again. */
  sweep: number;
  /** The share of the path behind the front over which it fades; 1 without it. */
  tail?: number;
  /** The front stops at the end, instead of running out. */
  hold?: boolean;
  /** What it faces: up without it, with the picture's top outwards. "viewer" holds only while nothing turns it. */
  faces?: Vec | 'viewer';
}

/** A band along a path, revealed from its start: the arc of a blade, a whirl. */
export function ribbon(options: Ribbon): Layer {
  const { path, width, sweep, tail = 1, hold = false, faces = [0, 1, 0], lasting = false } = options;
  // One number is both the tail in hundredths and the frames after which the colours start again.
  const life = Math.round(tail * 100);
  if (!lasting && life < frames(options.time))
    throw new Error('A ribbon shows for at most 1660 ms times its tail');
  const direction = (u: number) => normalize(sub(path(u + 0.001), path(u - 0.001)));
  const offset = (u: number, v: number) => (0.5 - v) * valueAt(width, u);
  const mesh = surface(SEGMENTS, 1, (u, v) => {
    if (faces === 'viewer') return path(u);
    const side = normalize(cross(faces, direction(u)));
    return add(path(u), scale(side, dot(side, path(u)) < -0.001 ? -offset(u, v) : offset(u, v)));
  });
  const sides = mesh.points.flatMap((_, i) => {
    const [u, v] = mesh.uvs.slice(i * 2, i * 2 + 2);
    return [...direction(u), units(offset(u, v))];
  });
  const softEnds: Track = [
    [0, 0],
    [0.12, 1],
    [0.9, 1],
    [0.98, 0],
  ];
  const { common, ...needs } = layerParts(
    options,
    { life, watchEye: faces === 'viewer' },
    { source: 'ribbon', ramp: colorCurve(life, 0xffffff, softEnds), tint: tintOf({ alpha: 1, ...options }) },
  );
  const head = {
    isLoop: lasting,
    isEnd: hold,
    speed: 10,
    density: frames(sweep),
    vertices: verticesOf(mesh, options),
    uvs: mesh.uvs,
    sides: faces === 'viewer' ? sides : null,
    indices: mesh.indices,
  };
  return { ...needs, item: { type: ParticleType.LOCUS, head, common } };
}

export interface Trail extends Look, Timing {
  /** The effect's scale doesn't change it. */
  width: number;
  /** The frames that it reaches back, 14 at most. */
  length?: number;
}

/** The share of its picture that the engine lays on a trail, in both directions. */
const SHOWN = 0.9;

/** A band through the places where the effect's origin has just been, with the picture's right at its head. */
export function trail(options: Trail): Layer {
  const own = { width: options.width * 100, originWidthScale: 0.5 / SHOWN, isU: true };
  const { common, ...needs } = layerParts(options, own);
  const head = { fenduanshu: Math.min(options.length ?? MAX_SEGMENTS, MAX_SEGMENTS) };
  return { ...needs, item: { type: ParticleType.FOLLOW_LOCUS, head, common } };
}
