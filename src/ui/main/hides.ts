import { Global } from '../../core/Global';
import type { Area, Node } from '../../kit/display/Node';
import { TextNode } from '../../kit/display/TextNode';
import { timer } from '../../kit/time/Timer';
import { Scene_data } from '../../kv3d/base/Scene_data';
import type { GameEntity } from '../../world/entity/GameEntity';

/** The alpha of what stands in front of somebody whom he has to see. Its words can still be read. */
export const SHEER = 0.5;
/** Milliseconds between two looks. */
export const LOOK = 250;
/** Half of what is seen of a figure from either side, without its arms, by its height. */
const STOUT = 0.15;

/** Lets be seen whoever fights behind a view of the map, but for its words and the parts that are needed in a fight. */
export function showFightThrough(view: Node, needed?: Node) {
  const look = () => {
    const alpha = hides(view, placesOfFight()) ? SHEER : 1;
    for (const part of view.children) if (part !== needed && !(part instanceof TextNode)) part.alpha = alpha;
  };
  view.on('display', view, () => timer.loop(LOOK, view, look));
  view.on('undisplay', view, () => timer.clear(view, look));
}

/**
 * Himself, who stands in the middle but at a map's own edge, where the camera stops; all bosses; and the ground beside him
 * that one of them is about to strike. Who reads a clue looks for no boss, until one is upon him.
 */
export function placesOfFight(): Area[] {
  const { entityMgr, fightClock, taskProxy } = Global.model;
  const player = entityMgr.getMainChar();
  const bosses = taskProxy.clue && !fightClock.isWithBoss ? [] : entityMgr.bosses;
  const places = [...(player ? [player] : []), ...bosses].map(outlineOf);
  const { mark } = fightClock;
  if (mark) places.push(areaOf(mark));
  return places;
}

/** The ground is seen at an angle. */
function areaOf({ x, y, radius }: NonNullable<typeof Global.model.fightClock.mark>): Area {
  const { scene2d } = Global.model.world;
  const depth = radius / Scene_data.SCALE_Z;
  const from = scene2d.localToGlobal(x - radius, y - depth);
  const to = scene2d.localToGlobal(x + radius, y + depth);
  return { ...from, width: to.x - from.x, height: to.y - from.y };
}

/** Where somebody is seen on the stage. */
export function outlineOf({ positionComponent: { x, y }, renderComponent: { char } }: GameEntity): Area {
  const { scene2d } = Global.model.world;
  const feet = scene2d.localToGlobal(x, y);
  const head = scene2d.localToGlobal(x, y - char.tittleHeight);
  const height = feet.y - head.y;
  return { x: feet.x - height * STOUT, y: head.y, width: 2 * height * STOUT, height };
}

/** Something of a node is drawn over one of these parts of the stage. */
export function hides(node: Node, places: readonly Area[]): boolean {
  if (!node.displayed) return false;
  for (let i = 0; i < places.length; i++) if (node.isDrawnOver(places[i])) return true;
  return false;
}
