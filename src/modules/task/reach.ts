// What is near the player's character.
import { Global } from '../../core/Global';
import { getDisByPos, type Place } from '../../core/helpers/tiles';
import { BODY, placeTakenBy } from '../../world/auto/nodes/measures';
import { EntityType } from '../../world/entity/EntityType';
import type { GameEntity } from '../../world/entity/GameEntity';
import { tileOf, tilesBetween } from '../../world/entity/tileOf';
import { MapConst } from '../../world/map/MapConst';
import { MapModel } from '../../world/map/MapModel';

/** One talks and gathers from fewer tiles than this, on either axis. */
export const NPC_TALK_DISTANCE = 3;
/** The rows of the map that somebody hides. */
const HEIGHT = 5;

const tiles = (columns: number[], rows: number[]) => columns.flatMap((x) => rows.map((y) => ({ x, y })));
/**
 * Where one stands for a talk, as steps from the other's tile. Neither hides the other at his side or a little before it;
 * where walls or those who came first leave no room there, one stands behind his side, at last before or behind him.
 */
const TALK_PLACES = [
  tiles([-BODY, BODY], [0, 1, 2]),
  tiles([-BODY, BODY], [-1, -2]),
  tiles([-1, 0, 1], [BODY, -BODY]),
];

export function isWithinReach(mapId: string, { x, y }: Place): boolean {
  const { entityMgr, scene } = Global.model;
  const player = entityMgr.getMainChar();
  if (!player || mapId !== scene.currentMapID) return false;
  const own = tileOf(player);
  return Math.abs(own.x - x) < NPC_TALK_DISTANCE && Math.abs(own.y - y) < NPC_TALK_DISTANCE;
}

/**
 * The nearest tile for a talk with somebody who stands on another, with the most room from other players. Nothing where he
 * stands behind a counter, or on another map.
 */
export function placeBeside(mapId: string, { x, y }: Place): Place | undefined {
  const { entityMgr, scene } = Global.model;
  const player = entityMgr.getMainChar();
  if (!player || mapId !== scene.currentMapID) return undefined;
  const own = tileOf(player);
  const map = MapModel.instance;
  const far = (place: Place) => getDisByPos(own.x, own.y, place.x, place.y);
  let best: { place: Place; room: number } | undefined;
  for (const steps of TALK_PLACES) {
    const [next] = steps
      .map((step) => ({ x: x + step.x, y: y + step.y }))
      .filter((place) => !map.isSolid(place.x, place.y) && !map.hasBarrier(x, y, place.x, place.y))
      .filter((place) => !scene.isTeleport(place.x, place.y))
      .map((place) => ({ place, room: roomAt(place) }))
      .sort((a, b) => b.room - a.room || far(a.place) - far(b.place));
    if (next && next.room > (best?.room ?? -1)) best = next;
    if (best && best.room >= BODY) break;
  }
  return best?.place;
}

/** Where one goes who points at a tile from afar: beside whoever stands there, not into him. */
export function placeAt(tile: Place): Place {
  const { currentMapID, npcVos } = Global.model.scene;
  const isThere = ({ x, y }: Place) => Math.abs(x - tile.x) < BODY && Math.abs(y - tile.y) < BODY;
  const person = Object.values(npcVos).find(
    (npc) => npc.map === currentMapID && isThere(npc.commonData.point) && npc.isThere,
  );
  return (person && placeBeside(person.map, person.commonData.point)) ?? tile;
}

/** Where the player goes who has come to an aim, and stands inside somebody else. */
export function placeAside(mapId: string, aim: Place): Place | undefined {
  const player = Global.model.entityMgr.getMainChar();
  const room = player ? roomAt(tileOf(player)) : HEIGHT;
  const place = room < BODY ? placeBeside(mapId, aim) : undefined;
  return place && roomAt(place) > room ? place : undefined;
}

/** The rows between a place and the nearest person who stands before or behind it, or player who will. */
function roomAt({ x, y }: Place): number {
  let room = HEIGHT;
  for (const other of Global.model.entityMgr.list) {
    const place = other.entityType === EntityType.NPC ? tileOf(other) : placeTakenBy(other);
    if (place && Math.abs(place.x - x) < BODY) room = Math.min(room, Math.abs(place.y - y));
  }
  return room;
}

/** Whether the player sees a place. */
export function isInView(mapId: string, tile: Place): boolean {
  const { scene, world } = Global.model;
  if (mapId !== scene.currentMapID) return false;
  const view = world.getCameraTopRect();
  const [x, y] = [tile.x * MapConst.TILE_SIZE - view.x, tile.y * MapConst.TILE_SIZE - view.y];
  return x >= 0 && y >= 0 && x < view.width && y < view.height;
}

/** The nearest of a template that is alive. */
export function nearest(entities: readonly GameEntity[], templateId: string): GameEntity | undefined {
  const player = Global.model.entityMgr.getMainChar();
  if (!player) return undefined;
  return entities
    .filter(({ dataInfo }) => dataInfo?.templateId === templateId && !dataInfo.death)
    .sort((a, b) => tilesBetween(player, a) - tilesBetween(player, b))[0];
}

/** One that somebody else was seen working on comes last: he may have left it since. */
export function nearestGatherable(templateId: string): GameEntity | undefined {
  const all = Global.model.entityMgr.getEntityByType(EntityType.GATHER);
  const free = all.filter(({ isCanCollect }) => isCanCollect);
  return nearest(free, templateId) ?? nearest(all, templateId);
}
