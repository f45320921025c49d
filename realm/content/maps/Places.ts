import type { Spot } from './ground/Field';
import type { Gate, MapFacts, MonsterGround, Npc } from './layout/MapLayout';

/** A map with an id of its own on the painting, the walk grid, the jumps and the safe places of another. */
export interface SharedMap extends Partial<
  Pick<MapFacts, 'spawn' | 'gates' | 'npcs' | 'monsters' | 'objects' | 'music' | 'config' | 'rules'>
> {
  id: string;
  name: string;
  /** The `resource` of a painted map: "xishan", "qingye", "youdong", "dreamWild", "dreamCave"; for a dungeon see `copyMap`. */
  ground: string;
}

/** What a feature adds to the world. A file in places/ exports one as its default. */
export interface Places {
  maps?: SharedMap[];
  /** On maps of others, by the map's id. */
  gates?: Record<string, Gate[]>;
  npcs?: Record<string, Npc[]>;
  monsters?: Record<string, MonsterGround[]>;
}

/** A task leads over gates: who is on a map without a run to leave has to find one. */
function wayOut(id: number, { gates, spawn }: MapFacts, town: MapFacts): Gate {
  const [x, y] = spawn;
  const beside: Spot = [x - 260, y + 90];
  const home = { at: beside, arrival: spawn, targetMap: town.id, targetGate: town.gates[0].id };
  return { ...(gates[0] ?? home), id };
}

/** The painted maps first, then those of the features, each with all who live on it. */
export function settle(painted: readonly MapFacts[], additions: Places[], grounds = painted): MapFacts[] {
  const shared = additions
    .flatMap(({ maps = [] }) => maps)
    .map(({ ground, ...own }): MapFacts => {
      const base = grounds.find(({ resource }) => resource === ground);
      if (!base) throw new Error(`Map ${own.id} lies on "${ground}", which nobody paints`);
      const { resource, width, height, spawn, safe, jumps } = base;
      const gates = own.config?.copyType ? [] : [wayOut(Number(own.id), base, painted[0])];
      return { resource, width, height, spawn, safe, jumps, gates, npcs: [], monsters: [], ...own };
    });
  const all = [...painted, ...shared];
  for (const { gates, npcs, monsters } of additions)
    for (const id of Object.keys({ ...gates, ...npcs, ...monsters }))
      if (!all.some((map) => map.id === id))
        throw new Error(`Somebody is to live on map ${id}, which isn't there`);
  return all.map((map) => ({
    ...map,
    gates: [...map.gates, ...additions.flatMap(({ gates }) => gates?.[map.id] ?? [])],
    npcs: [...map.npcs, ...additions.flatMap(({ npcs }) => npcs?.[map.id] ?? [])],
    monsters: [...map.monsters, ...additions.flatMap(({ monsters }) => monsters?.[map.id] ?? [])],
  }));
}
