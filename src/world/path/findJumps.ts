import type { Place } from '../../core/helpers/tiles';
import { MapModel } from '../map/MapModel';
import { JumpModel, landsOn, tileKey } from './JumpModel';
import type { Waypoint } from './Waypoint';

interface Stop extends Place {
  area: number;
  /** The length of the way here, and where it comes from. */
  length: number;
  before: Stop | undefined;
  isDone: boolean;
}

/** The jumps that a walk between two tiles takes, with its goal; null when it needs none, or none lead there. */
export function findJumps(start: Place, target: Place): Waypoint[] | null {
  const map = MapModel.instance;
  const [from, to] = [map.getTileArea(start.x, start.y), map.getTileArea(target.x, target.y)];
  if (from === to || to < 0 || !checkAreaIsConnect(from, to)) return null;
  const jumps = dijstraInit(start, from, target, to);
  if (!jumps) return null;
  const [[, x, y], next] = jumps;
  const jump = JumpModel.instance.getJumpByNode(start.x, start.y);
  const jumpsAtOnce = jump && next && landsOn(jump, { x: next[1], y: next[2] });
  if (x === start.x && y === start.y && !jumpsAtOnce) jumps.shift();
  return jumps;
}

/** Whether jumps lead from one path area of the map to another. */
export function checkAreaIsConnect(areaID: number, targetAreaID: number): boolean {
  const areas = new Set([areaID]);
  // Areas that are reached on the way are visited, too.
  for (const area of areas) {
    if (area === targetAreaID) return true;
    for (const jump of JumpModel.instance.getJumpsByAreaID(area)) areas.add(jump.targetArea);
  }
  return false;
}

/**
 * The shortest way between two path areas: the jumps to take with the tile that each lands on, and the goal. It
 * begins with the start tile when a jump begins or ends there. Null without a way.
 */
export function dijstraInit(
  start: Place,
  startArea: number,
  goal: Place,
  goalArea: number,
): Waypoint[] | null {
  const model = JumpModel.instance;
  const stops = new Map<string, Stop>();
  const stopAt = (x: number, y: number, area: number): Stop => {
    const key = tileKey(x, y);
    let stop = stops.get(key);
    if (!stop) stops.set(key, (stop = { x, y, area, length: Infinity, before: undefined, isDone: false }));
    return stop;
  };
  for (const jump of model.jumps) {
    stopAt(jump.nodeX, jump.nodeY, jump.nodeArea);
    stopAt(jump.targetX, jump.targetY, jump.targetArea);
  }
  const first = stopAt(start.x, start.y, startArea);
  const last = stopAt(goal.x, goal.y, goalArea);
  if (first === last) return null;

  first.length = 0;
  for (let from = nearest(stops); from && from !== last; from = nearest(stops)) {
    from.isDone = true;
    for (const to of stops.values()) {
      const length = from.length + stepLength(from, to, to === last);
      if (to.isDone || length >= to.length) continue;
      to.length = length;
      to.before = from;
    }
  }
  if (!last.before) return null;

  const { mapID } = MapModel.instance;
  const route: Waypoint[] = [];
  for (let stop: Stop | undefined = last; stop; stop = stop.before) {
    if (stop !== first || model.isJump(stop.x, stop.y) || model.isJumpTarget(stop.x, stop.y)) {
      route.unshift([mapID, stop.x, stop.y, 0]);
    }
  }
  return route;
}

function nearest(stops: Map<string, Stop>): Stop | undefined {
  let found: Stop | undefined;
  for (const stop of stops.values()) {
    if (!stop.isDone && stop.length < (found?.length ?? Infinity)) found = stop;
  }
  return found;
}

/** A jump is short. A walk on the way ends at the start of a jump rather than at a place where one lands. */
function stepLength(from: Stop, to: Stop, isGoal: boolean): number {
  const model = JumpModel.instance;
  if (from.area === to.area && from.area >= 0) {
    const distance = Math.trunc(Math.hypot(to.x - from.x, to.y - from.y));
    if (isGoal) return distance;
    if (model.isJumpTarget(to.x, to.y)) return distance * 2;
    return model.isJump(to.x, to.y) ? distance + 10 : distance;
  }
  const isJump = model.jumps.some(
    ({ nodeX, nodeY, targetX, targetY }) =>
      nodeX === from.x && nodeY === from.y && targetX === to.x && targetY === to.y,
  );
  return isJump ? 1 : Infinity;
}
