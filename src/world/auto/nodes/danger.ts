// The player's character leaves the ground on which a blow is about to fall.

import { Global } from '../../../core/Global';
import { GameMathUtils } from '../../../core/helpers/GameMathUtils';
import { timer } from '../../../kit/time/Timer';
import { MarkedGround } from '../../combat/targets/MarkedGround';
import { wayOut } from '../../combat/targets/wayOut';
import { CharStateCheck } from '../../entity/CharStateCheck';
import { tileOf } from '../../entity/tileOf';
import { MapConst } from '../../map/MapConst';
import { MapModel } from '../../map/MapModel';
import { type BehaviorNode, FAILURE, RUNNING } from '../BehaviorTree';
import { isMoving } from './measures';

/** Milliseconds after which he has seen it: who watches is a little faster. */
const NOTICE = 400;
/** Map pixels from its rim: how far he goes, and within how many the fight would lead him back into it. */
const CLEARANCE = 25;
const NEAR = 250;

/** As somebody does who looks: he ends his blow, runs out of the circle, and waits beside it. */
export const MainCharStepAside: BehaviorNode = ({ target }) => {
  const place = target.positionComponent;
  const mark = MarkedGround.instance.near(place, NEAR);
  if (!mark) return FAILURE;
  // A blow that he began now would hold him, on a slow device until it is too late.
  if (timer.currTimer < mark.since + NOTICE) return RUNNING;
  const isSafe = (x: number, y: number) =>
    GameMathUtils.get3dDistanceFromTowPixelPoint({ x, y }, mark) > mark.radius;
  const goal = isMoving(target) && target.moveComponent.movePathArr.at(-1);
  const { TILE_SIZE } = MapConst;
  if (goal && isSafe((goal.x + 0.5) * TILE_SIZE, (goal.y + 0.5) * TILE_SIZE)) return RUNNING;
  const { findPathSystem } = Global.model.systems;
  if (isSafe(place.x, place.y)) {
    if (goal) findPathSystem.stopEntityMove(target);
    return RUNNING;
  }
  if (!target.tryBreakCurAction()) return RUNNING;
  const from = tileOf(target);
  const map = MapModel.instance;
  const out = wayOut(
    { x: mark.x, y: mark.y, radius: mark.radius + CLEARANCE },
    place,
    ({ x, y }) => !map.isSolid(x, y) && !map.hasBarrier(from.x, from.y, x, y),
  );
  // Who is held, or walled in, fights on.
  if (!out || !CharStateCheck.canMove(target)) return FAILURE;
  findPathSystem.entityMove(target, out);
  return RUNNING;
};
