import { Global } from '../../core/Global';
import { MapModel } from '../map/MapModel';
import type { Waypoint } from './Waypoint';

/** Maps of a function of their own, such as dungeons, are no part of the way between ordinary maps. */
const ORDINARY = 0;
const OPEN_TO_ALL = 7;

/** The way from map to map over teleports. */
export class WorldMapFind {
  /** The fewest maps, as the teleports to take; empty when one is there already, null without a way. */
  static search(fromMapID: string, toMapID: string): Waypoint[] | null {
    /** How each map is reached. */
    const ways = new Map<string, Waypoint | null>([[fromMapID, null]]);
    const { teleportMap } = Global.model.scene;
    // Maps that are reached on the way are visited, too.
    for (const mapId of ways.keys()) {
      if (mapId === toMapID) return routeTo(mapId, ways);
      for (const { x, y, targetMapId } of teleportMap[mapId] ?? []) {
        if (!ways.has(targetMapId) && isAllowed(targetMapId)) {
          ways.set(targetMapId, [mapId, x, y, targetMapId]);
        }
      }
    }
    return null;
  }
}

function routeTo(mapId: string, ways: Map<string, Waypoint | null>): Waypoint[] {
  const route: Waypoint[] = [];
  for (let leg = ways.get(mapId); leg; leg = ways.get(leg[0])) route.unshift(leg);
  return route;
}

/** Whoever stands on a map of another kind may go anywhere. */
function isAllowed(targetMapId: string): boolean {
  const map = MapModel.instance;
  if (Number(map.getMapRes()?.functionNum) !== ORDINARY) return true;
  const target = map.getMapPublicById(targetMapId);
  const kind = Number(target?.functionNum ?? NaN);
  return kind === ORDINARY || kind === OPEN_TO_ALL;
}
