// The player's character leaves the ground on which a blow is about to fall.

import { Global } from '../../../core/Global';
import type { Place } from '../../../core/helpers/tiles';
import { timer } from '../../../kit/time/Timer';
import { MarkedGround } from '../../combat/targets/MarkedGround';
import { type Circle, wayAround, wayOut, widened } from '../../combat/targets/wayOut';
import { CharStateCheck } from '../../entity/CharStateCheck';
import type { GameEntity } from '../../entity/GameEntity';
import { tileOf } from '../../entity/tileOf';
import { MapConst } from '../../map/MapConst';
import { MapModel } from '../../map/MapModel';
import { type BehaviorNode, FAILURE, RUNNING } from '../BehaviorTree';
import { isMoving } from './measures';

/** Milliseconds after which he has seen it: who watches is a little faster. */
const NOTICE = 400;
/** Milliseconds by which he would rather be out too soon. */
const HASTE = 500;
/** Map pixels from its rim: how far he goes, and within how many the fight would lead him back into it. */
const CLEARANCE = 25;
const NEAR = 250;
/** A way that is so many times as long as the straight one leads round something. */
const DETOUR = 2;

const middleOf = ({ x, y }: Place): Place => ({
  x: (x + 0.5) * MapConst.TILE_SIZE,
  y: (y + 0.5) * MapConst.TILE_SIZE,
});
const isSafe = (place: Place) => !MarkedGround.instance.near(place, 0);

/** Whether he is about to run into marked ground. */
export function runsIntoDanger(player: GameEntity): boolean {
  const ground = MarkedGround.instance;
  if (!isMoving(player) || !ground.near(player.positionComponent, NEAR)) return false;
  let from: Place = player.positionComponent;
  return player.moveComponent.movePathArr.some((tile) => {
    const to = middleOf(tile);
    const isMarked = ground.liesBetween(from, to);
    from = to;
    return isMarked;
  });
}

/** Whether he runs to where nothing is marked. */
export function runsToSafety(player: GameEntity): boolean {
  const goal = isMoving(player) && player.moveComponent.movePathArr.at(-1);
  return !!goal && isSafe(middleOf(goal));
}

export const stand = (player: GameEntity) => Global.model.systems.findPathSystem.stopEntityMove(player);

const isLedAside = () => timer.currTimer < Global.model.autoPlay.plan.asideUntil;
const staysIn = (around: { isLeftToHand: boolean } | undefined) => !!around?.isLeftToHand && !isLedAside();

/**
 * A blow is about to fall where he stands, or beside him, and he minds it. Inside the circle of a boss who wants the player's own
 * hand he goes on with what he was at, and runs only when he is led.
 */
export function mindsBlow({ positionComponent: place }: GameEntity): boolean {
  const ground = MarkedGround.instance;
  const around = ground.near(place, 0);
  return !staysIn(around) && !!(around ?? ground.near(place, NEAR));
}

/**
 * The player has told him where to run. There he waits until the blow has fallen, and goes no further then: his fight goes on. If
 * that way was too short, he finds the rest himself; and if it leads round so far that the blow would fall first, as to a tap
 * behind a wall, he takes the nearest one out.
 */
export const MainCharRunsAside: BehaviorNode = ({ target }) => {
  const { plan } = Global.model.autoPlay;
  if (!plan.asideUntil) return FAILURE;
  const around = MarkedGround.instance.near(target.positionComponent, 0);
  const isLed = isLedAside();
  if (!around) {
    if (isMoving(target) && (!isLed || leadsRound(target, plan.asideUntil - timer.currTimer))) stand(target);
    if (!isLed) plan.asideUntil = 0;
    return isLed ? RUNNING : FAILURE;
  }
  if (!isLed || !isMoving(target)) return FAILURE;
  const left = around.until - timer.currTimer;
  const isTooLong = timeAlong(target, isSafe) > left || leadsRound(target, left);
  const out = isTooLong ? refugeFrom(around, target) : undefined;
  if (out && timeTo(out, target) < left) Global.model.systems.findPathSystem.currMapFindPath(target.key, out);
  return RUNNING;
};

/** As somebody does who looks: he ends his blow if there is time for it, runs out of the circle, and waits beside it. */
export const MainCharStepAside: BehaviorNode = ({ target }) => {
  const ground = MarkedGround.instance;
  const place = target.positionComponent;
  const around = ground.near(place, 0);
  const mark = around ?? ground.near(place, NEAR);
  if (!mark || staysIn(around)) return FAILURE;
  // A blow that he began now would hold him, on a slow device until it is too late.
  if (timer.currTimer < mark.since + NOTICE) return RUNNING;
  if (!around) {
    if (runsIntoDanger(target)) stand(target);
    return RUNNING;
  }
  if (runsToSafety(target)) return RUNNING;
  const out = refugeFrom(around, target);
  if (out && around.until > timer.currTimer + timeTo(out, target) + HASTE && !target.tryBreakCurAction())
    return RUNNING;
  // Who is held, or walled in, fights on.
  if (!out || !CharStateCheck.canMove(target)) return FAILURE;
  Global.model.systems.findPathSystem.entityMove(target, out);
  return RUNNING;
};

/** The nearest safe tile that he reaches. */
function refugeFrom(mark: Circle, player: GameEntity): Place | undefined {
  const from = tileOf(player);
  const place = player.positionComponent;
  const map = MapModel.instance;
  const circle = widened(mark, CLEARANCE);
  const isOpen = ({ x, y }: Place) => !map.isSolid(x, y);
  const isFree = (tile: Place) => isOpen(tile) && isSafe(middleOf(tile));
  const isStraight = (tile: Place) => isFree(tile) && !map.hasBarrier(from.x, from.y, tile.x, tile.y);
  return wayOut(circle, place, isStraight) ?? wayAround(circle, place, isOpen, isFree);
}

// Milliseconds.

const timeFor = (distance: number, { dataInfo }: GameEntity) =>
  (distance / (dataInfo?.moveSpeed || 1)) * 1000;

function timeTo(tile: Place, player: GameEntity): number {
  const { x, y } = player.positionComponent;
  const goal = middleOf(tile);
  return timeFor(Math.hypot(goal.x - x, goal.y - y), player);
}

/** Until his way has led him to such a place, or to its end. Between two of its tiles it may be long. */
function timeAlong(player: GameEntity, isThere?: (place: Place) => boolean): number {
  let from: Place = player.positionComponent;
  let distance = 0;
  for (const tile of player.moveComponent.movePathArr) {
    const to = middleOf(tile);
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    const length = Math.hypot(dx, dy);
    for (let gone = 0; isThere && gone < length; gone += MapConst.TILE_SIZE) {
      const share = gone / length;
      if (isThere({ x: from.x + dx * share, y: from.y + dy * share }))
        return timeFor(distance + gone, player);
    }
    distance += length;
    from = to;
  }
  return timeFor(distance, player);
}

/** Whether he is not at the end of his way within so many milliseconds, and that only because something lies between. */
function leadsRound(player: GameEntity, left: number): boolean {
  const whole = timeAlong(player);
  return whole > left && whole > DETOUR * timeTo(player.moveComponent.movePathArr.at(-1)!, player);
}
