// A landscape as the numbers of a scene file: its grid, terrain, light, probes and boxes.
import {
  LeafType,
  type AstarDataMesh,
  type ProbeArea,
  type QuadTreeData,
  type TerrainTile,
} from '../../../src/kv3d/spare/files/SceneFile';
import type { Box } from '../../../src/kv3d/spare/math/Box';
import { noise2 } from '../maps/noise';
import type { Landscape, Rgb } from './landscapes';
import { shaded } from './pictures';
import { heightOf, radiusOf, shapes, type Shape } from './shapes';

/** The ground is two tiles by two. */
export const TILE = 320;
/**
 * In the order (-320, -320), (-320, 0), (0, -320), (0, 0). The index here is the tile's id, in the
 * tree below as in the scene's meshes and light pictures, so a new order renumbers them all.
 */
export const tileCorners = [-TILE, 0].flatMap((x) => [-TILE, 0].map((z) => ({ x, z })));
/**
 * Points from the ground to the sun, with a length of 1 but for rounding. `sunlight` relies on
 * that, as it divides by the length of the ground's normal alone.
 */
export const SUN = { x: -0.5, y: 0.74, z: -0.45 };
const CELL = 10;
const TEXELS = 64;
const PROBES_APART = 80;
const FIRE_LIGHT = { reach: 70, colour: [1.6, 0.7, 0.1] };

const upTo = <T>(count: number, make: (i: number) => T) => Array.from({ length: count }, (_, i) => make(i));
const clamp = (value: number) => Math.min(Math.max(value, 0), 1);

export function walkGrid({ things, height }: Landscape): AstarDataMesh {
  const side = (2 * TILE) / CELL;
  // Row 0 lies at the greatest z and column 0 at the least x: of the 64 by 64 cells, the first is
  // measured at its middle, (-315, 315).
  const rows = (value: (x: number, z: number) => number) =>
    upTo(side, (row) =>
      upTo(side, (column) => value(-TILE + (column + 0.5) * CELL, TILE - (row + 0.5) * CELL)),
    );
  // Only the foot of the lowest storey blocks the way, with one cell to spare: 38 + 10 = 48 around
  // a house, though its roof reaches out to 56.
  const isTaken = (x: number, z: number) =>
    things.some((thing) => Math.hypot(x - thing.x, z - thing.z) < shapes[thing.shape].storeys[0][1] + CELL);
  // Closes the two outermost cells on each side, with middles at 315 and 305; the next, at 295,
  // stays open.
  const isEdge = (x: number, z: number) => Math.max(Math.abs(x), Math.abs(z)) > TILE - 2 * CELL;
  return {
    midu: CELL,
    aPos: { x: -TILE, y: 0, z: -TILE },
    width: side,
    height: side,
    astarItem: rows((x, z) => Number(!isTaken(x, z) && !isEdge(x, z))),
    jumpItem: rows(() => 0),
    // The engine takes each height to lie one cell before its own, along both axes.
    heightItem: rows((x, z) => height(x - CELL, z - CELL)),
  };
}

/** What is high and what is low never meet, so the third picture changes where it has no weight. */
export function terrainTile({ height, roadZ }: Landscape, corner: { x: number; z: number }): TerrainTile {
  const texels = upTo(TEXELS, (i) =>
    upTo(TEXELS, (j) => {
      const [x, z] = [corner.x + ((i + 0.5) / TEXELS) * TILE, corner.z + ((j + 0.5) / TEXELS) * TILE];
      const [y, fray] = [height(x, z), 5 * noise2(x / 14, z / 14)];
      // Without fray, the road has its full weight up to 10 from its middle and none from 20 on.
      const road = clamp((20 + fray - Math.abs(z - roadZ(x))) / 10);
      // Without fray, high ground fades in between 24 and 36 and low ground between -9 and -14.
      // The road takes its share first, so the weights never add up to more than 1.
      const third = (1 - road) * clamp(y > 4 ? (y + fray - 24) / 12 : (fray - y - 9) / 5);
      // The first number tells whether the third picture is the high or the low one. Its weight is
      // not stored, being what the other two leave of 255. Rounding one and flooring the other
      // keeps their sum within 255: two halves give 128 and 127. The 128 taken off fits them into
      // signed bytes.
      return [y > 4 ? 0 : 1, Math.round((1 - road - third) * 255) - 128, Math.floor(road * 255) - 128];
    }),
  );
  return { ...corner, y: corner.z, width: TEXELS, height: TEXELS, texels: Int8Array.from(texels.flat(2)) };
}

/**
 * `y` counts from the thing's foot. Where storeys overlap, the widest counts: at 38 a house has a
 * wall of 38 and a roof of about 52.7. Zero means that nothing is there.
 */
function radiusAt({ storeys }: Shape, y: number) {
  const radii = storeys.map(([, low, lowY, high, highY]) =>
    y < lowY || y > highY ? 0 : low + ((high - low) * (y - lowY)) / (highY - lowY),
  );
  return Math.max(...radii);
}

