/*
 * Turns the news of a death into what the player sees. Whoever died is first deselected and marked
 * dead in the data, then handled by type: a monster falls, lies and fades, a player falls and
 * stays, and others are removed at once. A monster's fade waits on a timer bound to the entity,
 * which keepCorpse can clear for one that rises again.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { Trace } from '../../../core/Trace';
import { timer } from '../../../kit/time/Timer';
import { Tween } from '../../../kit/time/Tween';
import { CompleteState } from '../../../kv3d/display/Display3dMovie';
import { ComponentConst } from '../../entity/ComponentConst';
import { SceneMonsterData } from '../../entity/data/SceneMonsterData';
import { EntityState } from '../../entity/EntityState';
import { EntityType } from '../../entity/EntityType';
import { EnumMotion } from '../../entity/EnumMotion';
import type { GameEntity } from '../../entity/GameEntity';
import { CastRequests } from '../cast/CastRequests';
import { BattleCommandKeys, type CommandData, CommandManager } from '../cast/CommandManager';
import { SelectSpriteMouseManager } from '../targets/SelectSpriteMouseManager';

/** Milliseconds that a corpse lies unless its kind says otherwise, and the last of them in which it fades. */
const CORPSE_TIME = 2000;
const FADE_TIME = 500;

/** Shows that somebody has died. */
export class DeathCommand {
  execute({ targetId }: CommandData['DEATH']) {
    const { entityMgr, scene, autoFight, user } = Global.model;
    const entity = entityMgr.getEntity(targetId);
    if (!entity) return;
    // When the selected target dies, the pending combo and the cast requests are dropped, as they
    // were meant for it.
    if (entity === SelectSpriteMouseManager.instance.selectEntity) {
      autoFight.comboSkill = '';
      CastRequests.clear(user.data.vocation);
    }
    scene.delSelObj(targetId);
    entity.renderComponent.mouseEnabled = false;
    // The death flag also keeps FightResultManager from playing a flinch or a knock over the fall
    // when hits arrive late.
    if (entity.dataInfo) Object.assign(entity.dataInfo, { death: true, curHp: 0 });
    const head = entity.getComponent(ComponentConst.HEAD);
    head?.removeTaskSign();
    head?.updateHp();

    if (entity.entityType === EntityType.MONSTER) this.monsterDead(entity);
    else if (entity.entityType !== EntityType.PLAYER) removeEntity(targetId);
    else this.playerDead(entity);
    MessageManager.event(EventEnum.CHANGE_SPRITE);
  }

  private playerDead(player: GameEntity) {
    stop(player);
    if (player.isMain) player.getComponent(ComponentConst.FSM, true).switchState(EntityState.DIE);
    const { char } = player.renderComponent;
    // The mount goes before the fall, so that the death motion is played on foot. Only the
    // player's own character also issues the command to dismount.
    if (char.mountid) {
      if (player.isMain) CommandManager.call(BattleCommandKeys.HORSE_CHANGE_RIDE, false);
      char.setMount(0);
    }
    fall(player);
  }

  private monsterDead(monster: GameEntity) {
    stop(monster);
    fall(monster);
    // Lying, it hides nobody.
    monster.isVeil = false;
    monster.getComponent(ComponentConst.HEAD)?.removebubbing();
    monster.removeComponent(ComponentConst.SHADOW);
    monster.removeComponent(ComponentConst.BUFF);
    const own =
      monster.dataInfo instanceof SceneMonsterData ? (monster.dataInfo.xml?.corpseLastTime ?? 0) : 0;
    // Waiting and fading add up to this time. With 2000 the fade starts after 1500 and takes 500;
    // with 300 it starts at once and takes 300.
    const time = own > 0 ? own : CORPSE_TIME;
    // The entity's own timer: it ends with the entity.
    timer.once(Math.max(time - FADE_TIME, 0), monster, fadeCorpse, [monster, Math.min(time, FADE_TIME)]);
  }
}

/**
 * Comes before fall, so that the death motion starts on a body that neither acts nor walks.
 */
function stop(entity: GameEntity) {
  entity.breakCurAction();
  Global.model.entityUtils.stopMove(entity);
  Global.model.entityMgr.setEntityHeadVisible(entity, false);
}

function fall(entity: GameEntity) {
  Global.model.entityUtils.playAnimation(entity, EnumMotion.DIE, CompleteState.HOLD, false);
}

/**
 * One that can rise again is only hidden, and its entity is kept; otherwise the entity is removed
 * once the body has faded.
 */
function fadeCorpse(monster: GameEntity, time: number) {
  const { renderComponent: render, dataInfo } = monster;
  const onComplete = () => {
    if (dataInfo?.canRelive) render.visible = false;
    else removeEntity(monster.key);
  };
  Tween.to(render.char, { alpha: 0 }, time, { replace: true, onComplete });
}

/** For somebody who rises again. */
export function keepCorpse(entity: GameEntity) {
  // Finds the timer by entity and function, so fadeCorpse must be the same function that
  // monsterDead passed.
  timer.clear(entity, fadeCorpse);
  entity.showAtOnce();
}

function removeEntity(id: string) {
  Trace.log(`移除id：${id}`, `时间：${Global.serverTime}`);
  Global.model.entityMgr.safeRemoveEntity(id);
}
