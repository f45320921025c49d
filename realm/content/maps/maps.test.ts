import { describe, expect, it } from 'vitest';
import type { Spot } from './ground/Field';
import { Terrain } from './ground/Terrain';
import { isWalkable, maps, walkGrid } from './index';
import { layouts } from './layout/layouts';
import { kinds } from './props/kinds';
import { TILE } from './WalkGrid';

describe.each(maps.map((map) => [map.name, map] as const))('%s', (_, map) => {
  it('lets every person, gate and monster ground be reached from where one arrives', () => {
    // The grid keeps only the regions of the spawn point and of jumps, so being walkable means being reachable.
    const places = [
      map.spawn,
      ...map.gates.flatMap((gate) => [gate.at, gate.arrival]),
      ...map.npcs.map((npc) => npc.at),
      ...map.monsters.map((ground) => ground.at),
    ];
    expect(places.filter(([x, y]) => !isWalkable(map.id, x, y))).toEqual([]);
    const grid = walkGrid(map.id);
    const free = grid.types.filter((type) => type > 0).length;
    expect(free / grid.types.length).toBeGreaterThan(0.2);
  });

  it('has a way back from wherever a jump leads, and no jump that throws one into the next', () => {
    const { areas, columns } = walkGrid(map.id);
    const areaOf = ([x, y]: Spot) => areas[Math.floor(y / TILE) * columns + Math.floor(x / TILE)];
    const { jumps = [], objects = [] } = map;
    const links = jumps.map(({ from, to }) => [areaOf(from), areaOf(to)]);
    for (const [from, to] of links) {
      expect(Math.min(from, to)).toBeGreaterThan(0);
      // Ways are planned over jumps only between different regions.
      expect(from).not.toBe(to);
      expect(links).toContainEqual([to, from]);
    }
    for (const { to } of jumps)
      for (const { from } of jumps)
        expect(Math.hypot(to[0] - from[0], to[1] - from[1])).toBeGreaterThan(3 * TILE);
    expect(objects.filter(({ at, breaks }) => breaks && areaOf(at) < 0)).toEqual([]);
  });

  it('puts what its layout names on dry and open ground', () => {
    const layout = layouts.find(({ resource }) => resource === map.resource)!;
    const terrain = new Terrain(layout);
    const lost = layout.things.filter(({ kind, x, y, z }) => {
      if (z !== undefined || !kinds[kind].foot) return false;
      const ground = terrain.height(x, y, false);
      return ground > (layout.roof ?? Infinity) || terrain.water(x, y, ground) > ground;
    });
    expect(lost).toEqual([]);
  });

  it('has gates that lead to a gate that leads back', () => {
    for (const gate of map.gates) {
      const target = maps.find((other) => other.id === gate.targetMap);
      const back = target?.gates.find((other) => other.id === gate.targetGate);
      expect([back?.targetMap, back?.targetGate]).toEqual([map.id, gate.id]);
    }
  });
});
