import { Global } from '../../core/Global';
import type { Node } from '../../kit/display/Node';
import { mainPlaces } from './mainPlaces';

/** The alpha of what stands in front of him. */
export const SHEER = 0.45;
/** Milliseconds between two looks. */
export const LOOK = 250;
/** Stage pixels from the middle of his figure to its side. */
const HALF_HERO = 40;

/** At a map's own edge the camera stops, and the hero walks on behind the column on the left, to which a view belongs. */
export function isHeroBehind({ x }: Node): boolean {
  const { entityMgr, world } = Global.model;
  const place = entityMgr.getMainChar()?.positionComponent;
  return !!place && world.scene2d.localToGlobal(place.x, place.y).x - HALF_HERO < x + mainPlaces.task.width;
}
