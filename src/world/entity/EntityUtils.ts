/*
 * Builds entities out of the player's data, rows of tables and the map's trigger file, and offers
 * small helpers that act on an entity through its components. A builder first has `EntityMgr`
 * create the entity under its key, then sets kind, data and place, and hands the figure to the
 * world, if there is one. Nothing is kept here between calls: entities live in `EntityMgr`, their
 * state in their components. `createEntity` logs an error and drops the old entity when a key is
 * taken, so keys must be unique among all kinds.
 */
import { ColorUtils } from '../../core/ColorUtils';
import { Global } from '../../core/Global';
import type { TbTeleport } from '../../core/tables/TbTeleport';
import type { StaticObject } from '../map/TriggerFile';
import type { NpcVo } from '../scene/NpcVo';
import type { SceneEffectVo } from '../scene/tables';
import { ComponentConst } from './ComponentConst';
import type { MotionItem } from './components/MotionComponent';
import { TO_VIEWER } from './components/PositionComponent';
import { EIGHTH } from './data/SceneEntityData';
import { SceneMainPlayerModel } from './data/SceneMainPlayerModel';
import { SceneNpcData } from './data/SceneNpcData';
import { SceneStaticObjectData } from './data/SceneStaticObjectData';
import { EntityType } from './EntityType';
import { EnumMotion, RUNS } from './EnumMotion';
import type { GameEntity } from './GameEntity';
import { PosMoveProxy } from './PosMoveProxy';
import { roleScale } from './roleScale';
import { SkillDataConst } from './SkillDataConst';

const SCENE_EFFECTS = 'ef/changjing/';
/** The gate at which one leaves for another map. */
const TELEPORT_MODEL = 'chuansongzhen';
/** A person's title names an animation; one in words, such as "仓库", is written above his name. */
const FILE_NAME = /^[!-~]+$/;

/** Makes what the map itself holds, and moves entities on behalf of others. */
export class EntityUtils {
  /** The player's own character, out of `UserModel`; one that is there already takes over what is new. */
  createMainChar(): GameEntity {
    const { entityMgr, user, world } = Global.model;
    const { data } = user;
    const known = entityMgr.getEntity(data.commonData.id);
    if (known) {
      // Only the data is refreshed. Figure, place and components stay, and the character isn't
      // added to the world a second time.
      known.dataInfo?.fillData(data);
      return known;
    }
    // The second argument sets `mainCharKey` before the entity is made, so `isMain` already holds
    // for the components created below.
    const player = entityMgr.createEntity(data.commonData.id, true);
    player.entityType = EntityType.PLAYER;
    player.isNeedControl = true;
    player.infoComponent.data = new SceneMainPlayerModel(data);
    player.addComponent(ComponentConst.FSM);
    const { char } = player.renderComponent;
    char.enableAnimPlaranShadow = true;
    char.pScale = roleScale(data.vocation);
    char.pRotationY = TO_VIEWER;
    world.addMovieDisplay(char);
    return player;
  }

  /** Somebody of the map's own people; nothing when he is there already. */
  createNPC(npc: NpcVo): GameEntity | undefined {
    const { entityMgr, world, user, task } = Global.model;
    const { id } = npc.commonData;
    // Without this check `createEntity` would log an error and replace the person who stands
    // there.
    if (entityMgr.hasEntity(id)) return undefined;
    const entity = entityMgr.createEntity(id);
    entity.entityType = npc.isGather ? EntityType.GATHER : EntityType.NPC;
    // Things to gather start out locked; something else has to set this to true before
    // `isCanCollect` can hold.
    if (npc.isGather) entity.isCanCollect = false;
    entity.infoComponent.data = new SceneNpcData(npc);

    const position = entity.positionComponent;
    const render = entity.renderComponent;
    render.char.pScale = npc.npcScale;
    render.initModelD(npc.res);
    // People of type 0 are scenery for the mouse and take no clicks.
    render.mouseEnabled = npc.type !== 0;
    position.tile_x = Number(npc.pos[0]);
    position.tile_y = Number(npc.pos[1]);
    // `dir` counts steps of `EIGHTH`, so 0 gives angle 0 and 2 gives twice `EIGHTH`.
    position.angle = npc.dir * EIGHTH;
    entity.getComponent(ComponentConst.MOTION, true).playAnimation(EnumMotion.STAND);
    world.addMovieDisplay(render.char);
    render.updateShadow();

    const head = entity.headComponent;
    head.setName(npc.name, ColorUtils.Color_ADFF2F);
    // The pattern wants one or more printable ASCII characters without a space: "title_3" is taken
    // for an animation, while "title 3" is written as text. An empty title fails both tests and
    // shows nothing.
    if (FILE_NAME.test(npc.title)) head.updateTitle(npc.title);
    else if (npc.title) head.setOfficeName(npc.title, ColorUtils.Color_e9a118);
    // Marks somebody who appears when the player's current main task already points to him.
    if (!user.mainTaskOver && user.curTaskVo?.npc === npc.id) task.addEffect(entity);
    return entity;
  }

