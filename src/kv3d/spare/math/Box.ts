import { Vector3D } from '../../math/Vector3D';

/** A box along the axes, from its smallest corner on. */
export interface Box {
  readonly x: number;
  readonly y: number;
  readonly z: number;
  readonly width: number;
  readonly height: number;
  readonly depth: number;
}

/** Which way each corner lies from the first: 1 is x, 2 is y, 4 is z. */
const ways = [0, 1, 2, 4, 3, 5, 6, 7];

export function cornersOf({ x, y, z, width, height, depth }: Box) {
  return ways.map(
    (way) => new Vector3D(way & 1 ? x + width : x, way & 2 ? y + height : y, way & 4 ? z + depth : z),
  );
}

/** The twelve edges, by the places of their ends in `cornersOf`. */
export const boxEdges = /* @__PURE__ */ ways.flatMap((way, from) =>
  [1, 2, 4].filter((axis) => !(way & axis)).map((axis) => [from, ways.indexOf(way | axis)] as const),
);
