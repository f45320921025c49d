import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { MessageManager } from '../../core/MessageManager';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { bossAdvice, needsHisHand } from '../combat/targets/bossAdvice';
import { MarkedGround } from '../combat/targets/MarkedGround';
import { isInSight } from '../drops/PickupManager';
import { ComponentConst } from '../entity/ComponentConst';
import { isBossKind } from '../entity/data/SceneMonsterData';
import type { GameEntity } from '../entity/GameEntity';
import { Behavior_type, BehaviorConst } from './BehaviorConst';
import { mindsBlow, runsToSafety, stand } from './nodes/danger';
import { isMoving, livingPlayer } from './nodes/measures';
import { Plan, restTime, type Who } from './Plan';
import { Wishes } from './Wishes';

/** A task beside the main line, for which the player has sent him off. */
export interface SideTask {
  /** It asks for more. */
  isRunning(): boolean;
  /** Once he is done, where he stands. */
  takeReward?(): void;
}

/** Where an automatic walk leads; `x` and `y` are the tile of a place or a monster. */
export interface MoveToTarget extends Place {
  /** `GameEnum.AUTO_MOVE_POS`, or one beside it. */
  readonly targetType: number;
  /** A person, or the template of a monster or of what is gathered; empty for a place. */
  readonly targetID: string;
  readonly targetMap: string;
  /** Teleports there, if the goal has a transfer. */
  readonly transfer: boolean;
  /** What he hunts or gathers for. */
  readonly task?: SideTask;
}

/** What the player has left him to beside his story: where he fights, and whom or what he was sent to. */
interface Hunt {
  readonly mapId: string;
  readonly aim?: MoveToTarget;
}

/** The caller that only refreshes a running fight, of which nobody is told. */
const QUIET_CALLER = 'mainBottom';
/** Map pixels from a person at which a walk ends. */
const STAND_OFF = 50;
/** Milliseconds after the last press in which what comes is its answer, and in which the player still has his hero in hand. */
const ANSWER = 2 * SECOND;
const IN_HAND = 4 * SECOND;
/** Milliseconds for which he stands after a revival before he returns to where he fell. */
const RECOVERY = 3 * SECOND;

const { HAND_CONTROL, AUTO_MOVE, AUTO_FIGHT, AUTO_YABIAO } = GameEnum;

/** Who is on his way to a boss that wants his own hand hears it before the fight. Within sight its frame tells it. */
function warnOf(templateId: string) {
  const { entityMgr, scene, tips } = Global.model;
  const boss = scene.monsterTemps[templateId];
  const isInSight = !!entityMgr.getEntityByID(templateId);
  if (boss && isBossKind(templateId) && !isInSight && needsHisHand(boss))
    tips.showCommonTip(`【${boss.name}】${bossAdvice(boss)}`);
}

/** What the player's character does, and what he does next. `Assist` runs the links. */
export class AutoPlay {
  readonly wishes = new Wishes();
  /** When the player last pressed anything, on the map or in a window, or took up a phone that had slept. */
  touchedAt = -Infinity;
  /** The other player with whom he has had to do last. */
  company = '';
  private readonly _began = timer.currTimer;
  private _plan = new Plan();
  /**
   * Where the player has sent him to fight; without it, the hero follows his story by himself. It is kept through what only
   * interrupts it, such as a dungeon or an event. If a task asks for the fight, it is also kept when the player walks by hand
   * and when the hero dies.
   */
  private _hunt: Hunt | undefined;

  get plan(): Plan {
    return this._plan;
  }

  // What others ask of it

  /** `GameEnum.HAND_CONTROL`, or a mode beside it. */
  get myState(): number {
    return this._plan.mode;
  }

  /** The walk that the next map takes up. Who is not on one doesn't forget whom he hunts when it is cleared. */
  get lastTarget(): MoveToTarget | undefined {
    return this._plan.lastTarget;
  }
  set lastTarget(target: MoveToTarget | undefined) {
    if (target || this.lastTarget) this._plan.aim = target;
  }

  get moveEndHandler() {
    return this._plan.moveEndHandler;
  }
  set moveEndHandler(handler: ((stopType: number) => void) | undefined) {
    this._plan.moveEndHandler = handler;
  }

