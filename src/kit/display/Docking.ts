import type { Node } from './Node';

/** Distances to the parent's edges and centre; the node follows when either size changes. */
export interface Docking {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  centerX?: number;
  centerY?: number;
}

export const dockingEdges = ['left', 'right', 'top', 'bottom', 'centerX', 'centerY'] as const;

/** What is docked beyond its parent's far edge is no part of the parent's size: each would push the other on for ever. */
export const hangsOver = (distanceToEnd: number) => distanceToEnd < 0;

/**
 * Puts a node where its docking wants it in its parent, or in the parent's `dockArea`. Two opposite edges stretch it;
 * with all four it covers the parent whole, and what docks in it keeps to the same area.
 */
export function dock(node: Node, parent: Node, { left, right, top, bottom, centerX, centerY }: Docking) {
  const isWide = left !== undefined && right !== undefined;
  const isHigh = top !== undefined && bottom !== undefined;
  const area = isWide && isHigh ? undefined : parent.dockArea;
  if (!area && parent.dockArea && !left && !right && !top && !bottom) node.dockArea = parent.dockArea;
  const { width, height } = area ?? parent;
  // A parent that has no size yet would turn its pictures over, and they stay so.
  if (isWide) node.width = Math.max(0, width - left - right) / node.scaleX;
  if (isHigh) node.height = Math.max(0, height - top - bottom) / node.scaleY;
  const x = along(left, right, centerX, width, node.displayWidth);
  const y = along(top, bottom, centerY, height, node.displayHeight);
  if (x !== undefined) node.x = x + (area?.x ?? 0) + node.pivotX * node.scaleX;
  if (y !== undefined) node.y = y + (area?.y ?? 0) + node.pivotY * node.scaleY;
}

function along(
  start: number | undefined,
  end: number | undefined,
  center: number | undefined,
  space: number,
  size: number,
): number | undefined {
  if (start !== undefined) return start;
  if (end !== undefined) return space - end - size;
  return center === undefined ? undefined : Math.round((space - size) / 2 + center);
}
