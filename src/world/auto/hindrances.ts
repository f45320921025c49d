// What keeps the hero from what he wishes.

import { contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MINUTE, SECOND } from '../../core/timeUnits';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { Turns } from '../../ui/Turns';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import { isGliding } from '../combat/display/bodyMoves';
import { MarkedGround } from '../combat/targets/MarkedGround';
import { PickupManager } from '../drops/PickupManager';
import { ComponentConst } from '../entity/ComponentConst';
import { EntityType } from '../entity/EntityType';
import type { GameEntity } from '../entity/GameEntity';
import { isMate } from '../entity/isMate';
import { isBystander } from '../entity/spares';
import { MainCharStepAside, mindsBlow, runsIntoDanger, stand } from './nodes/danger';
import { isLootFetched, isMoving, livingPlayer, picksUpHimself } from './nodes/measures';
import type { Asked } from './Wishes';

/** Milliseconds between two looks. */
export const LOOK = 100;
/** So long he first fights off who is upon him. Among many there is always a next one. */
export const LAST_BLOWS = 30 * SECOND;
/** And so long, if his task leads him away from there: they follow him only a little way. */
const PARTING_BLOWS = 10 * SECOND;
/** So long what he takes up by his own hand may lie there, before his first press and after each. */
const CHOICE = 5 * SECOND;
/** So long he may read a small window without a press. */
const GLANCE = 30 * SECOND;

const { model } = Global;
const mode = () => model.autoPlay.myState;

export const hasPressed = () => model.autoPlay.wishes.hasPressed;
/** He has been told to stop: what he does now, he does by the player's hand. */
export const isOnHisOwn = () => model.autoPlay.isOnHisOwn;
/** But nobody strikes while he reads what he has opened since. */
export const isPlayedByHand = () => {
  const { plan, touchedAt } = model.autoPlay;
  return isOnHisOwn() && !plan.isSent && !(touchedAt > plan.stoppedAt! && isReading());
};
/** In a full window he presses what lies there, and not for his hero. */
export const isInHand = () => model.autoPlay.isInHand && !UIManager.mainParts.isCovered;
/** The player has taken on a cart to escort, wherever it stands. */
export const hasCart = () => model.scene.isInYaBiao;
export const isInDungeon = () => model.scene.isInDungeon;
export const isWalking = () => isMoving(model.entityMgr.getMainChar()!);
export const isSteppingByHand = () => mode() === GameEnum.HAND_CONTROL && isWalking();
export const isBusy = () => mode() !== GameEnum.HAND_CONTROL;
/** The same, but for an escort that robbers have stopped. */
export const isGoingOn = () =>
  isBusy() && !(mode() === GameEnum.AUTO_YABIAO && contributions.escort?.isHeld());

/** A root holds him, a blow hurls him, or he has his own to end. */
export function isBound(): boolean {
  const player = model.entityMgr.getMainChar()!;
  const isRooted = player.getComponent(ComponentConst.BUFF)?.canMove === false;
  return isRooted || isGliding(player) || !!player.getComponent(ComponentConst.SKILL)?.hasSkillContorl;
}

/** No tree minds the ground on a walk: who is led past a boss, or to him, waits beside what that marks. */
export function isWary(): boolean {
  const player = model.entityMgr.getMainChar()!;
  if (!mindsBlow(player)) return false;
  if (MarkedGround.instance.near(player.positionComponent, 0))
    MainCharStepAside({ target: player, count: 1, time: 0 });
  else if (runsIntoDanger(player)) stand(player);
  return true;
}

/**
 * A window lies over the screen, the chat covers half of it, or he has opened a small one, or just closed it. A small one that
 * he hasn't touched for long has been left open.
 */
export const isReading = () =>
  !Turns.isIgnored &&
  !model.autoPlay.isAway &&
  (UIManager.mainParts.isCovered ||
    UiModel.isPageShown ||
    // A fight's result comes long after his last press, and leads him out: what began behind it would end with that.
    (Turns.hasOwnWindow && timer.currTimer <= Math.max(model.autoPlay.touchedAt, Turns.openedAt) + GLANCE));
/**
 * Whatever has opened, but for what he hasn't asked for. On a slow line it may be still to come. Who is away reads nothing, but
 * what his hero was led to has its time.
 */
export const hasWindow = () =>
  UIManager.isLoading() ||
  (!Turns.isIgnored && (Turns.isTaken || (UIManager.isOccupied && !model.autoPlay.isAway)));

/**
 * From afar one strikes for long without a step; and who has chosen the automatic fight waits for the next monsters. A mere
 * defence keeps him no longer than his last blows.
 */
export function isFighting(): boolean {
  const { plan, touchedAt } = model.autoPlay;
  if (!plan.isErrand && timer.currTimer > Math.max(plan.since, touchedAt) + LAST_BLOWS) return false;
  const hasTree = mode() !== GameEnum.AUTO_MOVE && !!livingPlayer()?.hasComponent(ComponentConst.AI);
  return model.fightClock.isOn || hasTree;
}

