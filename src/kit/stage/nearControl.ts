import type { Node } from '../display/Node';
import type { Stage } from './Stage';

// Page pixels
/** By so much a finger may miss what it means in a window. */
export const REACH = 8;
/** A control that stands by itself above the map answers within so many, however small its picture is. */
export const THUMB = 40;
/** So far outside of the smallest such control a finger still counts as on it. */
const FARTHEST = 12;
/** Looked at one after another, so that the nearest is found first. */
const STEP = 2;

const DIRECTIONS = 8;

/** What answers a click on a node, up to `surface`, which holds it. */
function controlAt(node: Node, surface: Node): Node | undefined {
  for (let one: Node | null = node; one; one = one.parent) {
    if (one.listeners.has('click')) return one;
    if (one === surface) return undefined;
  }
  return undefined;
}

/**
 * What a finger means that has hit nothing to press: the nearest control of the same window, and only where it is seen.
 * In a row that can be pressed itself it means a link beside it.
 * Over the map it means a control beside it only as far as that is smaller than a thumb: the rest is for walking.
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
  if (hit === stage) return hit;
  const control = controlAt(hit, surface);
  const layer = layerOf(hit, stage);
  for (let distance = STEP; distance <= (control ? REACH : FARTHEST); distance += STEP) {
    for (let direction = 0; direction < DIRECTIONS; direction++) {
      const angle = (direction * 2 * Math.PI) / DIRECTIONS;
      const near = stage.hitAt(
        x + Math.cos(angle) * distance * pageScale,
        y + Math.sin(angle) * distance * pageScale,
      );
      if (control) {
        if (near.isLink && control.contains(near)) return near;
        continue;
      }
      const isMeant = surface.contains(near)
        ? distance <= REACH && controlAt(near, surface)
        : layerOf(near, stage) > layer && isUnderThumb(controlAt(near, stage), x, y, pageScale);
      if (isMeant) return near;
    }
  }
  return hit;
}

function layerOf(node: Node, stage: Stage): number {
  let layer = node;
  while (layer.parent && layer.parent !== stage) layer = layer.parent;
  return stage.getChildIndex(layer);
}

function isUnderThumb(control: Node | undefined, x: number, y: number, pageScale: number): boolean {
  if (!control?.parent) return false;
  const area = control.hitArea ?? { x: 0, y: 0, width: control.width, height: control.height };
  const from = control.localToGlobal(area.x, area.y);
  const to = control.localToGlobal(area.x + area.width, area.y + area.height);
  const isWithin = (at: number, start: number, end: number) =>
    Math.abs(at - (start + end) / 2) <= Math.max(end - start, THUMB * pageScale) / 2;
  return isWithin(x, from.x, to.x) && isWithin(y, from.y, to.y);
}
