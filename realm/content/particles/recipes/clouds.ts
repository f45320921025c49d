import { MAX_FOLLOWERS, ParticleType } from '../../../../src/kv3d/files/EffectFile';
import { PathDirection, type BallHead } from '../../../../src/kv3d/files/effectKinds';
import { normalize, radians, scale, sub, type Vec } from '../../models/core/vec';
import type { Path } from '../shapes';
import { FRAMES_A_SECOND, frames, inUnits, NOWHERE, units, xyzw } from '../units';
import { colorCurve, COMES_AND_GOES, layerParts, pictureOf, sizeOf, UPRIGHT } from './layer';
import type { Basics, Layer, Size } from './layer';

/** Where particles are born; the sizes are radii. */
export type Source =
  | { box: Vec }
  | { sphere: number }
  | { dome: number }
  | { ring: number; height?: number }
  | { disc: number; height?: number };

/** `color` and `alpha` run over each particle's life. Speeds are by the second. */
export interface Cloud extends Omit<Basics, 'time' | 'angle' | 'spin' | 'grow' | 'swell' | 'pulse' | 'only'> {
  count: number;
  /** Of each particle, in milliseconds. */
  life: number;
  /** They are born one after the other within this time; if it lasts, evenly and again and again. */
  over?: number;
  /** It lasts, and is in full flow from its first frame. */
  warm?: boolean;
  size: Size;
  /** Each is smaller by a random share up to this. */
  vary?: number;
  /** Their scale at the end of their life. */
  growTo?: number;
  /** Their scale swings by this, once in some milliseconds. */
  twinkle?: { by: number; every: number };
  /** Each takes a random colour out of this gradient, times `color`. */
  colors?: readonly number[];
  from?: Source;
  /** They fly this way, within a cone of some degrees (below 90) around it. */
  towards?: Vec;
  cone?: number;
  /** They fly away from the middle of their source; with a negative speed towards it. */
  outwards?: boolean;
  speed?: number;
  /** Each has a random share of the speed. */
  uneven?: boolean;
  /** The share of the speed that they lose in their life. Slow ones of an `uneven` cloud turn back. */
  brake?: number;
  /** Downwards; a negative one lifts them. With three numbers a wind. */
  gravity?: number | Vec;
  /** Each begins at a random angle, and turns by up to this many degrees either way. */
  tumble?: number;
  /** "stretched" lays their width along their flight, "flat" lays them on the ground. */
  lie?: 'facing' | 'stretched' | 'flat';
}

/** A speed by the second as one by the frame; an acceleration as what is multiplied by the age's square. */
const aFrame = (perSecond: number) => perSecond / FRAMES_A_SECOND;
const bySquare = (pixels: number) => units(aFrame(aFrame(pixels))) / 2;

function shapeOf(from?: Source) {
  const shape = { isRandom: !!from, isEven: false, closeSurface: false, halfCircle: false };
  const round = (radius: number, height = 0) => xyzw(inUnits([radius, height, radius]));
  if (!from || 'box' in from) return { ...shape, round: xyzw(inUnits(from?.box ?? NOWHERE)) };
  if ('sphere' in from) return { ...shape, closeSurface: true, round: round(from.sphere) };
  if ('dome' in from) return { ...shape, closeSurface: true, halfCircle: true, round: round(from.dome) };
  if ('ring' in from)
    return { ...shape, isEven: true, closeSurface: true, round: round(from.ring, from.height) };
  return { ...shape, isEven: true, round: round(from.disc, from.height) };
}