/** How much of the sun a point of the ground gets, from 0 to 1. */
function sunlight({ height, things }: Landscape, x: number, z: number) {
  // The ground's normal is (-east, 1, -north), so level ground faces the sun by `SUN.y`, 0.74.
  const [east, north] = [height(x + 1, z) - height(x, z), height(x, z + 1) - height(x, z)];
  const facing = clamp((SUN.y - east * SUN.x - north * SUN.z) / Math.hypot(east, north, 1));
  let free = 1;
  for (const thing of things) {
    // Where the line to the sun passes the thing's axis.
    const way = Math.max(((thing.x - x) * SUN.x + (thing.z - z) * SUN.z) / (SUN.x ** 2 + SUN.z ** 2), 0);
    const radius = radiusAt(shapes[thing.shape], way * SUN.y);
    const beside = Math.hypot(x + way * SUN.x - thing.x, z + way * SUN.z - thing.z);
    if (radius) free = Math.min(free, clamp((beside - radius * 0.8) / 6));
  }
  // The darkest shadow decides and shadows do not add up. Each is full within 0.8 of the thing's
  // radius and gone 6 units further out.
  return facing * free;
}

/** 128 leaves the ground as its pictures have it. */
export function lightAt(landscape: Landscape, x: number, z: number): Rgb {
  // Full shade gives 64, 68, 80, dark and bluish; ground in the valley that faces the sun squarely
  // gets 164, 163, 162.
  const [red, green, blue] = shaded(landscape.sun, 100 * sunlight(landscape, x, z));
  return [64 + red, 68 + green, 80 + blue];
}

/** Only the first coefficient, the light from all sides alike: the sun where it shines, and the fire. */
export function probeArea(landscape: Landscape): ProbeArea {
  // Nine to a side, one more than the gaps of 80, so that both edges have probes.
  const count = (2 * TILE) / PROBES_APART + 1;
  // Three layers start from here, at heights -80, 0 and 80. The height is only recorded: probes
  // above each other get the same light.
  const origin = { x: -TILE, y: -PROBES_APART, z: -TILE };
  const probe = (x: number, z: number, y: number) => {
    const [worldX, worldZ] = [origin.x + x, origin.z + z];
    const glow = Math.exp(
      -((Math.hypot(worldX - landscape.fire.x, worldZ - landscape.fire.z) / FIRE_LIGHT.reach) ** 2),
    );
    const [red, green, blue] = lightAt(landscape, worldX, worldZ).map((part, i) =>
      Number((part / 80 + glow * FIRE_LIGHT.colour[i]).toFixed(2)),
    );
    return {
      x,
      y,
      z,
      resultSHVec: upTo(9, (k) => (k ? { x: 0, y: 0, z: 0 } : { x: red, y: green, z: blue })),
    };
  };
  return {
    postion: origin,
    cubeVec: { x: count, y: 3, z: count },
    betweenNum: PROBES_APART,
    posItem: upTo(count, (i) =>
      upTo(count, (j) => upTo(3, (k) => probe(i * PROBES_APART, j * PROBES_APART, k * PROBES_APART))),
    ),
  };
}

/**
 * Needs at least one box, as the least of none is Infinity. `quadTree` keeps to this, since each
 * node has its ground.
 */
function around(boxes: readonly Box[]): Box {
  const [x, y, z] = (['x', 'y', 'z'] as const).map((axis) => Math.min(...boxes.map((box) => box[axis])));
  const most = (end: (box: Box) => number) => Math.max(...boxes.map(end));
  return {
    x,
    y,
    z,
    width: most((box) => box.x + box.width) - x,
    height: most((box) => box.y + box.height) - y,
    depth: most((box) => box.z + box.depth) - z,
  };
}

/** A node for each tile, with all that stands on it. */
export function quadTree({ things, fire, height }: Landscape): QuadTreeData {
  const upright = (x: number, z: number, radius: number, tall: number) => {
    return {
      x: x - radius,
      y: height(x, z),
      z: z - radius,
      width: 2 * radius,
      height: tall,
      depth: 2 * radius,
    };
  };
  // A thing's id is its index in `things`, which the scene file also gives to its building items;
  // both must come from the same list in the same order.
  const standing = [
    ...things.map(({ shape, x, z }, id) => ({
      ...upright(x, z, radiusOf(shapes[shape]), heightOf(shapes[shape])),
      type: LeafType.BUILDING,
      id,
    })),
    { ...upright(fire.x, fire.z, 20, 50), type: LeafType.EFFECT, id: 0 },
  ];
  const sun = tileCorners.map(({ x, z }, id) => {
    // The middle of the box decides, so a thing belongs to one tile even if it reaches over the
    // border. The house at x = 20 with radius 56 reaches -36, and `around` widens its node to
    // match.
    const isHere = (box: Box) => box.x + box.width / 2 < 0 === x < 0 && box.z + box.depth / 2 < 0 === z < 0;
    const ground = { x, y: -20, z, width: TILE, height: 70, depth: TILE, type: LeafType.GROUND, id };
    const data = [ground, ...standing.filter(isHere)];
    return { ...around(data), data };
  });
  return { ...around(sun), sun };
}
