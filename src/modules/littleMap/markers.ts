/*
 * Gathers what is drawn on the little map as plain records of icon, name, colour and place. The
 * mediator takes mapMarkers once the picture has loaded, and teamMarkers again at each change of
 * the team. Both keep to the current map, and a table without rows for it adds nothing.
 */
import { ColorUtils } from '../../core/ColorUtils';
import { Global } from '../../core/Global';
import { groupBy } from '../../core/helpers/groupBy';
import { type Place, tile2world } from '../../core/helpers/tiles';
import type { TbTeleport } from '../../core/tables/TbTeleport';
import { BOSS_QUALITY } from '../../world/entity/data/SceneMonsterData';
import { SceneModel } from '../../world/scene/SceneModel';

export interface Marker {
  readonly icon: string;
  readonly name: string;
  readonly color: string;
  /** Map pixels. */
  readonly at: Place;
}

const { GREEN_TEXT, WHITE_TEXT, BLUE_TEXT, RED_TEXT } = ColorUtils;

const middleOf = ([x, y]: readonly (string | number)[]) => tile2world(Number(x), Number(y));

/** What is always on the current map; later ones lie on top. */
export function mapMarkers(): Marker[] {
  return [...monsters(), ...people(), ...teleports()];
}

/**
 * Rows are grouped by their place, so ['9', '4'] becomes the key "9,4", and each place gives one
 * marker at most.
 */
function monsters(): Marker[] {
  const { monsterMap, monsterTemps, currentMapID } = SceneModel.instace;
  const { entityMgr } = Global.model;
  // The floors of a tower share their map, and each has its own boss on the same place: only one of them is there.
  const byPlace = groupBy(monsterMap[currentMapID] ?? [], ({ pos }) => pos.join());
  // The row whose monster is in the scene wins; when none is, the first stands for the place.
  const present = [...byPlace.values()].map(
    (rows) => rows.find(({ monstermodelid }) => entityMgr.getEntityByID(monstermodelid)) ?? rows[0],
  );
  return present.flatMap(({ showLittleMap, monstermodelid, pos }) => {
    const kind = monsterTemps[monstermodelid];
    // This comes after the choice, so a hidden row that was chosen hides its whole place.
    if (showLittleMap !== 1 || !kind) return [];
    const icon = kind.quality === BOSS_QUALITY ? 'MapIcon03' : 'MapIcon04';
    return { icon, name: kind.name, color: RED_TEXT, at: middleOf(pos) };
  });
}

/** The codes of its row that concern the map. */
function isShown(teleport: TbTeleport): boolean {
  const task = Global.model.user.userData?.taskData;
  // All conditions must hold, and a way without conditions is shown.
  return teleport.showConditionTypes.every((type, i) => {
    if (type === 'checkActivity') return false;
    if (type !== 'checkTask') return true;
    // "task,1" asks for that task in status 1; "task" alone leaves status undefined, and any
    // status will do.
    const [id, status] = teleport.showConditionParams[i].split(',');
    return task?.id === id && (status === undefined || task.status === Number(status));
  });
}

function teleports(): Marker[] {
  const { teleportMap, mapCfgClient, currentMapID } = SceneModel.instace;
  return (teleportMap[currentMapID] ?? [])
    .filter((teleport) => isShown(teleport))
    .map(({ x, y, targetMapId }) => ({
      icon: 'MapIcon01',
      name: mapCfgClient[targetMapId]?.name ?? '',
      color: WHITE_TEXT,
      at: tile2world(x, y),
    }));
}

function people(): Marker[] {
  const { npcMap, currentMapID } = SceneModel.instace;
  // Without a name in the table a person gets no marker at all, while showLittleMapName only
  // decides whether the name is written.
  return (npcMap[currentMapID] ?? [])
    .filter(({ name, isThere }) => name && isThere)
    .map(({ name, showLittleMapName, pos }) => ({
      icon: 'MapIcon05',
      name: showLittleMapName === 1 ? name : '',
      color: GREEN_TEXT,
      at: middleOf(pos),
    }));
}

/** The others of the player's team who are on his map. */
export function teamMarkers(): Marker[] {
  const { team, user, scene } = Global.model;
  // A member without a spritePoint has no place to be drawn at, and is passed over.
  return team.myTeamList.flatMap(({ id, name, mapId, spritePoint }) =>
    spritePoint && mapId === scene.currentMapID && id !== user.id
      ? { icon: 'MapIcon06', name, color: BLUE_TEXT, at: tile2world(spritePoint.x, spritePoint.y) }
      : [],
  );
}
