/*
 * Checks painted pixels on small made-up maps. One group paints a region whole and in halves
 * through paintRegion and compares the bytes; the others call paintGround directly with covers of
 * a single flat colour, so that a pixel's colour tells which cover won. All of them share the
 * random textures and the tower built once at the top.
 */
import { expect, it } from 'vitest';
import { COVER } from '../ground/covers';
import { Layers } from '../ground/Layers';
import { Terrain } from '../ground/Terrain';
import type { Layer, MapLayout } from '../layout/MapLayout';
import { spots } from '../layout/spots';
import { bake } from '../mesh/bake';
import { Material, Mesh, paint } from '../mesh/Mesh';
import { random } from '../random';
import { moods } from './Mood';
import { paintGround } from './paintGround';
import { paintRegion } from './paintRegion';
import { Picture } from './Picture';
import { Plan } from './Plan';
import type { Stage } from './Stage';

/**
 * One seeded generator feeds the mesh and then the textures, so every run paints the same data. An
 * extra draw in between would change all textures after it.
 */
const next = random(5);
const mesh = new Mesh(next);
mesh.box(50, 50, 700, paint(Material.stone, 0x908878));
const tower = bake(mesh);
const bytes = (length: number) => Uint8Array.from({ length }, () => 60 + next() * 120);
/**
 * The tower only lends the sprite fields that are not replaced here; the rest is a square tile of
 * COVER by COVER pixels, as paintGround wraps its lookups at that size.
 */
const cover = {
  ...tower,
  width: COVER,
  height: COVER,
  color: bytes(COVER * COVER * 4),
  light: bytes(COVER * COVER * 4),
  normal: new Int8Array(COVER * COVER * 2).fill(60),
  rise: Int16Array.from({ length: COVER * COVER }, () => next() * 8),
};

/** Hills, a canal and towers whose shadows fall far: everything that reaches from one piece into the next. */
function stageOf(roof?: number): Stage {
  const layout: MapLayout = {
    id: '1',
    resource: 'qingye',
    name: '',
    width: 2048,
    height: 1024,
    spawn: [0, 0],
    gates: [],
    npcs: [],
    monsters: [],
    safe: [],
    seed: 1,
    roof,
    layers: [{ cover: 'meadow' }, { cover: 'earth', shapes: [{ line: spots('0,700 2000,500'), width: 90 }] }],
    rises: [{ shapes: [{ circle: [700, 240], radius: 190 }], z: 260, edge: 14, rough: 20 }],
    ramps: [],
    waters: [{ shapes: [{ line: spots('300,900 1400,860'), width: 160 }], z: -46, deep: 40, bank: 12 }],
    closed: [],
    things: [],
    scatter: [],
    lights: [],
    mists: [{ at: [760, 800], z: 0, radius: 200, color: 0xffffff, thick: 0.4 }],
  };
  const terrain = new Terrain(layout);
  return {
    layout,
    terrain,
    layers: new Layers(layout),
    grounds: { layers: [cover, cover], faces: { cliff: cover, bank: cover, wall: cover, cavewall: cover } },
    things: spots('150,640 420,800 500,965 900,700').map(([x, y]) => ({ sprite: tower, x, y, z: 0 })),
    lights: [{ at: [740, 700], z: 40, plane: 0, color: 0xff9040, reach: 300, power: 1 }],
    mood: moods.qingye,
  };
}

it.each([
  ['land', undefined],
  ['cave', 200],
])('paints pieces of %s that join without a seam', (_, roof) => {
  const stage = stageOf(roof);
  // The halves meet at 768 in both directions. The mist covers 560 to 960 across and 676 to 924
  // down, so both cuts run through it.
  const [left, top, size] = [512, 512, 512];
  const whole = paintRegion(stage, left, top, size, size);
  const right = paintRegion(stage, left + size / 2, top, size / 2, size);
  const lower = paintRegion(stage, left, top + size / 2, size, size / 2);
  const different = (piece: Uint8ClampedArray, x: number, y: number, width: number) => {
    let count = 0;
    for (let at = 0; at < piece.length; at++) {
      const pixel = at >> 2;
      // Finds the same pixel and channel in the whole: byte 5 of the right half is pixel 1,
      // channel 1, and lies at (1 + 256) * 4 + 1 = 1029. A difference of up to 2 passes as
      // rounding.
      const from = ((Math.floor(pixel / width) + y) * size + (pixel % width) + x) * 4 + (at & 3);
      if (Math.abs(piece[at] - whole[from]) > 2) count++;
    }
    return count;
  };
  expect([different(right, size / 2, 0, size / 2), different(lower, 0, size / 2, size)]).toEqual([0, 0]);
});

