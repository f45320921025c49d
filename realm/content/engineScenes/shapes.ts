import { encodeObj } from '../../../src/kv3d/files/ObjFile';
import { normalsOf } from '../../../src/kv3d/spare/res/completeMesh';

/** The quarters of the buildings' picture. */
const [PLASTER, TILES, BARK, LEAVES] = [0, 1, 2, 3];

/** An upright cone or prism: its radius and height below, and above. */
type Storey = readonly [quarter: number, lowRadius: number, lowY: number, highRadius: number, highY: number];

export interface Shape {
  sides: number;
  storeys: readonly Storey[];
}

/** They reach below the ground, so that a slope shows no gap. */
export const shapes = {
  house: {
    sides: 4,
    storeys: [
      [PLASTER, 38, -12, 38, 40],
      [TILES, 56, 36, 26, 54],
      [TILES, 26, 54, 0, 74],
    ],
  },
  tower: {
    sides: 6,
    storeys: [
      ...[0, 1, 2, 3].flatMap((floor): Storey[] => {
        const [radius, y] = [28 - floor * 4, floor * 44];
        return [
          [PLASTER, radius, y - 12, radius, y + 32],
          [TILES, radius + 16, y + 28, radius - 5, y + 42],
        ];
      }),
      [TILES, 11, 174, 0, 200],
    ],
  },
  tree: {
    sides: 7,
    storeys: [
      [BARK, 5, -12, 4, 26],
      [LEAVES, 26, 20, 9, 50],
      [LEAVES, 19, 44, 0, 84],
    ],
  },
} satisfies Record<string, Shape>;
export type ShapeName = keyof typeof shapes;

export const radiusOf = ({ storeys }: Shape) => Math.max(...storeys.map(([, radius]) => radius));
export const heightOf = ({ storeys }: Shape) => storeys.at(-1)![4];

/** In the layout with lists, which alone keeps normals. */
export function shapeFile(name: ShapeName) {
  const { sides, storeys }: Shape = shapes[name];
  const [vertices, uvs, indices]: number[][] = [[], [], []];
  for (const [quarter, lowRadius, lowY, highRadius, highY] of storeys) {
    for (let side = 0; side < sides; side++) {
      indices.push(...[0, 1, 2, 0, 2, 3].map((corner) => vertices.length / 3 + corner));
      for (const [along, up] of [
        [0, 0],
        [0, 1],
        [1, 1],
        [1, 0],
      ]) {
        const angle = ((side + along + 0.5) / sides) * 2 * Math.PI;
        // A tip keeps a little width, or its triangle would have no normal.
        const radius = up ? Math.max(highRadius, 0.1) : lowRadius;
        vertices.push(Math.cos(angle) * radius, up ? highY : lowY, Math.sin(angle) * radius);
        uvs.push((quarter % 2) / 2 + 0.02 + along * 0.46, (quarter >> 1) / 2 + 0.48 - up * 0.46);
      }
    }
  }
  const lists = {
    vertices,
    uvs,
    lightuvs: [],
    normals: normalsOf(vertices, indices),
    tangents: [],
    bitangents: [],
  };
  return encodeObj({ version: 19, name, lists, indices: Uint16Array.from(indices), collisions: [] });
}

/** A square of ground from the origin on, in the interleaved layout. */
export function groundFile(side: number, steps: number, height: (x: number, z: number) => number) {
  const [vertices, indices]: number[][] = [[], []];
  for (let row = 0; row <= steps; row++) {
    for (let column = 0; column <= steps; column++) {
      const [u, v, at] = [column / steps, row / steps, row * (steps + 1) + column];
      vertices.push(u * side, height(u * side, v * side), v * side, u, v);
      if (row < steps && column < steps)
        indices.push(at, at + steps + 1, at + 1, at + 1, at + steps + 1, at + steps + 2);
    }
  }
  return encodeObj({
    version: 37,
    name: 'ground',
    vertices: Float32Array.from(vertices),
    indices: Uint16Array.from(indices),
    collisions: [],
  });
}
