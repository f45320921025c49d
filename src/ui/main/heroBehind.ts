import { Global } from '../../core/Global';
import type { Node } from '../../kit/display/Node';

/** The alpha of what stands in front of him. */
export const SHEER = 0.45;
/** Milliseconds between two looks. */
export const LOOK = 250;
/** Stage pixels from the middle of his figure to its side. */
const HALF_HERO = 40;

/** What stands on the left, from where to where. */
export type Span = Pick<Node, 'x' | 'width'>;

/** At a map's own edge the camera stops, and the hero walks on behind the columns on the left, to which a view belongs. */
export function isHeroBehind({ x, width }: Span): boolean {
  const { entityMgr, world } = Global.model;
  const place = entityMgr.getMainChar()?.positionComponent;
  if (!place) return false;
  const middle = world.scene2d.localToGlobal(place.x, place.y).x;
  return middle - HALF_HERO < x + width && middle + HALF_HERO > x;
}
