import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { TbTeleport } from '../../core/tables/TbTeleport';
import { Trace } from '../../core/Trace';
import type { Area } from '../../kit/display/Node';
import { ComponentConst } from '../entity/ComponentConst';
import type { GameEntity } from '../entity/GameEntity';
import { MapConst } from '../map/MapConst';
import { MapModel } from '../map/MapModel';
import type { StaticObject } from '../map/TriggerFile';
import { BlockIndex, isInRect } from './BlockIndex';
import type { NpcVo } from './NpcVo';
import { SceneModel } from './SceneModel';
import type { SceneEffectVo } from './tables';

/** Lets the map's own people and things exist only near the camera. */
export class CheckViewSystem {
  /** Other blocks than before surround the camera, or the map is new. */
  blockChange = true;

  private readonly _npcs = new BlockIndex<NpcVo>();
  private readonly _teleports = new BlockIndex<TbTeleport>();
  private readonly _effects = new BlockIndex<SceneEffectVo>();
  private readonly _statics = new BlockIndex<StaticObject>();

  constructor() {
    // Some people come with a task of the story.
    MessageManager.on(EventEnum.CHANGE_TASK, this, () => (this.blockChange = true));
  }

  /** The player leaves the map: nothing of it appears any more. */
  clear() {
    for (const index of [this._npcs, this._teleports, this._effects, this._statics]) index.clear();
  }

  /** Takes over the tables and the trigger file of a map that was built. */
  setMap(mapID: string) {
    this.clear();
    const { npcMap, teleportMap, sceneEffect } = SceneModel.instace;
    const { TILE_SIZE } = MapConst;
    for (const npc of npcMap[mapID] ?? []) {
      this._npcs.add(Number(npc.pos[0]) * TILE_SIZE, Number(npc.pos[1]) * TILE_SIZE, npc);
    }
    for (const teleport of teleportMap[mapID] ?? []) {
      this._teleports.add(teleport.x * TILE_SIZE, teleport.y * TILE_SIZE, teleport);
    }
    for (const effect of sceneEffect[mapID] ?? []) this._effects.add(effect.x, effect.y, effect);
    for (const thing of MapModel.instance.mapStaticObject?.entitys ?? []) {
      this._statics.add(Number(thing.x), Number(thing.y), thing);
    }
    this.blockChange = true;
  }

  checkLoadRes(rect: Readonly<Area>) {
    if (!this.blockChange) return;
    this.blockChange = false;
    const { entityMgr, entityUtils } = Global.model;
    this._npcs.visit(rect, (npc, isInside) => {
      if (isInside && npc.isThere) entityUtils.createNPC(npc);
      else entityMgr.safeRemoveEntity(npc.commonData.id);
    });
    this._statics.visit(rect, (thing, isInside) => {
      if (isInside && !entityMgr.hasEntity(thing.id)) entityUtils.createStaticObject(thing);
    });
    this._teleports.visit(rect, (teleport, isInside) => {
      if (isInside && !entityMgr.hasEntity(`teleport_${teleport.id}`)) entityUtils.createTeleport(teleport);
    });
    this._effects.visit(rect, (effect, isInside) => {
      if (isInside && !entityMgr.hasEntity(`mapEffect${effect.id}`)) entityUtils.createSceneEffect(effect);
    });
  }

  /** Takes away somebody who has walked out of the blocks around the camera. */
  checkSpriteOutView(entity: GameEntity, rect: Readonly<Area>) {
    const position = entity.getComponent(ComponentConst.POSITION);
    if (!this.blockChange || !position?.needCheckView) return;
    const [column, row] = [position.getBlockX(), position.getBlockY()];
    if (isInRect(column, row, rect)) return;
    Trace.log('视野', `${column}_${row}`, entity.key);
    Global.model.entityMgr.safeRemoveEntity(entity.key);
  }
}
