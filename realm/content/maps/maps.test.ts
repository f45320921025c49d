/*
 * Tests the finished maps against the walk grid that is built from them, after a few checks on
 * props, on joining features to layouts and on the looks of the townspeople. Most grid checks go
 * through `seenAt`, which turns a pixel position into one of three words, so a spot can fail for
 * being hidden as well as for being blocked. The large `describe.each` runs its checks once per
 * map. Where a check needs the layout itself, it looks it up in `grounds` by `resource` and not by
 * id, because a feature's map can share the ground of another. Many checks filter for offenders
 * and expect an empty list, so a failure prints the culprits.
 */
import { describe, expect, it } from 'vitest';
import type { MapConfig } from '../../../src/world/map/MapConfigFile';
import { originalOf, players } from '../models/catalogue';
import { figureOf } from '../tables/figures';
import { gridOf } from './grids';
import type { Spot } from './ground/Field';
import { Terrain } from './ground/Terrain';
import { maps, walkGrid } from './index';
import { grounds, layouts } from './layout/layouts';
import { settle } from './Places';
import { kinds } from './props/kinds';
import { TILE } from './WalkGrid';

/**
 * Tiles lie row after row, so the index is the row times `columns` plus the column. Nothing checks
 * the bounds: an x past the right edge reads the next row, while an index past the end gives
 * undefined, which is not above 0 and so counts as 'blocked'.
 */
function seenAt({ columns, walkTypes, transparents }: MapConfig, [x, y]: Spot) {
  const at = Math.floor(y / TILE) * columns + Math.floor(x / TILE);
  return walkTypes[at] > 0 ? (transparents[at] ? 'behind' : 'open') : 'blocked';
}

// `up` is how many pixels above the foot of the prop the probe starts; it has to hit a tile that
// the prop blocks.
it.each([
  ['stall', 110],
  ['house', 200],
  ['oak', 220],
])('nobody stands on the %s, and only just behind it', (kind, up) => {
  const [x, y] = [612, 900];
  // Takes away whatever else could block or hide a tile, so that the prop alone decides the
  // result.
  const empty = {
    rises: [],
    ramps: [],
    waters: [],
    closed: [],
    scatter: [],
    layers: [{ cover: 'turf' as const }],
  };
  // The order of the spreads matters: `layouts[0]` only fills in the fields a layout must have,
  // and `empty` then overrides its terrain and scatter.
  const layout = {
    ...layouts[0],
    ...empty,
    width: 1200,
    height: 1200,
    spawn: [200, 300] as const,
    things: [{ kind, x, y }],
  };
  const grid = gridOf(layout).toConfig([]);
  expect(seenAt(grid, [x, y - up])).toBe('blocked');
  // Walks 16 tiles up the picture, towards smaller y. For the stall the first probe is at 900 -
  // 110 = 790, the spot already found blocked.
  const above = Array.from({ length: 16 }, (_, i) => seenAt(grid, [x, y - up - i * TILE]));
  // Allows at most one 'behind' tile between the blocked ones and the open ground. "blocked
  // blocked behind open open" passes; two 'behind' in a row fail, and so does anything but 'open'
  // after the first 'open'.
  expect(above.join(' ')).toMatch(/^(blocked )+(behind )?open( open)+$/);
});

it("a feature's map shares a ground but not those who live there, and its people join the others", () => {
  const [town] = layouts;
  const npc = { id: 9, name: '客', role: 'guard', at: town.spawn, dir: 0 };
  // The first feature sends a person to map 9001, which only the second one declares, so this also
  // holds `settle` to not depending on the order of features.
  const all = settle(layouts, [
    { npcs: { [town.id]: [npc], 9001: [npc] } },
    { maps: [{ id: '9001', name: '梦中', ground: town.resource }] },
  ]);
  expect(all[0].npcs).toEqual([...town.npcs, npc]);
  // `toMatchObject` compares arrays by length too, so `npcs` must hold this one person and none of
  // the town's, and there must be exactly one gate.
  expect(all.at(-1)).toMatchObject({
    id: '9001',
    resource: town.resource,
    npcs: [npc],
    gates: [{ id: 9001 }],
  });
  // People sent to a map that no layout and no feature declares must raise an error that names the
  // id, not vanish silently.
  expect(() => settle(layouts, [{ npcs: { 9001: [npc] } }])).toThrow('9001');
});

it('no two people of the town look alike, and none like a player', () => {
  const looks = maps[0]!.npcs.map(({ role }) => figureOf(role).model);
  // `indexOf` finds the first use of a look, so the filter keeps the second and later ones: a, b,
  // a leaves a.
  expect(looks.filter((look, i) => looks.indexOf(look) < i)).toEqual([]);
  // Compares what `originalOf` gives for a look, not the look itself, with the ids of the player
  // models.
  expect(looks.filter((look) => players.some(({ id }) => id === originalOf(look)))).toEqual([]);
});