  /** A gate to another map, with the name of that map. */
  createTeleport({ id, x, y, targetMapId }: TbTeleport): GameEntity {
    const { entityMgr, world } = Global.model;
    // The prefix keeps table ids apart from other keys: gate 7 becomes "teleport_7". There is no
    // check for an existing gate, so calling this twice for one id replaces the first.
    const entity = entityMgr.createEntity(`teleport_${id}`);
    entity.entityType = EntityType.TELEPORT;
    const position = entity.positionComponent;
    position.tile_x = x;
    position.tile_y = y;
    const render = entity.renderComponent;
    render.initModelD(TELEPORT_MODEL);
    world.addMovieDisplay(render.char);
    entity.getComponent(ComponentConst.TITLE, true).setTeleportTitle(targetMapId);
    return entity;
  }

  /** A thing, a passer-by or an effect of the map's trigger file. */
  createStaticObject(thing: StaticObject): GameEntity {
    const { entityMgr, world } = Global.model;
    const entity = entityMgr.createEntity(thing.id);
    const data = new SceneStaticObjectData(thing);
    entity.entityType = data.spriteType;
    entity.infoComponent.data = data;
    entity.infoComponent.pkRelation = SkillDataConst.PK_RELATION_ENEMY;
    entity.positionComponent.moveTo(Number(thing.x), Number(thing.y));
    // An effect gets no figure from here: it needs only its place and the effect component, so
    // everything about models and motions is passed over.
    if (entity.entityType === EntityType.EFFECT) {
      entity.getComponent(ComponentConst.EFFECT, true).addEffect(thing.resID);
      return entity;
    }
    const render = entity.renderComponent;
    render.mouseEnabled = data.attack;
    if (thing.resID) render.initModelD(thing.resID);
    // A scale that is missing, empty, 0 or no number becomes 1, while "1.5" stays 1.5.
    render.char.pScale = Number(thing.scale) || 1;
    render.char.pRotationY = data.direction;
    entity.getComponent(ComponentConst.MOTION, true).playAnimation(thing.motion || EnumMotion.STAND);
    world.addMovieDisplay(render.char);
    return entity;
  }

  /**
   * Places an effect of the map's table under a key of its own, such as "mapEffect3" for id 3. The
   * name in the row is relative to the folder of scene effects.
   */
  createSceneEffect({ id, x, y, effectName }: SceneEffectVo): GameEntity {
    const entity = Global.model.entityMgr.createEntity(`mapEffect${id}`);
    entity.entityType = EntityType.EFFECT;
    entity.positionComponent.moveTo(x, y);
    entity.getComponent(ComponentConst.EFFECT, true).addEffect(SCENE_EFFECTS + effectName);
    return entity;
  }

  /** Lets somebody appear out of the air. */
  createEntityRefreshEffect(entity: GameEntity) {
    if (Global.showParticle) entity.appear();
  }

  /** Plays a motion as the ground asks for it, unless `check` is false. */
  playAnimation(entity: GameEntity, motion: string, state = 0, check = true) {
    // A destroyed entity can't make components any more, so late calls must end here. The idle
    // motion on a mount is dropped, and whatever was playing goes on.
    if (entity.isDestroy() || motion === EnumMotion.IDLE_RIDE) return;
    // A player on the ground who stands or runs gets exactly the motion asked for, even with
    // `check` set. A monster's "run", or a player's motion while he jumps, goes through
    // `getTerrainMotion` first.
    const isPlain =
      entity.entityType === EntityType.PLAYER &&
      !entity.isJumping &&
      (motion === EnumMotion.STAND || RUNS.includes(motion));
    const played = check && !isPlain ? this.getTerrainMotion(entity, motion) : motion;
    entity.getComponent(ComponentConst.MOTION, true).playAnimation(played, state);
  }

  /** Walking stays walking on any ground. */
  getTerrainMotion(entity: GameEntity, motion: string): string {
    // Returns before the motion component is asked, so none is created just for this.
    if (motion === EnumMotion.WALK) return motion;
    return entity.getComponent(ComponentConst.MOTION, true).getTerrainMotion(motion);
  }

  /**
   * Stops by key through the shared `PosMoveProxy`; undefined is allowed, so callers can pass a
   * lookup's result directly.
   */
  stopMove(entity: GameEntity | undefined) {
    if (entity) PosMoveProxy.instance.stopMove(entity.key);
  }

  /** Turns one towards another. */
  face2Face(entity: GameEntity | undefined, other: GameEntity | undefined) {
    // Positions are only looked up, not created: if either is missing, nobody turns. Only the
    // first entity turns, the other keeps its angle.
    const from = entity?.getComponent(ComponentConst.POSITION);
    const to = other?.getComponent(ComponentConst.POSITION);
    if (to) from?.faceTo(to);
  }

  /**
   * Does nothing while the player's character isn't on the map.
   */
  mainCharFace2Entity(entity: GameEntity) {
    this.face2Face(Global.model.entityMgr.getMainChar(), entity);
  }

  /**
   * Replaces the whole queue instead of adding to it. An entity without a motion component ignores
   * the call, since none is created here.
   */
  playActionQueue(entity: GameEntity, queue: readonly MotionItem[]) {
    const motions = entity.getComponent(ComponentConst.MOTION);
    if (motions) motions.actionQueues = queue;
  }
}