it.each([
  ['lies there whole or not at all', undefined, false],
  ['is cut where the edge may not be rough', 0, true],
])('a stone of a paved way %s', (_, rough, isCut) => {
  const stage = stageOf();
  const way = { line: spots('0,300 2000,460'), width: 150, sharp: true };
  const layout = {
    ...stage.layout,
    layers: [{ cover: 'earth' }, { cover: 'paving', shapes: [way], rough }] satisfies Layer[],
    rises: [],
    waters: [],
  };
  const plain = (light: number) => ({ ...cover, color: cover.color.slice().fill(light) });
  const stone = 32;
  // For each pixel the way to the middle of its stone, across and then down: 5 pixels into a stone
  // the entry is 11. With it, paintGround can ask once per stone whether it belongs to the way.
  const middle = Int8Array.from({ length: COVER * COVER * 2 }, (_, i) => {
    const pixel = i >> 1;
    return stone / 2 - ((i & 1 ? Math.floor(pixel / COVER) : pixel % COVER) % stone);
  });
  const picture = new Picture(0, 0, 1024, 768);
  // The plan has 8 spare rows above and below the picture, as paintGround starts its walk below
  // the last row and ends above the first.
  const plan = new Plan(new Terrain(layout), new Layers(layout), 0, -8, 1024, 784);
  paintGround(picture, plan, { layers: [plain(0), { ...plain(200), middle }], faces: stage.grounds.faces });
  // The share of paved pixels in each of the 32 by 24 stones. Bare earth is painted as exactly 0,
  // so any other value counts as paved.
  const shares = Array.from({ length: (1024 / stone) * (768 / stone) }, (_, i) => {
    const [left, top] = [(i % (1024 / stone)) * stone, Math.floor(i / (1024 / stone)) * stone];
    let paved = 0;
    for (let y = top; y < top + stone; y++)
      for (let x = left; x < left + stone; x++) if (picture.color[(y * 1024 + x) * 3]) paved++;
    return paved / stone ** 2;
  });
  // Without this, a picture with no paving at all would pass the check for whole stones.
  expect(shares.filter((share) => share > 0.99).length).toBeGreaterThan(50);
  expect(shares.some((share) => share > 0.1 && share < 0.9)).toBe(isCut);
});

it('lets a low cover run out softly over high ground, nowhere in a line', () => {
  const stage = stageOf();
  const spot = { circle: [500, 400], radius: 200 } as const;
  const layout = {
    ...stage.layout,
    layers: [{ cover: 'cavefloor' }, { cover: 'ash', shapes: [spot], soft: 50, rough: 30 }] satisfies Layer[],
    rises: [],
    waters: [],
  };
  const plain = (light: number, height: number) => ({
    ...cover,
    color: cover.color.slice().fill(light),
    rise: cover.rise.slice().fill(height),
  });
  const picture = new Picture(0, 0, 1024, 768);
  const plan = new Plan(new Terrain(layout), new Layers(layout), 0, -8, 1024, 784);
  // The floor stands 30 higher than the ash. For covers that are not laid, an ash weight of 240
  // leads by only 240 - 59 - 128 = 53, so about 15 percent of the floor still shows through.
  paintGround(picture, plan, { layers: [plain(0, 30), plain(200, 0)], faces: stage.grounds.faces });
  const light = Array.from({ length: 1024 * 768 }, (_, at) => picture.color[at * 3]);
  // The first pixel of a row counts as 0, since the value before it belongs to the far end of the
  // row above.
  const steps = light.map((value, at) => (at % 1024 ? Math.abs(value - light[at - 1]) : 0));
  // The set keeps only distinct values; spreading all 786432 into one call could exceed the limit
  // on arguments. The 200 proves that the ash shows unmixed somewhere.
  expect(Math.max(...new Set(light))).toBe(200);
  expect(Math.max(...new Set(steps))).toBeLessThan(60);
});
