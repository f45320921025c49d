/*
 * Holds each landscape as colours, places and two functions, one for the ground's height and one
 * for the road's line. Ground meshes, terrain weights, light and the standing of things are all
 * worked out from the same `height`, so changing it moves them together. The keys of the record
 * become the names of the scenes and their folders.
 */
import { noise2 } from '../maps/noise';
import type { ShapeName } from './shapes';

export type Rgb = readonly [number, number, number];

export interface Thing {
  shape: ShapeName;
  x: number;
  z: number;
  turn?: number;
}

/** A square of ground around the origin. */
export interface Landscape {
  height(x: number, z: number): number;
  /** The ground's pictures: what covers it, the road, what is high, what is low. */
  grounds: readonly [Rgb, Rgb, Rgb, Rgb];
  /** Of the road's middle. */
  roadZ(x: number): number;
  things: readonly Thing[];
  fire: { x: number; z: number };
  fog: Rgb;
  sun: Rgb;
  /** In so many parts it is kept too. */
  parts?: number;
}

/**
 * 1 at the middle, about 0.37 at `radius` and never quite 0, so neighbouring hills simply add up.
 */
const hill = (x: number, z: number, radius: number) => Math.exp(-(x * x + z * z) / radius ** 2);
const all = (shape: ShapeName, ...places: [number, number][]) => places.map(([x, z]) => ({ shape, x, z }));

export const landscapes: Record<string, Landscape> = {
  valley: {
    // Two hills and a hollow. The hollow is 16 deep because the low ground's picture only begins
    // to show at about -9.
    height: (x, z) =>
      46 * hill(x - 170, z - 150, 110) +
      30 * hill(x + 210, z + 170, 90) -
      16 * hill(x - 150, z + 150, 80) +
      3 * noise2(x / 60, z / 60),
    grounds: [
      [92, 132, 62],
      [166, 138, 96],
      [134, 134, 128],
      [70, 104, 112],
    ],
    roadZ: (x) => 30 * Math.sin(x / 90) - 20,
    things: [
      { shape: 'house', x: -90, z: 70 },
      { shape: 'house', x: -190, z: 40, turn: 20 },
      { shape: 'house', x: 20, z: 130, turn: -15 },
      { shape: 'tower', x: -70, z: -130 },
      ...all(
        'tree',
        [120, 60],
        [230, 90],
        [-250, 170],
        [-140, 210],
        [90, 250],
        [260, -70],
        [-230, -90],
        [40, -240],
        [-20, 240],
      ),
    ],
    fire: { x: 50, z: 40 },
    fog: [176, 198, 212],
    sun: [1, 0.95, 0.82],
  },
  dunes: {
    // The factor with `hill` is 0 at the origin and about 0.63 at 90 from it, which levels the
    // waves around the middle.
    height: (x, z) =>
      14 * Math.sin(x / 55 + 2 * noise2(x / 200, z / 150)) * (1 - hill(x, z, 90)) +
      34 * hill(x + 180, z - 170, 100),
    grounds: [
      [214, 178, 118],
      [150, 112, 78],
      [176, 104, 70],
      [120, 128, 78],
    ],
    roadZ: (x) => x * 0.3,
    things: [
      { shape: 'tower', x: 110, z: 110 },
      { shape: 'tower', x: 60, z: -140, turn: 30 },
      { shape: 'house', x: -80, z: 70, turn: 40 },
      ...all('tree', [-150, -110], [-190, -150], [220, -30]),
    ],
    fire: { x: 40, z: 50 },
    fog: [232, 196, 150],
    sun: [1, 0.84, 0.62],
    parts: 3,
  },
};
