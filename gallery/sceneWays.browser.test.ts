// Who stands on each real map when the player comes there, and the ways that lead him from one to the other.
import { expect, test, vi } from 'vitest';
import { SC158_SwitchMapSchema } from '#proto/common';
import { EventEnum } from '../src/core/EventEnum';
import { Global } from '../src/core/Global';
import type { Place } from '../src/core/helpers/tiles';
import { MessageManager } from '../src/core/MessageManager';
import { MapLoader } from '../src/world/map/MapLoader';
import { MapModel } from '../src/world/map/MapModel';
import { MapProxy } from '../src/world/scene/MapProxy';
import './inWilds';
import { gather, hear, run } from './playedField';
import { listen } from './pressed';

// Undoes the mock that an import has put on the loader, so that its own code reads the maps; this
// has to come before the first `arriveOn`.
vi.mocked(MapLoader.loadMapConfig).mockRestore();
listen(() => {}, true);

const { autoPlay, entityMgr, scene, systems } = Global.model;
const { findPathSystem } = systems;
const hero = () => entityMgr.getMainChar()!;

/** The people and the gates of a map. */
const placesOn = (mapId: string): Place[] => [
  ...(scene.npcMap[mapId] ?? []).map(({ pos: [x, y] }) => ({ x: Number(x), y: Number(y) })),
  ...(scene.teleportMap[mapId] ?? []),
];

/**
 * Plays the realm's message of a change of map, then waits for two signs together: that no map is
 * loading, which can also hold before loading has begun, and that the model names the new map.
 */
async function arriveOn(mapId: string, { x, y }: Place) {
  hear(SC158_SwitchMapSchema, { mapId, point: { x, y } });
  await vi.waitFor(
    () => expect([MapProxy.instance.isLoadMap, MapModel.instance.mapID]).toEqual([false, mapId]),
    {
      timeout: 20_000,
    },
  );
  MessageManager.event(EventEnum.MAP_SEEN);
  run(100);
  autoPlay.leave();
  autoPlay.halt();
}

/**
 * Within a map this is written down as a result; between maps it marks a line to leave out.
 */
const NO_WAY = 'no way';

/** Where he turns, what he takes on the way, and how it goes on. */
function wayOf(): string {
  // Turns at 3,4 and 5,4 with one further leg of 7 and 9 give "3,4 5,4 then 7 9". With both lists
  // empty the joined text is empty too, and becomes `NO_WAY`.
  const { movePathArr, autoMapPath } = hero().moveComponent;
  const turns = movePathArr.map(({ x, y }) => `${x},${y}`);
  return [...turns, ...autoMapPath.map((leg) => `then ${leg.join(' ')}`)].join(' ') || NO_WAY;
}

function stand({ x, y }: Place) {
  findPathSystem.stopEntityMove(hero());
  hero().positionComponent.tile_x = x;
  hero().positionComponent.tile_y = y;
}

const named = ({ x, y }: Place) => `${x},${y}`;

test('on each map one meets its people, and finds the ways between them and to other maps', async () => {
  await gather();
  const lines: string[] = [];
  // With a single place the next one would be the place itself, as (0 + 1) % 1 is 0.
  const maps = Object.values(scene.mapCfgClient).filter(({ id }) => placesOn(id).length > 1);
  for (const { id, name } of maps) {
    const places = placesOn(id);
    await arriveOn(id, places[0]);
    const others = entityMgr.list.filter(({ isMain }) => !isMain).map(({ key }) => key);
    lines.push(`${name} ${id}: ${others.join(' ')}`);
    for (const [i, from] of places.entries()) {
      // Goes round: of three places 0 leads to 1, 1 to 2, and 2 back to 0.
      const to = places[(i + 1) % places.length];
      stand(from);
      findPathSystem.currMapFindPath(null, to);
      lines.push(`  from ${named(from)} to ${named(to)}: ${wayOf()}`);
    }
    for (const other of maps) {
      if (other.id === id) continue;
      // He is put back for each search, so that a way doesn't depend on the map tried before it.
      stand(places[0]);
      findPathSystem.crossMapFindPath(null, other.id);
      const way = wayOf();
      if (way !== NO_WAY) lines.push(`  to ${other.name}: ${way}`);
    }
  }
  await expect(
    `${lines.join('\n')}\n`,
    'Other ways lead over the maps. Are they meant? Then npm run accept',
  ).toMatchFileSnapshot('kept/ways.txt');
});
