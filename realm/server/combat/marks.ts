import type { Place } from '../../../src/core/helpers/tiles';
import {
  type Circle,
  circleOf,
  covers,
  wayAround,
  wayOut,
  widened,
} from '../../../src/world/combat/targets/wayOut';
import type { SceneMap } from '../scene/SceneMap';
import type { Fighter } from './Fighter';
import { Monster } from './Monster';

/** Map pixels that somebody leaves between himself and a marked circle. */
const CLEARANCE = 25;

/** The ground on which a monster's blow is about to fall. */
export function markOf(one: Fighter | undefined): Circle | undefined {
  if (!(one instanceof Monster) || !one.chant) return undefined;
  const { skill, point } = one.chant;
  return circleOf(skill.rangePars, skill.isAtAim ? point : one);
}

/** Where somebody who stands in a circle runs; nothing where he is safe, or walled in. */
export function escapeFrom(
  mark: Circle | undefined,
  from: Place & { tile: Place },
  { ground }: SceneMap,
): Place | undefined {
  if (!mark || !covers(mark, from)) return undefined;
  const circle = widened(mark, CLEARANCE);
  const isStraight = (tile: Place) => ground.isWay([from.tile, tile]);
  const isOpen = (tile: Place) => ground.isWay([tile, tile]);
  return wayOut(circle, from, isStraight) ?? wayAround(circle, from, isOpen, isOpen);
}
