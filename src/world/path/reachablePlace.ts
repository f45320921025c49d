import type { Place } from '../../core/helpers/tiles';
import { MapModel } from '../map/MapModel';
import { checkAreaIsConnect } from './findJumps';
import { JumpModel, type JumpVo } from './JumpModel';

/** A jump counts as leading past an aim when it starts and lands on opposite sides of it. */
const OPPOSITE = (150 / 180) * Math.PI;
/** Steps of a tile that are tried from an aim back towards the walker. */
const STEPS_BACK = 99;

/** Where a walk to an aim can lead: the aim, or a place on the way to it; nothing when there is none. */
export function reachablePlace(start: Place, aim: Place): Place | undefined {
  const map = MapModel.instance;
  const near = map.getGroundWalkableTile(aim);
  if (!near) return undefined;
  const startArea = map.getTileArea(start.x, start.y);
  const aimArea = map.getTileArea(near.x, near.y);
  if (aimArea === startArea) return near;
  if (checkAreaIsConnect(startArea, aimArea)) return map.isSolid(aim.x, aim.y) ? near : aim;
  return jumpPast(start, aim, startArea) ?? stepBack(start, aim, startArea);
}

/** The start of the jump that leads the furthest past an aim. */
function jumpPast(start: Place, aim: Place, area: number): Place | undefined {
  let best: JumpVo | undefined;
  let widest = OPPOSITE;
  for (const jump of JumpModel.instance.getJumpsByAreaID(area)) {
    const angle = angleAt(aim, start, { x: jump.targetX, y: jump.targetY });
    if (angle <= widest) continue;
    widest = angle;
    best = jump;
  }
  return best && { x: best.nodeX, y: best.nodeY };
}

/** The last tile of the walker's area on the straight way to an aim. */
function stepBack(start: Place, aim: Place, area: number): Place | undefined {
  const map = MapModel.instance;
  const length = Math.hypot(start.x - aim.x, start.y - aim.y);
  const dx = (start.x - aim.x) / length;
  const dy = (start.y - aim.y) / length;
  for (let step = 1; step <= STEPS_BACK; step++) {
    const x = Math.max(Math.round(aim.x + dx * step), 0);
    const y = Math.max(Math.round(aim.y + dy * step), 0);
    if (!map.isSolid(x, y) && map.getTileArea(x, y) === area) return { x, y };
  }
  return undefined;
}

/** Between the directions from a point to two others, in radians; −1 when one of them is the point itself. */
function angleAt(point: Place, first: Place, second: Place): number {
  const [ax, ay] = [first.x - point.x, first.y - point.y];
  const [bx, by] = [second.x - point.x, second.y - point.y];
  const lengths = Math.hypot(ax, ay) * Math.hypot(bx, by);
  return lengths ? Math.acos(Math.min(Math.max((ax * bx + ay * by) / lengths, -1), 1)) : -1;
}
