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

/** Puts a node where its docking wants it in its parent. Two opposite edges stretch it. */
export function dock(node: Node, parent: Node, { left, right, top, bottom, centerX, centerY }: Docking) {
  if (left !== undefined && right !== undefined) node.width = (parent.width - left - right) / node.scaleX;
  if (top !== undefined && bottom !== undefined) node.height = (parent.height - top - bottom) / node.scaleY;
  const x = along(left, right, centerX, parent.width, node.displayWidth);
  const y = along(top, bottom, centerY, parent.height, node.displayHeight);
  if (x !== undefined) node.x = x + node.pivotX * node.scaleX;
  if (y !== undefined) node.y = y + node.pivotY * node.scaleY;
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