  get attackSkillId(): string {
    return this._plan.attackSkillId;
  }
  set attackSkillId(id: string) {
    this._plan.attackSkillId = id;
  }

  /** Left standing, he may set out by himself, once. */
  get autoTask(): boolean {
    return this._plan.autoTask;
  }
  set autoTask(may: boolean) {
    this._plan.autoTask = may;
  }

  /** What comes now is the answer to a press. */
  get isAnswer(): boolean {
    return timer.currTimer <= this.touchedAt + ANSWER;
  }

  /** The player has just pressed something, and may go on. */
  get isInHand(): boolean {
    return timer.currTimer < this.touchedAt + IN_HAND;
  }

  /**
   * The player has pressed nothing for so long that he neither reads what is open nor waits for a friend. `Global.isRest` tells
   * the windows.
   */
  get isAway(): boolean {
    return timer.currTimer > Math.max(this._began, this.touchedAt) + restTime();
  }

  /** The player has told him to stop, has begun nothing since that goes on by itself, and is not plainly away. */
  get isOnHisOwn(): boolean {
    return this._plan.stoppedAt !== undefined && !this.isAway;
  }

  /** The only place where a plan ends and another takes its turn. */
  private turnTo(mode: number, who?: Who, aim?: MoveToTarget) {
    const by = who ?? this.wishes.current ?? 'hand';
    const { currentMap, currentMapID } = Global.model.scene;
    const [before, plan] = [this._plan, new Plan(mode, by)];
    plan.aim = aim;
    // His task only leaves him where it has been done.
    const isOwn = by !== 'defence' && by !== 'task';
    const isLeftToIt = mode === AUTO_FIGHT && isOwn && currentMap?.autoMainTask;
    // Who fights by hand where his task has led him does so for that.
    const isForTask = this._hunt?.mapId === currentMapID && this._hunt.aim?.task?.isRunning();
    if ((isLeftToIt && !isForTask) || aim?.task) this._hunt = { mapId: aim?.targetMap ?? currentMapID, aim };
    if (!plan.isErrand && !before.isErrand) plan.since = before.since;
    if (!plan.isErrand && this.isOnHisOwn) ({ stoppedAt: plan.stoppedAt, isSent: plan.isSent } = before);
    this._plan = plan;
    // What a teleport was for that has not come.
    Global.transferNpc = null;
    Global.transferAutoFight = false;
    dropWay(mainChar());
    // Whatever he has told him to do comes before all that would have begun by itself.
    if (by === 'hand' && !this.wishes.current && plan.isErrand) this.wishes.drop();
  }

  // Walking

  moveToTarget(
    targetMap: string,
    x: number,
    y: number,
    targetID = '',
    targetType: number = GameEnum.AUTO_MOVE_POS,
    task?: SideTask,
  ) {
    return this.startAutoMove({ targetType, targetID, targetMap, x, y, transfer: false, task });
  }

  startAutoMove(target: MoveToTarget, _caller?: string): boolean {
    const { scene, task } = Global.model;
    const { targetType, targetID, targetMap, x, y, transfer } = target;
    const kills = targetType === GameEnum.AUTO_MOVE_KILL;
    this.stopAutoFight();
    this.stopAutoYabiao();
    // Or he would go back to whom he has fought before, as soon as he fights on his way or there.
    if (kills) scene.delSelObj();
    // The map that is on its way takes it up.
    const waits = scene.isHideMainByUI;
    // The tree of a fight comes with the arrival.
    this.turnTo(waits ? HAND_CONTROL : kills ? AUTO_FIGHT : AUTO_MOVE, undefined, target);
    if (waits) return true;
    MessageManager.event(EventEnum.START_AUTO_MOVE);
    if (kills) warnOf(targetID);
    const npc = targetType === GameEnum.AUTO_MOVE_USE && scene.npcVos[targetID];
    const plant = targetType === GameEnum.AUTO_MOVE_CAIJI && scene.caijiTemplate[targetID];
    if (kills) task.moveAndKill(targetMap, x, y, targetID, 0, transfer, target.task);
    else if (npc) task.moveToNpc(npc, STAND_OFF, transfer);
    else if (plant) task.moveToCollect(plant, 0, transfer, target.task);
    else if (targetType === GameEnum.AUTO_MOVE_POS) task.myMove(targetMap, x, y, 0, true);
    else this.stopAutoMove();
    return true;
  }

