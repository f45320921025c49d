import type { Node } from '../display/Node';
import type { Stage } from './Stage';

/** Page pixels by which a finger may miss what it means. */
const REACH = 8;
/** Looked at one after another, so that the nearest is found first. */
const RINGS = 4;
const DIRECTIONS = 8;

/** Whether a click on a node does something within `surface`, which holds it. */
function answersClick(node: Node, surface: Node): boolean {
  for (let one: Node | null = node; one; one = one.parent) {
    if (one.listeners.has('click')) return true;
    if (one === surface) return false;
  }
  return false;
}

/**
 * What a finger means that has hit nothing to press: the nearest control of the same window, and only where it is seen.
 * The map is a surface of its own, without controls, so a tap beside a button of the main screen stays on the map.
 * `pageScale` is that of the stage, or of the page that one asks about.
 */
export function nearControl(
  stage: Stage,
  hit: Node,
  x: number,
  y: number,
  pageScale = stage.pageScale,
): Node {
  let surface = hit;
  for (let one = hit.parent; one && one !== stage; one = one.parent) if (one.catchesPointer) surface = one;
  if (hit === stage || answersClick(hit, surface)) return hit;
  const step = (REACH * pageScale) / RINGS;
  for (let ring = 1; ring <= RINGS; ring++) {
    for (let direction = 0; direction < DIRECTIONS; direction++) {
      const angle = (direction * 2 * Math.PI) / DIRECTIONS;
      const atX = x + Math.cos(angle) * ring * step;
      const atY = y + Math.sin(angle) * ring * step;
      const place = surface.parent!.globalToLocal(atX, atY);
      const near = surface.hit(place.x, place.y);
      // Another window may lie over it.
      if (near && answersClick(near, surface) && stage.hitAt(atX, atY) === near) return near;
    }
  }
  return hit;
}
