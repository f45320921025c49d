import { nested } from '../../core/tables/derived';
import { i32, names, numeric, str } from '../../core/tables/fieldTypes';
import { byKey, inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { CaijiVo } from './CaijiVo';
import { MapCfgClientVo, MapCfgPointVo, TbHangUpData } from './MapCfgClientVo';
import { MonsterResPawnVo, MonsterTempVo } from './MonsterTempVo';
import { NpcVo } from './NpcVo';

/** Where a transfer leads to, which the player asks the server for. */
export class TransferBaseVo extends record(
  {
    id: str,
    mapID: names('map', str),
    /** Tiles, "x,y;x,y"; the first is the arrival point. */
    places: str,
  },
  { poss: (row) => nested(row.places).map((place) => place.map(Number)) },
) {}

/** An effect that plays on a map all the time. */
export class SceneEffectVo extends record(
  {
    id: str,
    mapid: names('map', str),
    /** Map pixels. */
    x: numeric,
    y: numeric,
    /** Below "ef/changjing/". */
    effectName: str,
  },
  { pos: (row) => ({ x: row.x, y: row.y }) },
) {}

/** The model of a body that is no job's own. */
export class FashionChangeVo extends record({
  /** As a player's body property has it. */
  id: str,
  /** The role's name. */
  value: str,
}) {}

/** What a monster or a person may say. */
export class BubbingVo extends record({ id: i32, typeid: i32, typeinfo: str }) {}

/** The tables of the scene, each read when somebody first asks for it. */
export const sceneTables = {
  /** Maps by id. */
  mapCfgClient: byKey('map_common_mapCfg_Client_1', MapCfgClientVo),
  /** The jump points of all maps. */
  mapCfgPointArray: inOrder('map_common_mapCfg_PointEvent_1', MapCfgPointVo),
  monsterTemps: byKey('monster_monsterTemplate_1', MonsterTempVo),
  /** Monster spawns by id. */
  mosterresPawn: byKey('monster_monsterRespawn_1', MonsterResPawnVo),
  transferData: byKey('map_common_transfer_1', TransferBaseVo),
  hangUpData: byKey('map_common_transfer_2', TbHangUpData),
  npcVos: byKey('npc_1', NpcVo),
  bubbing: byKey('monster_bubbling_1', BubbingVo),
  caijiTemplate: byKey('monster_caijiTemplate_1', CaijiVo),
  fashionIdToModel: byKey('fashion_3', FashionChangeVo),
  sceneEffects: inOrder('map_mapEffect_1', SceneEffectVo),
};
