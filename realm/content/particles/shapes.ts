import { add, mix, radians, rotate, scale, turn, type Vec } from '../models/core/vec';

// Meshes and paths for recipes, in pixels: x to the right, y up, z forwards. Angles count from z towards x.

export interface Mesh {
  points: Vec[];
  /** Two for each point; v is 0 at the picture's top. */
  uvs: number[];
  indices: number[];
}

/** A sheet of quads; u and v run from 0 to 1. */
export function surface(columns: number, rows: number, point: (u: number, v: number) => Vec): Mesh {
  const mesh: Mesh = { points: [], uvs: [], indices: [] };
  for (let row = 0; row <= rows; row++) {
    for (let column = 0; column <= columns; column++) {
      const [i, below] = [mesh.points.length, mesh.points.length + columns + 1];
      mesh.points.push(point(column / columns, row / rows));
      mesh.uvs.push(column / columns, row / rows);
      if (row < rows && column < columns) mesh.indices.push(i, i + 1, below + 1, i, below + 1, below);
    }
  }
  return mesh;
}

export const onCircle = (degrees: number, radius: number, y = 0): Vec => [
  Math.sin(radians(degrees)) * radius,
  y,
  Math.cos(radians(degrees)) * radius,
];

/** An upright rectangle around the origin. */
export const plane = (width: number, height = width) =>
  surface(1, 1, (u, v) => [(u - 0.5) * width, (0.5 - v) * height, 0]);

/** The picture goes once around it, with its top at the top. */
export const dome = (radius: number, height = radius) =>
  surface(24, 8, (u, v) =>
    onCircle(u * 360, radius * Math.sin((v * Math.PI) / 2), height * Math.cos((v * Math.PI) / 2)),
  );

export const tube = (radius: number, height: number, topRadius = radius) =>
  surface(24, 4, (u, v) => onCircle(u * 360, mix(topRadius, radius, v), height * (1 - v)));

/** A crystal of six faces that leans by some degrees towards a direction. */
export function spike(radius: number, height: number, { at = [0, 0, 0] as Vec, lean = 0, towards = 0 } = {}) {
  const tilt = turn(onCircle(towards + 90, 1), lean);
  const profile = [
    [0, 1],
    [1, 0.6],
    [0.7, 0],
  ];
  return surface(6, 2, (u, v) => {
    const [wide, high] = profile[v * 2];
    return add(at, rotate(tilt, onCircle(u * 360 + towards, radius * wide, height * high)));
  });
}

/** Several meshes as one, for one draw. */
export function joined(meshes: readonly Mesh[]): Mesh {
  const all: Mesh = { points: [], uvs: [], indices: [] };
  for (const { points, uvs, indices } of meshes) {
    all.indices.push(...indices.map((index) => index + all.points.length));
    all.points.push(...points);
    all.uvs.push(...uvs);
  }
  return all;
}

/** The point at a moment from 0 to 1. */
export type Path = (moment: number) => Vec;

export const line =
  (from: Vec, to: Vec): Path =>
  (moment) =>
    add(scale(from, 1 - moment), scale(to, moment));

/** Around the origin, from one angle to another. */
export const arc =
  (radius: number, from: number, to: number): Path =>
  (moment) =>
    onCircle(mix(from, to, moment), radius);

/** Upwards around the origin. */
export const spiral =
  ({ radius = 40, topRadius = radius, height = 100, turns = 2, from = 0 }: Spiral): Path =>
  (moment) =>
    onCircle(from + moment * turns * 360, mix(radius, topRadius, moment), moment * height);

type Spiral = Partial<Record<'radius' | 'topRadius' | 'height' | 'turns' | 'from', number>>;