  /** He goes back to his hunt by himself, or to the next prey: who wants it stays the same, and so does what he wishes. */
  huntOn(target: MoveToTarget): boolean {
    return this.wishes.lead(this.plan.by, () => this.startAutoMove(target));
  }

  /** Whatever comes at the end of his walk may lead him on. Where he waits beside marked ground, no walk has ended. */
  moveComplete(stopType: number) {
    const { plan } = this;
    const player = mainChar();
    const isWaiting = plan.setOut && player && mindsBlow(player);
    if (player?.getComponent(ComponentConst.MOVE)?.movePathArr.length || isWaiting) return;
    const { moveEndHandler } = plan;
    plan.moveEndHandler = plan.setOut = undefined;
    if (plan.mode !== AUTO_FIGHT) plan.aim = undefined;
    moveEndHandler?.(stopType);
    if (plan === this.plan && !plan.moveEndHandler) this.stopAutoMove();
  }

  stopAutoMove(caller?: string) {
    if (this.myState !== AUTO_MOVE) return;
    this.turnTo(HAND_CONTROL);
    if (caller !== QUIET_CALLER) MessageManager.event(EventEnum.STOP_AUTO_MOVE);
  }

  /** Whom he was sent to comes to meet him: he goes no further, and fights. */
  meetPrey(prey: GameEntity) {
    const { plan } = this;
    plan.moveEndHandler = plan.setOut = undefined;
    endWalk();
    Global.model.scene.setSelObj(0, prey.key);
    this.startAutoFight();
  }

  // Fighting

  /** Each call begins with a fresh tree. Whose cart robbers have stopped fights for that, and then goes on with it. */
  startAutoFight(caller?: string, aim?: MoveToTarget) {
    const isTold = caller !== QUIET_CALLER;
    if (isTold && contributions.escort?.isHeld()) {
      // Else the stop would end the defence at once.
      if (!this.wishes.current) this.endStop();
      return this.defend();
    }
    const by = this.wishes.current ?? 'hand';
    this.stopAutoMove(caller);
    this.stopAutoYabiao(isTold);
    // Whom he hunts stays the same; but who only defends himself does so for nobody else.
    const goesOn = this.myState === AUTO_FIGHT && (!isTold || this.plan.by !== 'defence' || by === 'defence');
    if (!goesOn) this.turnTo(AUTO_FIGHT, by, aim);
    giveTree(mainChar(), Behavior_type.autoFight);
    if (!isTold) return;
    this.plan.isDuel = false;
    MessageManager.event(EventEnum.START_AUTO_FIGHT);
  }

  /** He strikes at the player whom he has selected. Who hunted before goes on with that afterwards. */
  duel() {
    const [hunt, { isHunt }] = [this._hunt, this.plan];
    this.startAutoFight();
    this._hunt = hunt;
    this.plan.isDuel = !isHunt;
  }

  stopAutoFight() {
    if (this.myState !== AUTO_FIGHT) return;
    this.turnTo(HAND_CONTROL);
    MessageManager.event(EventEnum.STOP_AUTO_FIGHT);
  }

  /** He goes no further where he was led, strikes back at who is upon him, takes his loot, and is done. */
  defend() {
    const { fightClock, scene } = Global.model;
    const isOnHisWay = !!this.plan.setOut;
    this.stopAutoFight();
    this.stopAutoYabiao();
    if (isOnHisWay) endWalk();
    this.turnTo(AUTO_FIGHT, 'defence');
    if (fightClock.foe) scene.setSelObj(0, fightClock.foe.key);
    giveTree(mainChar(), Behavior_type.autoFight);
    MessageManager.event(EventEnum.START_AUTO_FIGHT);
  }

  /** The button beside his loot. Whoever wants what lies there doesn't mean to hunt on. */
  fetchLoot() {
    this.leaveHunt();
    this.defend();
    this.plan.isForLoot = true;
  }