describe.each(maps.map((map) => [map.name, map] as const))('%s', (_, map) => {
  it('has every person, gate and monster ground in full view, and in reach from where one arrives', () => {
    // The grid keeps only the regions of the spawn point and of jumps, so being walkable means being reachable.
    const places = [
      map.spawn,
      ...map.gates.flatMap((gate) => [gate.at, gate.arrival]),
      ...map.npcs.map((npc) => npc.at),
      ...map.monsters.map((ground) => ground.at),
    ];
    const grid = walkGrid(map);
    expect(places.filter((place) => seenAt(grid, place) !== 'open')).toEqual([]);
    // More than a fifth of all tiles must be walkable. As unreachable regions are dropped from the
    // grid, a way closed by mistake shows up here as a sudden loss of free ground.
    const free = grid.walkTypes.filter((type) => type > 0).length;
    expect(free / grid.walkTypes.length).toBeGreaterThan(0.2);
  });

  it('has a way back from wherever a jump leads, and no jump that throws one into the next', () => {
    const { pathAreas: areas, columns } = walkGrid(map);
    const areaOf = ([x, y]: Spot) => areas[Math.floor(y / TILE) * columns + Math.floor(x / TILE)];
    const { jumps = [], objects = [] } = map;
    // Each jump becomes a pair of region numbers. The way back is therefore judged by region: a
    // jump from region 2 to 5 is answered by any jump from 5 to 2, wherever it starts.
    const links = jumps.map(({ from, to }) => [areaOf(from), areaOf(to)]);
    for (const [from, to] of links) {
      expect(Math.min(from, to)).toBeGreaterThan(0);
      // Ways are planned over jumps only between different regions.
      expect(from).not.toBe(to);
      expect(links).toContainEqual([to, from]);
    }
    // Compares each landing with each take-off, that of the same jump included, so a jump of three
    // tiles or less fails as well.
    for (const { to } of jumps)
      for (const { from } of jumps)
        expect(Math.hypot(to[0] - from[0], to[1] - from[1])).toBeGreaterThan(3 * TILE);
    // Things that break must not stand in a region with a negative number, while things with
    // `room` must stand in one.
    expect(objects.filter(({ at, breaks }) => breaks && areaOf(at) < 0)).toEqual([]);
    expect(objects.filter(({ at, room }) => room && areaOf(at) >= 0)).toEqual([]);
  });

  it('puts what its layout names on dry and open ground', () => {
    // The `!` relies on each map having a ground of the same resource; otherwise the Terrain below
    // would be given undefined.
    const layout = grounds.find(({ resource }) => resource === map.resource)!;
    const terrain = new Terrain(layout);
    const lost = layout.things.filter(({ kind, x, y, z }) => {
      // A thing with its own z, such as a bridge over a cleft, does not rest on the ground, and a
      // kind without `foot` is not held to this rule.
      if (z !== undefined || !kinds[kind].foot) return false;
      const ground = terrain.height(x, y, false);
      // Ground above the roof is solid rock, and water above the ground means the thing would
      // stand in it. A layout without a roof can fail only by water.
      return ground > (layout.roof ?? Infinity) || terrain.water(x, y, ground) > ground;
    });
    expect(lost).toEqual([]);
  });

  it('has steps and slopes that nothing blocks', () => {
    const { ramps } = grounds.find(({ resource }) => resource === map.resource)!;
    const grid = walkGrid(map);
    const blocked = ramps.filter(({ from, to }) =>
      [0.25, 0.5, 0.75].some((part) => {
        // Goes a quarter, half and three quarters of the way along the middle line; the ends and
        // the sides of a ramp are not probed.
        const [x, y, z] = from.map((start, i) => start + (to[i] - start) * part);
        // The grid is laid out as the picture is seen, where height moves a point up. Halfway from
        // [100, 400, 0] to [100, 200, 80] is [100, 300, 40], which is looked up at y 260.
        return seenAt(grid, [x, y - z]) !== 'open';
      }),
    );
    expect(blocked).toEqual([]);
  });

  it('has gates that lead to a gate that leads back, and a way home unless a run ends there', () => {
    for (const gate of map.gates) {
      const target = maps.find((other) => other.id === gate.targetMap);
      const back = target?.gates.find((other) => other.id === gate.targetGate);
      // Catches a missing target map as well as a missing gate, since `target?.` gives undefined
      // for both.
      expect(back).toBeDefined();
      // Others are entered in a way of their own.
      if (layouts.some(({ id }) => id === map.id))
        expect([back!.targetMap, back!.targetGate]).toEqual([map.id, gate.id]);
    }
    // Only a map whose config names a `copyType` may do without gates.
    if (!map.config?.copyType) expect(map.gates).not.toEqual([]);
  });
});