function ballOf(cloud: Cloud, lasting: boolean): BallHead {
  const {
    count,
    towards,
    cone = 0,
    speed = 0,
    brake = 0,
    gravity = 0,
    growTo = 1,
    twinkle,
    colors = [],
  } = cloud;
  const life = frames(cloud.life);
  const pull: Vec = typeof gravity === 'number' ? [0, -gravity, 0] : gravity;
  const swing = twinkle?.by ?? 0;
  return {
    ...shapeOf(cloud.from ?? (cloud.outwards ? { sphere: 1 } : undefined)),
    totalNum: count,
    shootSpeed: (lasting ? life : frames(cloud.over ?? 0)) / count,
    isLoop: lasting,
    playSpeed: 1,
    basePositon: xyzw(NOWHERE),
    shootAngly: xyzw(normalize(towards ?? NOWHERE), cone),
    islixinAngly: cloud.outwards ?? false,
    lixinForce: xyzw(NOWHERE),
    speed: units(aFrame(speed)),
    isSendRandom: cloud.uneven ?? false,
    acceleration: (-units(aFrame(speed)) * brake) / life / 2,
    addforce: xyzw(scale(pull, bySquare(1))),
    particleRandomScale: xyzw([1, 1 - (cloud.vary ?? 0), 0]),
    toscale: (growTo - 1) / life,
    waveform: xyzw([twinkle ? (2 * Math.PI) / frames(twinkle.every) : 0, swing, 0]),
    beginScale: 0,
    paticleMaxScale: Math.max(growTo, 1) + swing,
    paticleMinScale: Math.max(Math.min(growTo, 1) - swing, 0),
    widthFixed: false,
    heightFixed: false,
    is3Dlizi: cloud.lie === 'stretched',
    facez: cloud.lie === 'flat',
    randomColors: colors.map((color, i) => ({
      color,
      alpha: 1,
      pos: (255 * i) / Math.max(colors.length - 1, 1),
    })),
    isSendAngleRandom: false,
    baseRandomAngle: 0,
    shapeType: 0,
    lockX: false,
    lockY: false,
  };
}

function cloudParts(cloud: Cloud) {
  const { life, over = 0, warm = false, tumble, color, alpha = COMES_AND_GOES, lie = 'facing' } = cloud;
  const lasting = warm || !!cloud.lasting;
  const [width, height] = sizeOf(cloud.size);
  const spin = tumble === undefined ? xyzw(NOWHERE, 0) : xyzw([2 * Math.PI, 1, aFrame(radians(tumble))], -1);
  const parts = layerParts(
    { ...cloud, lasting, time: over + life },
    {
      ...UPRIGHT,
      width: units(width),
      height: units(height),
      life: frames(life),
      delayedTime: warm ? life : 0,
      animInterval: frames(life) / (pictureOf(cloud).cells ?? 1),
      watchEye: lie === 'facing',
      ziZhuanAngly: spin,
    },
    { source: cloud.colors ? 'confetti' : 'plain', ramp: colorCurve(frames(life), color, alpha) },
  );
  return { ...parts, head: ballOf(cloud, lasting) };
}

/** A cloud of particles: sparks, smoke, rain. It moves with its effect. */
export function burst(cloud: Cloud): Layer {
  const { head, common, ...needs } = cloudParts(cloud);
  return { ...needs, item: { type: ParticleType.BALL, head, common } };
}

/** A cloud whose particles stay behind where its effect was; it doesn't turn with it. */
export function wake(cloud: Cloud): Layer {
  if (cloud.count > MAX_FOLLOWERS) throw new Error(`A wake has at most ${MAX_FOLLOWERS} particles`);
  const { head, common, ...needs } = cloudParts(cloud);
  return { ...needs, item: { type: ParticleType.FOLLOW, head, common } };
}

export interface PathCloud extends Omit<Cloud, 'from' | 'towards' | 'cone' | 'outwards'> {
  path: Path;
  /** Each is born up to this many pixels off the path. */
  scatter?: number;
  /** Where they fly: along the path without it. */
  heading?: 'random' | ((point: Vec) => Vec);
}

/** A cloud whose particles are born one after the other along a path. */
export function along(cloud: PathCloud): Layer {
  const { path, count, scatter = 0, heading } = cloud;
  const {
    head: ball,
    common,
    ...needs
  } = cloudParts({ ...cloud, from: { box: [scatter, scatter, scatter] } });
  // The engine scatters to one side only.
  ball.round.w = 2;
  ball.basePositon = xyzw(inUnits([-scatter, -scatter, -scatter]));
  const each = (vector: (moment: number) => Vec) =>
    Array.from({ length: count }, (_, i) => vector(i / count).map((value) => +value.toFixed(2))).flat();
  const head = {
    ball,
    tangentSpeed: !heading ? 1 : heading === 'random' ? PathDirection.RANDOM : PathDirection.AUTHORED,
    posAry: each((moment) => inUnits(path(moment))),
    angleAry: typeof heading === 'function' ? each((moment) => normalize(heading(path(moment)))) : [],
    tangentAry: heading ? [] : each((moment) => normalize(sub(path(moment + 1 / count), path(moment)))),
  };
  return { ...needs, item: { type: ParticleType.LOCUS_BALL, head, common } };
}
