import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { MessageManager } from '../../core/MessageManager';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { MarkedGround } from '../combat/targets/MarkedGround';
import { ComponentConst } from '../entity/ComponentConst';
import type { GameEntity } from '../entity/GameEntity';
import { Behavior_type, BehaviorConst } from './BehaviorConst';
import { stand } from './nodes/danger';
import { isMoving, livingPlayer } from './nodes/measures';
import { WaryWalk } from './WaryWalk';

/** Where an automatic walk leads; `x` and `y` are the tile of a place or a monster. */
export interface MoveToTarget extends Place {
  /** `GameEnum.AUTO_MOVE_POS`, or one beside it. */
  readonly targetType: number;
  /** A person, or the template of a monster or of what is gathered; empty for a place. */
  readonly targetID: string;
  readonly targetMap: string;
  /** Teleports there, if the goal has a transfer. */
  readonly transfer: boolean;
}

/** The caller that only refreshes a running fight, of which nobody is told. */
const QUIET_CALLER = 'mainBottom';
/** Map pixels from a person at which a walk ends. */
const STAND_OFF = 50;

const { HAND_CONTROL, AUTO_MOVE, AUTO_FIGHT, AUTO_YABIAO } = GameEnum;

/** Who moves the player's character: his own hand, a walk to a goal, the fight or the escort. `Assist` runs the links. */
export class AutoPlay {
  /** `GameEnum.HAND_CONTROL`, or a mode beside it. */
  myState: number = HAND_CONTROL;
  /** Left standing, he goes on with his main task; away at a high level, he goes to a hunting ground. Each once. */
  autoTask = true;
  isHandUp = false;
  /** When the player last pressed anything, on the map or in a window. */
  touchedAt = -Infinity;
  /** Runs once, when the walk has ended. */
  moveEndHandler: ((stopType: number) => void) | undefined;
  /** The skill pressed on the quick bar, until its cast is sent or he goes elsewhere. */
  attackSkillId = '';
  /** What the running fight was begun for: a kind of monster, and where it lives. */
  hunt: MoveToTarget | undefined;
  private _lastTarget: MoveToTarget | undefined;

  /** The walk that the next map takes up. It also takes the place of what a teleport was for that has not come. */
  get lastTarget(): MoveToTarget | undefined {
    return this._lastTarget;
  }
  set lastTarget(target: MoveToTarget | undefined) {
    this._lastTarget = target;
    Global.transferNpc = null;
    Global.transferAutoFight = false;
  }

  /** Whether he may set out by himself. */
  goOnAlone(may: boolean) {
    this.autoTask = this.isHandUp = may;
  }

  // Walking

  moveToTarget(
    targetMap: string,
    x: number,
    y: number,
    targetID = '',
    targetType: number = GameEnum.AUTO_MOVE_POS,
  ) {
    return this.startAutoMove({ targetType, targetID, targetMap, x, y, transfer: false });
  }

  startAutoMove(target: MoveToTarget, _caller?: string): boolean {
    const { scene, task } = Global.model;
    this.stopAutoFight();
    this.stopAutoYabiao();
    this.lastTarget = target;
    // The map that is on its way takes it up.
    if (scene.isHideMainByUI) return true;
    MessageManager.event(EventEnum.START_AUTO_MOVE);
    const { targetType, targetID, targetMap, x, y, transfer } = target;
    const npc = targetType === GameEnum.AUTO_MOVE_USE && scene.npcVos[targetID];
    const plant = targetType === GameEnum.AUTO_MOVE_CAIJI && scene.caijiTemplate[targetID];
    if (targetType === GameEnum.AUTO_MOVE_KILL) {
      // The tree comes with the arrival.
      this.myState = AUTO_FIGHT;
      task.moveAndKill(targetMap, x, y, targetID, 0, transfer);
    } else if (npc || plant || targetType === GameEnum.AUTO_MOVE_POS) {
      this.myState = AUTO_MOVE;
      if (npc) task.moveToNpc(npc, STAND_OFF, transfer);
      else if (plant) task.moveToCollect(plant, 0, false);
      else task.myMove(targetMap, x, y, 0, true);
    }
    return true;
  }

  moveComplete(stopType: number) {
    if (mainChar()?.getComponent(ComponentConst.MOVE)?.movePathArr.length || WaryWalk.instance.isWaiting)
      return;
    const { moveEndHandler } = this;
    this.moveEndHandler = undefined;
    moveEndHandler?.(stopType);
    this.stopAutoMove();
  }

  stopAutoMove(caller?: string) {
    if (this.myState !== AUTO_MOVE) return;
    this.myState = HAND_CONTROL;
    this.moveEndHandler = undefined;
    // Or the next teleport, whenever it comes, would set the player walking back to it.
    this.lastTarget = undefined;
    if (caller !== QUIET_CALLER) MessageManager.event(EventEnum.STOP_AUTO_MOVE);
  }

  // Fighting

