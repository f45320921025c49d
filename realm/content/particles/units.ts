import { ITEM_UNIT } from '../../../src/kv3d/files/EffectFile';
import type { Vec } from '../models/core/vec';

// Recipes speak of pixels and milliseconds, effect files of their own units and frames.

export const FRAMES_A_SECOND = 60;

export const frames = (ms: number) => Math.round((ms * FRAMES_A_SECOND) / 1000);
export const units = (pixels: number) => pixels / ITEM_UNIT;

export const xyz = ([x, y, z]: Vec) => ({ x, y, z });
export const xyzw = ([x, y, z]: Vec, w = 1) => ({ x, y, z, w });
export const inUnits = ([x, y, z]: Vec): Vec => [units(x), units(y), units(z)];

export const NOWHERE: Vec = [0, 0, 0];
