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
import type { Skill } from './Skill';

/** Map pixels that somebody leaves between himself and a marked circle. */
const CLEARANCE = 25;

/** The circle that a monster shows where a blow will fall for which it gathers itself. */
export const markFor = (caster: Fighter, skill: Skill, origin: Place, point: Place): Circle | undefined =>
  caster instanceof Monster && skill.row.chantTime
    ? circleOf(skill.rangePars, skill.isAtAim ? point : origin)
    : undefined;

/** That of the blow which is about to fall. */
export const markOf = (one: Fighter | undefined): Circle | undefined =>
  one?.chant && markFor(one, one.chant.skill, one.sprite, one.chant.point);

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