  /** Each call begins with a fresh tree. */
  startAutoFight(caller?: string) {
    const isTold = caller !== QUIET_CALLER;
    this.stopAutoMove(caller);
    this.stopAutoYabiao(isTold);
    this.myState = AUTO_FIGHT;
    giveTree(mainChar(), Behavior_type.autoFight);
    if (isTold) MessageManager.event(EventEnum.START_AUTO_FIGHT);
    timer.clear(this, this.beginFight);
  }

  stopAutoFight() {
    if (this.myState !== AUTO_FIGHT) return;
    this.myState = HAND_CONTROL;
    this.hunt = undefined;
    // The fight may have been on its way only, and would begin at the end of the next walk, whatever that is for.
    this.moveEndHandler = this.lastTarget = undefined;
    mainChar()?.removeComponent(ComponentConst.AI);
    MessageManager.event(EventEnum.STOP_AUTO_FIGHT);
    timer.clear(this, this.beginFight);
  }

  /** One walk by hand; when the blow has fallen, the fight goes on for what it was begun. */
  stepAside(walk: () => void) {
    const { hunt } = this;
    walk();
    timer.once(MarkedGround.instance.warnedUntil - timer.currTimer, this, this.fightOn, [hunt]);
  }

  private fightOn(hunt: MoveToTarget | undefined) {
    if (this.myState !== HAND_CONTROL) return;
    this.startAutoFight();
    this.hunt = hunt;
  }

  /** The player presses a skill: his own hand takes over, but for a fight that goes on behind it. */
  strike(skillId: string) {
    if (this.myState !== AUTO_FIGHT) {
      this.myState = HAND_CONTROL;
      this.goOnAlone(true);
      MessageManager.event(EventEnum.STOP_AUTO_FIGHT);
    }
    this.attackSkillId = skillId;
  }

  /**
   * The button of the main screen. It ends what he was on his way to: he fights where he is, or stands there, and is not
   * led on to his foe. Only his way out of a blow is left to him.
   */
  swap() {
    const player = livingPlayer();
    const isLed = this.myState === AUTO_MOVE || this.myState === AUTO_FIGHT;
    if (this.myState === AUTO_FIGHT) {
      this.stopAutoFight();
      this.goOnAlone(true);
    } else this.startAutoFight();
    if (!isLed || !player || !isMoving(player)) return;
    if (!MarkedGround.instance.near(player.positionComponent, 0)) stand(player);
  }

  /** Begins the fight after some milliseconds: those that the map names, unless told otherwise. */
  delayShow(ms = Global.model.scene.currentMap?.autoTime ?? 0, hunt?: MoveToTarget) {
    timer.once(ms, this, this.beginFight, [hunt]);
  }

  /** Not while a finger steers him: it would be pulled from under. */
  private beginFight(hunt?: MoveToTarget) {
    if (Global.model.scene.isRockerMoving) return this.delayShow(SECOND, hunt);
    this.startAutoFight();
    this.hunt ??= hunt;
  }

  // Escorting

  startAutoYabiao(fires = true) {
    if (this.myState === AUTO_YABIAO) return;
    this.stopAutoFight();
    this.stopAutoMove();
    this.myState = AUTO_YABIAO;
    if (fires) {
      MessageManager.event(EventEnum.STOP_AUTO_FIGHT);
      MessageManager.event(EventEnum.START_AUTO_YABIAO);
    }
    giveTree(mainChar(), Behavior_type.yaBiao);
  }

  stopAutoYabiao(fires = true) {
    if (this.myState !== AUTO_YABIAO) return;
    this.myState = HAND_CONTROL;
    mainChar()?.removeComponent(ComponentConst.AI);
    if (fires) MessageManager.event(EventEnum.STOP_AUTO_YABIAO);
  }

  // All of them

  stopAll() {
    this.stopAutoFight();
    this.stopAutoMove();
    this.stopAutoYabiao();
  }

  /** Also forgets what the walk was for, and the skill that was pressed. */
  stopMove() {
    this.attackSkillId = '';
    this.moveEndHandler = this.lastTarget = undefined;
    this.stopAll();
  }

  /** The player has revived: takes up the escort, or the map's own fight. */
  autoAfterChangeMap() {
    const { scene } = Global.model;
    this.autoTask = true;
    if (scene.isInYaBiao) this.startAutoYabiao();
    else if (scene.currentMap?.autoTime) this.delayShow();
  }

  /** The player's own pet, elf or cart has come onto the map. */
  adopt(companion: GameEntity) {
    if (companion.isMainPet) giveTree(companion, Behavior_type.pet);
    else if (companion.isMainElve) giveTree(companion, Behavior_type.elves);
    else {
      giveTree(companion, Behavior_type.biaoChe);
      companion.addComponent(ComponentConst.BIAO_CHE).initTargetInfo();
    }
  }
}

function mainChar(): GameEntity | undefined {
  return Global.model.entityMgr.getMainChar();
}

function giveTree(entity: GameEntity | undefined, title: string) {
  entity?.getComponent(ComponentConst.AI, true).initTree(BehaviorConst.getTreeObjByType(title));
}