/**
 * He fights, or walks somewhere. Not so who only hunts on where a task has left him: what lives there may be far below his
 * level.
 */
export function isAtWork(): boolean {
  const { plan } = model.autoPlay;
  const isLeftThere = plan.by === 'task' && plan.isHunt && !plan.aim;
  return !isLeftThere && (isFighting() || isWalking());
}

/**
 * Of his team, his guild or his friends; or `looks` is true, and it is the last with whom he had to do. The realm's own people are
 * nobody's company: one of them is always in sight.
 */
function isFriend(entity: GameEntity, looks: boolean): boolean {
  const { isMain, key, dataInfo } = entity;
  if (isMain || !dataInfo || isBystander(dataInfo)) return false;
  return isMate(entity) || (looks && key === model.autoPlay.company);
}

/**
 * A friend stands in sight, or whoever he has just had to do with, and he would be led away from him; or he has a team, wherever that
 * is. Two who are both away would wait for each other; and who has pressed nothing for a minute looks at no stranger any more, nor
 * out for his team.
 */
export function isWithFriend(): boolean {
  const { autoPlay, entityMgr, selection } = model;
  if (autoPlay.isAway || autoPlay.isAtHunt) return false;
  const looks = timer.currTimer < autoPlay.touchedAt + MINUTE;
  if (looks && contributions.entityFacts?.hasMates?.()) return true;
  if (looks && selection.selectEntity?.entityType === EntityType.PLAYER) return true;
  return entityMgr.list.some((one) => one.entityType === EntityType.PLAYER && isFriend(one, looks));
}

/** Whom he was sent to, and who is upon him already. */
export function metPrey(): GameEntity | undefined {
  const { aim, mode: mind, setOut } = model.autoPlay.plan;
  if (!setOut || mind !== GameEnum.AUTO_FIGHT || !aim) return undefined;
  const { foe, mark } = model.fightClock;
  const one = foe ?? (mark && model.entityMgr.getEntity(mark.by));
  return one?.dataInfo?.templateId === aim.targetID ? one : undefined;
}

/** The player has sent him somewhere, and something still keeps him: his own blow, a root, a red circle. */
export const isSentOff = () =>
  !!model.autoPlay.plan.setOut ||
  !!model.entityMgr.getMainChar()?.getComponent(ComponentConst.SKILL)?.skillEndFun;

/** Somebody is upon him, whom he first fights off. */
export const isAttacked = ({ askedAt }: Asked) =>
  !!model.fightClock.foe && timer.currTimer <= askedAt + LAST_BLOWS;

/**
 * Whoever stands beside him is still on the way to the screen: words would come before the one who says them. In a hidden tab nobody
 * gets there.
 */
export function isUnseen(): boolean {
  if (!stage.isSeen) return false;
  const { entityMgr, scene, task } = model;
  return (scene.npcMap[scene.currentMapID] ?? []).some(
    (npc) =>
      npc.isThere &&
      task.isNear(npc) &&
      entityMgr.getEntity(npc.commonData.id)?.renderComponent.isAwaited !== false,
  );
}

function isWounded(): boolean {
  const data = livingPlayer()?.dataInfo;
  return !!data && data.curHp * 2 < data.maxHp;
}

/** He fights only who is upon him: in defence; and badly wounded, while the player reads and doesn't see it. */
export const isOnGuard = () =>
  model.autoPlay.plan.by === 'defence' || (UIManager.mainParts.isCovered && isWounded());

/** The same before he goes away; but who is badly wounded had better go. */
export const isFightingOff = (wish: Asked) =>
  !isWounded() && timer.currTimer <= wish.askedAt + PARTING_BLOWS && isAttacked(wish);

/**
 * Something lies in sight that he or his elf fetches, if they are left to it, or that the player chooses from. Where he goes
 * on striking, there is always more.
 */
export function isFetchingLoot({ askedAt }: Asked): boolean {
  const now = timer.currTimer;
  const hasLoot =
    now <= askedAt + LAST_BLOWS &&
    model.drops.isDrop &&
    PickupManager.instace.hasNear &&
    (isLootFetched() || now <= Math.max(askedAt, model.autoPlay.touchedAt) + CHOICE);
  if (hasLoot && picksUpHimself() && !isBusy()) model.autoPlay.defend();
  return hasLoot;
}

/**
 * What he has hunted for is done: from now on his fight is only for who is upon him, and for his loot. Nor is it taken up
 * after an outage.
 */
export function isStillHunting(): false {
  const { autoPlay } = model;
  autoPlay.wishes.drop('map');
  if (mode() === GameEnum.AUTO_FIGHT && autoPlay.plan.by !== 'defence') autoPlay.defend();
  return false;
}

/** Nobody reads in a fight, or two things at once. */
export const isInTheWay = ({ opensWindow }: Asked) =>
  !!opensWindow?.() && (model.fightClock.isOn || !Turns.giveWay());

/** Whatever he wishes, nothing begins meanwhile. */
export function isHeld(): boolean {
  const { scene } = model;
  const player = livingPlayer();
  return !player || player.isJumping || scene.isHideMainByUI || scene.isRockerMoving;
}