  /** He runs where he is told, out of a blow that is about to fall; then his fight goes on. */
  stepAside(walk: () => void) {
    const { plan } = this;
    const { setOut } = plan;
    plan.asideUntil = MarkedGround.instance.warnedUntil;
    walk();
    // Who is held runs out by himself once he is free. Behind the blow nothing leads him to that place any more.
    plan.setOut = setOut;
  }

  /** The player presses a skill: his own hand takes over, but for a fight that goes on behind it. */
  strike(skillId: string) {
    if (this.myState !== AUTO_FIGHT) {
      this.turnTo(HAND_CONTROL);
      MessageManager.event(EventEnum.STOP_AUTO_FIGHT);
    }
    this.attackSkillId = skillId;
  }

  /**
   * The button of the main screen. It ends what he was on his way to: he fights where he is, or stands there, and is not
   * led on to his foe.
   */
  swap() {
    const isLed = this.myState === AUTO_MOVE || this.myState === AUTO_FIGHT;
    if (this.plan.isAutoFight) {
      this.stopAutoFight();
      this.halt();
    } else this.startAutoFight();
    if (isLed) endWalk();
  }

  /**
   * Until the player begins something, or is plainly away, he does nothing by himself. Who `isSent` to a place on the map stays
   * there in the same way, but defends himself.
   */
  halt(isSent = false) {
    this.turnTo(HAND_CONTROL, 'hand');
    Object.assign(this.plan, { stoppedAt: timer.currTimer, isSent });
    if (Global.model.scene.currentMap?.autoMainTask) this.followStory();
    // His task can wait.
    this.wishes.drop('map', 'talk');
  }

  /** The player has begun something, though it may only open a window, is revived at his wish, or comes out of a dungeon. */
  endStop() {
    this.plan.stoppedAt = undefined;
  }

  /** The fight that the map begins, after some milliseconds: those that it names, unless told otherwise. */
  delayShow(ms = Global.model.scene.currentMap?.autoTime ?? 0) {
    this.wishes.want('map', () => this.startAutoFight(), ms);
  }

  /** The way to the map has interrupted that fight: he hunts the same, and who wants it stays the same. */
  fightOn({ aim, by }: Plan, ms: number) {
    const begin = () => this.wishes.lead(by, () => this.startAutoFight(undefined, aim));
    this.wishes.want('map', begin, ms);
  }

  // Escorting

  startAutoYabiao(fires = true) {
    if (this.myState === AUTO_YABIAO) return;
    this.stopAutoFight();
    this.stopAutoMove();
    this.turnTo(AUTO_YABIAO);
    if (fires) {
      MessageManager.event(EventEnum.STOP_AUTO_FIGHT);
      MessageManager.event(EventEnum.START_AUTO_YABIAO);
    }
    giveTree(mainChar(), Behavior_type.yaBiao);
  }

  stopAutoYabiao(fires = true) {
    if (this.myState !== AUTO_YABIAO) return;
    this.turnTo(HAND_CONTROL);
    if (fires) MessageManager.event(EventEnum.STOP_AUTO_YABIAO);
  }

  // All of them

  stopAll() {
    this.stopAutoFight();
    this.stopAutoMove();
    this.stopAutoYabiao();
  }

  /** Also what he does by hand: a walk to somebody, a skill that was pressed. */
  stopMove() {
    this.stopAll();
    this.turnTo(HAND_CONTROL);
  }

  /**
   * The player leads him himself. Whom he calls from his cart doesn't go back to it until he is told to, also just after a fight for
   * it; steps in that fight are part of it.
   */
  takeOver() {
    const hasFreeCart = Global.model.scene.isInYaBiao && !contributions.escort?.isHeld();
    const isCalledOff = hasFreeCart || this.myState === AUTO_YABIAO;
    this.stopMove();
    this.leaveHunt();
    if (isCalledOff) this.halt(true);
  }

  // What happens to him

  /** He lies dead, and nothing that he was at goes on. Once he stands again, he returns to what he was led to. */
  fall() {
    const { aim } = this.plan;
    const isOnErrand = !!aim && Global.model.scene.checkShow();
    this.stopMove();
    this.leaveHunt();
    this.wishes.drop('map', 'talk');
    // His task may have moved on with the last blow.
    if (isOnErrand && !this.wishes.has('task'))
      this.wishes.want('task', () => this.startAutoMove(aim), RECOVERY);
  }

