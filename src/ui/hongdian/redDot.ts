import { Image } from '../../kit/display/Image';
import type { Node } from '../../kit/display/Node';
import { pool } from '../../kit/events/Pool';
import { IconButton } from '../main/IconButton';

const name = 'hongdian';

/** Puts a red dot on a node, above whatever else it holds. A node has at most one, which stays where it is. */
export function addRedDot(node: Node, skin: string, x: number, y: number) {
  if (node.getChildByName(name)) return;
  const dot = pool.take<Image>(name) ?? Object.assign(new Image(), { name, zOrder: 10_000 });
  dot.skin = skin;
  node.addChild(dot.pos(x, y));
  // Entering the game, a dot would hang in the air until its icon has come.
  const icon = node instanceof IconButton ? node.image : undefined;
  dot.visible = !icon?.skin || !!icon.picture;
  if (!dot.visible) icon!.once('loaded', dot, () => (dot.visible = true));
}

export function removeRedDot(node: Node) {
  const dot = node.getChildByName(name);
  if (dot) pool.put(name, dot.removeSelf());
}

export const hasRedDot = (node: Node) => !!node.getChildByName(name);
