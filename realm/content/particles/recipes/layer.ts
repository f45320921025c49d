import type { CurveFile, ItemCommon } from '../../../../src/kv3d/files/effectCommon';
import type { EffectItem } from '../../../../src/kv3d/files/EffectFile';
import type { Vec } from '../../models/core/vec';
import { blends, materialUrl, Param, type EffectMaterial } from '../materials';
import { pictureUrl, type Picture } from '../Picture';
import { pictures } from '../pictures';
import { fade, valueAt, type Track } from '../Track';
import { frames, inUnits, NOWHERE, xyz, xyzw } from '../units';
import { keysOf, type Motion, type Timing } from './keys';

/** One item of an effect, with what it needs besides. */
export interface Layer {
  item: EffectItem;
  picture: Picture;
  material: EffectMaterial;
}

/** What a file in `effects/` exports: by name, the layers from back to front. */
export type Effects = Record<string, readonly Layer[]>;

export interface Look {
  picture: keyof typeof pictures | Picture;
  /** 0xRRGGBB over the life; white without it. */
  color?: Track;
  /** Without it, it comes fast and fades slowly, or stays at 1 if it lasts. */
  alpha?: Track;
  /** "add" without it. */
  blend?: keyof typeof blends;
  /** It is left out where the effect level is set lower than this. */
  priority?: number;
}

/** What every recipe takes. */
export interface Basics extends Look, Timing, Motion {
  /** Its place in the effect. */
  at?: Vec;
  /** A fixed turn in degrees: about x, then y, then z. */
  tilt?: Vec;
}

export const pictureOf = ({ picture }: Look) => (typeof picture === 'string' ? pictures[picture] : picture);

export const COMES_AND_GOES = fade(0.12, 0.3);

/** A colour for each of some frames. */
export function colorCurve(length: number, color: Track = 0xffffff, alpha: Track = 1): CurveFile {
  const last = typeof color === 'number' && typeof alpha === 'number' ? 0 : length;
  const channel = (track: Track, read?: (value: number) => number) =>
    Array.from({ length: last + 1 }, (_, frame) => valueAt(track, frame / length, read));
  const values = [
    ...[16, 8, 0].map((shift) => channel(color, (rgb) => ((rgb >> shift) & 255) / 255)),
    channel(alpha),
  ];
  const [x, y, z, w] = values.map(([first]) => first);
  const flat = xyzw(NOWHERE, 0);
  const items = [{ frame: 0, vec3: { x, y, z, w }, rotation: flat, rotationLeft: flat }];
  return { values, type: 4, maxFrame: last, sideType: false, speedType: false, useColorType: true, items };
}

/** The colour of a whole item over its time. */
export const tintOf = ({ time, color, alpha, lasting }: Basics) =>
  colorCurve(frames(time), color, alpha ?? (lasting ? 1 : COMES_AND_GOES));

interface Colouring {
  source: EffectMaterial['source'];
  tint?: CurveFile;
  ramp?: CurveFile;
}

/** All of a layer but its kind and head. `own` has the common fields that the kind sets in its own way. */
export function layerParts(basics: Basics, own: Partial<ItemCommon> = {}, colouring?: Colouring) {
  const { source, tint, ramp }: Colouring = colouring ?? { source: 'plain', tint: tintOf(basics) };
  const { alphaMode, output } = blends[basics.blend ?? 'add'];
  const material = { source, output };
  const picture = pictureOf(basics);
  const cells = picture.cells ?? 1;
  const common: ItemCommon = {
    keys: keysOf(basics),
    delayedTime: 0,
    width: 0,
    height: 0,
    widthFixed: basics.only === 'height',
    heightFixed: basics.only === 'width',
    originWidthScale: 0.5,
    originHeightScale: 0.5,
    eyeDistance: 0,
    alphaMode,
    uSpeed: 0,
    vSpeed: 0,
    animLine: cells,
    animRow: 1,
    animInterval: frames(basics.time) / cells,
    renderPriority: basics.priority ?? 0,
    distortion: false,
    isUV: false,
    isU: false,
    isV: false,
    // Constants start again with each life, and a card goes two frames before the end of it.
    life: frames(basics.time) + (basics.lasting ? 0 : 2),
    watchEye: false,
    ziZhuanAngly: xyzw(NOWHERE, 0),
    rotationV3d: xyz(basics.tilt ?? NOWHERE),
    center: xyzw(inUnits(basics.at ?? NOWHERE)),
    overAllScale: 1,
    materialParamData: {
      materialUrl: '',
      texAry: [
        { paramName: Param.picture, url: pictureUrl(picture), curve: null },
        ...(ramp ? [{ paramName: Param.ramp, url: '', curve: ramp }] : []),
      ],
      conAry: tint ? [{ type: 4, indexID: 0, paramName: Param.tint, curve: tint }] : [],
    },
    materialUrl: materialUrl(material),
    ...own,
  };
  return { common, picture, material };
}

/** Quads take their picture transposed; with these flags it stands upright, as it does on models. */
export const UPRIGHT = { isUV: true, isV: true };

/** One number for a square, or width and height. */
export type Size = number | readonly [number, number];

export const sizeOf = (size: Size) => (typeof size === 'number' ? ([size, size] as const) : size);