  /** The player has revived: takes up the escort, or the map's own fight, unless he has been told to stop. */
  autoAfterChangeMap() {
    const { scene } = Global.model;
    this.autoTask = true;
    if (this.isOnHisOwn) return;
    if (scene.isInYaBiao) this.startAutoYabiao();
    else if (scene.currentMap?.autoTime) this.delayShow();
  }

  /** He leaves the map; what he was at, the next one may take up. */
  leave(): Plan {
    const { plan } = this;
    this.stopAll();
    this.wishes.drop('map', 'talk', 'idle');
    return plan;
  }

  /** Until the player begins something, or the map does. */
  stay() {
    this.turnTo(GameEnum.AUTO_STAY);
  }

  // Left standing

  /** No hunt is left to which he would return. */
  followStory() {
    this._hunt = undefined;
  }

  /** Only a task would lead him back there, or what has called him away from it: in a dungeon his hunt outside waits. */
  private leaveHunt() {
    if (Global.model.scene.currentMap?.autoMainTask && !this._hunt?.aim?.task) this.followStory();
  }

  /** Left standing, he hunts on: for a task that asks for more, or where he was told to fight. */
  get isToHuntOn(): boolean {
    const { aim, mapId } = this._hunt ?? {};
    return aim?.task?.isRunning() ?? mapId === Global.model.scene.currentMapID;
  }

  /** Whom he was sent to for a task that asks for more, also while the player leads him by hand. */
  get taskAim(): MoveToTarget | undefined {
    const aim = this._hunt?.aim;
    return aim?.task?.isRunning() ? aim : undefined;
  }

  /** For that he has to leave nobody: what he hunts lives in sight. */
  get isAtHunt(): boolean {
    const { aim, mapId } = this._hunt ?? {};
    return this.isToHuntOn && mapId === Global.model.scene.currentMapID && (!aim || isInSight(aim));
  }

  /** He goes on with what the player has left him to. */
  newHeadTask() {
    this.autoTask = false;
    const { aim } = this._hunt ?? {};
    if (!this.isToHuntOn) Global.model.taskProxy.nextTask();
    else if (aim) this.startAutoMove(aim);
    else this.startAutoFight();
  }

  /** Who is away: he goes on with the chapter that has waited for the player, or hunts. */
  autoGuaJi() {
    const { systems, taskProxy, user } = Global.model;
    this.autoTask = false;
    if (user.mainTaskRests && !user.mainTaskOver && !taskProxy.isHeldUp) taskProxy.nextTask();
    else systems.goHangUp();
  }

  /** The player's own pet, elf or cart has come onto the map. */
  adopt(companion: GameEntity) {
    if (companion.isMainPet) giveTree(companion, Behavior_type.pet);
    else if (companion.isMainElve) giveTree(companion, Behavior_type.elves);
    else {
      contributions.escort?.found();
      giveTree(companion, Behavior_type.biaoChe);
      companion.addComponent(ComponentConst.BIAO_CHE).initTargetInfo();
    }
  }
}

function mainChar(): GameEntity | undefined {
  return Global.model.entityMgr.getMainChar();
}

/** Nothing leads him on any more: neither his tree, nor what was to follow a blow, a leap or a gate. */
function dropWay(player: GameEntity | undefined) {
  player?.removeComponent(ComponentConst.AI);
  const [move, skill, state] = [
    player?.getComponent(ComponentConst.MOVE),
    player?.getComponent(ComponentConst.SKILL),
    player?.getComponent(ComponentConst.STATE),
  ];
  if (move) move.autoMapPath = [];
  if (skill) skill.skillEndFun = null;
  if (state) state.jumpEndFunc = [];
}

/** He stands where he is. Only his way out of a blow is left to him. */
function endWalk() {
  const player = livingPlayer();
  if (!player || !isMoving(player)) return;
  const isInDanger = MarkedGround.instance.near(player.positionComponent, 0);
  if (!isInDanger || !runsToSafety(player)) stand(player);
}

function giveTree(entity: GameEntity | undefined, title: string) {
  entity?.getComponent(ComponentConst.AI, true).initTree(BehaviorConst.getTreeObjByType(title));
}
