import { Global } from '../core/Global';
import { BulletSystem } from './combat/bullet/BulletSystem';
import { BubbSystem } from './entity/BubbSystem';
import { ComponentConst } from './entity/ComponentConst';
import { EntityType } from './entity/EntityType';
import type { GameEntity } from './entity/GameEntity';
import { makeNamesWay } from './entity/makeNamesWay';
import { tileOf } from './entity/tileOf';
import { FindPathSystem } from './path/FindPathSystem';
import { AreaTriggerSystem } from './scene/AreaTriggerSystem';
import { CheckViewSystem } from './scene/CheckViewSystem';
import { HangUpModel } from './scene/HangUpModel';

/** What every entity does in a frame, in this order. */
const steps = [
  ComponentConst.FSM,
  ComponentConst.AI,
  ComponentConst.SKILL,
  ComponentConst.CRITTER_SKILL,
  ComponentConst.BEAUTY_SKILL,
  ComponentConst.SHADOW,
] as const;

/** Frames between two looks at what has come into view. */
const VIEW_CHECK = 60;
/** Frames between two looks at names that lie upon each other. */
const NAMES_CHECK = 6;

/** The world's part of a frame, before it is drawn. */
export class SystemMgr {
  /** Set once a map is there. */
  ready = false;
  readonly checkViewSystem = new CheckViewSystem();
  readonly findPathSystem = new FindPathSystem();
  readonly areaTriggerSystem = new AreaTriggerSystem();
  readonly bubbSys = new BubbSystem();
  /** Time of the last frame, in milliseconds of the timer. */
  lastTime = 0;
  /** Milliseconds of this frame, for who needs them: handed from entity to entity, they would take memory for each. */
  elapsed = 0;
  private _frame = 0;

  /** Stands still before the first map, and while the connection is lost. */
  run(time: number) {
    if (!this.ready || !Global.isSocketConnect) return;
    this.elapsed = this.lastTime && time - this.lastTime;
    this.lastTime = time;
    const { autoPlay, entityMgr, world } = Global.model;
    const { list } = entityMgr;
    for (let i = 0; i < list.length; i++) stepEntity(list[i]);
    BulletSystem.instance.run(time);
    autoPlay.wishes.look();
    // The player's name stays on the stage while the camera moves: also when the window changes its size.
    entityMgr.getMainChar()?.getComponent(ComponentConst.HEAD)?.updatePos();
    if (this._frame % NAMES_CHECK === 0) makeNamesWay();
    if (this._frame++ >= VIEW_CHECK) {
      this._frame = 1;
      this.checkViewSystem.checkLoadRes(world.getViewRect());
    }
    Global.currentTime = Global.serverTime;
    this.bubbSys.run();
  }

  /** For whoever wants any prey: takes him to the hunting ground of his level, unless he is among as good prey already. */
  goHangUp(): boolean {
    const { autoPlay, entityMgr, task, user } = Global.model;
    const player = entityMgr.getMainChar();
    const ground = HangUpModel.instance.HangUpDataByLv(user.lv);
    if (!player || !ground) return false;
    if (!HangUpModel.instance.isAsGoodHere(ground, tileOf(player)))
      return task.transferHandel(ground.randomTransferId);
    // What he hunted for until now is over.
    autoPlay.stopAutoFight();
    autoPlay.startAutoFight();
    return true;
  }
}

function stepEntity(entity: GameEntity) {
  // Also who dies in the air comes down.
  entity.step(ComponentConst.JUMP);
  // Somebody before it may have removed it; the dead lie still.
  if (entity.isDestroy() || (canDie(entity) && entity.dataInfo?.death)) return;
  for (let i = 0; i < steps.length; i++) entity.step(steps[i]);
}

function canDie({ entityType }: GameEntity): boolean {
  return entityType === EntityType.MONSTER || entityType === EntityType.PLAYER;
}
