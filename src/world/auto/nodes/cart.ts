// The escort: the player's cart on its way, and the player beside it.

import { CS163_SwitchMapSchema } from '#proto/common';
import { contributions } from '../../../core/contributions';
import { Global } from '../../../core/Global';
import { getDis, getDistance, type Place, world2tile } from '../../../core/helpers/tiles';
import { ClientSocket } from '../../../net/ClientSocket';
import { ComponentConst } from '../../entity/ComponentConst';
import type { GameEntity } from '../../entity/GameEntity';
import { tileOf } from '../../entity/tileOf';
import { MapConst } from '../../map/MapConst';
import { MapModel } from '../../map/MapModel';
import { MapProxy } from '../../scene/MapProxy';
import { type BehaviorNode, FAILURE, RUNNING, statusOf, SUCCESS } from '../BehaviorTree';
import type { BiaoCheComponent } from '../BiaoCheComponent';
import { groundDistance, isMoving, walkStraight } from './measures';

/** Corners of its way that the cart takes before it looks for the player again. */
const LEG = 2;
/** Tiles within which it comes to a stand. */
const ROLL = 3;
/** Tiles from its goal within which the cart has arrived. */
const ARRIVED = 1;
/** Of the distance up to which the cart goes on. There the player stops: clear of its load, and still near on a way up the map. */
const STAND_OFF = 0.65;
/** Of the same, from where he follows it: in strides, not tile by tile. Nearer than that he has arrived with it. */
const FOLLOW = 0.9;
/** Milliseconds after which a way that was not found, or not gone to its end, is sought again. */
const RETRY = 2000;
/** The `type` of a request to switch maps that is the cart's. */
const BY_CART = 1;

/** Map pixels behind the cart. */
const behind = (part: number) => (contributions.escort?.reach() ?? 0) * MapConst.TILE_SIZE * part;
const standOff = () => behind(STAND_OFF);

const errandOf = (cart: GameEntity | undefined) => cart?.getComponent(ComponentConst.BIAO_CHE);

// The cart

export function BiaoCheFindPath(): BehaviorNode {
  let nextSearch = 0;
  return ({ target, time }) => {
    const errand = errandOf(target);
    if (errand?.movePath) return SUCCESS;
    if (!errand || time < nextSearch) return FAILURE;
    nextSearch = time + RETRY;
    const goal = goalOnThisMap(errand);
    const path = goal ? MapModel.instance.navFindPath.findPath(tileOf(target), goal, 0) : [];
    if (path.length) errand.movePath = path.slice(1);
    return statusOf(path.length);
  };
}

/** Its goal, or the first teleport on the way there. */
function goalOnThisMap({ targetMapId, targetPoint }: BiaoCheComponent): Place | undefined {
  const { scene, systems } = Global.model;
  if (!targetMapId || targetMapId === scene.currentMapID) return targetPoint;
  const hop = systems.findPathSystem.search(scene.currentMapID, targetMapId)?.[0];
  return hop && { x: hop[1], y: hop[2] };
}

export const BiaoCheMove: BehaviorNode = ({ target }) => {
  if (isMoving(target)) return RUNNING;
  const path = errandOf(target)?.movePath;
  if (!path?.length) return SUCCESS;
  walkStraight(target, path.splice(0, LEG));
  return RUNNING;
};

/**
 * The player has fallen behind, or robbers bar its way: it rolls to a stand, and goes on from there once he is back. It never
 * stops at once: whoever sees it a little further on would see it turn round and come back.
 */
export const BiaoCheWait: BehaviorNode = ({ target }) => {
  const path = errandOf(target)?.movePath;
  if (!path || !isMoving(target)) return FAILURE;
  const [next, ...rest] = target.moveComponent.movePathArr;
  const { x, y } = world2tile(target.positionComponent.x, target.positionComponent.y);
  const way = getDis(x, y, next.x, next.y);
  if (way <= ROLL && !rest.length) return SUCCESS;
  path.unshift(...(way <= ROLL ? rest : [next, ...rest]));
  const ahead = (from: number, to: number) => Math.round(from + ((to - from) * (ROLL - 1)) / way);
  walkStraight(target, [way <= ROLL ? next : { x: ahead(x, next.x), y: ahead(y, next.y) }]);
  return SUCCESS;
};

export const BiaoCheIsArrivedEnd: BehaviorNode = ({ target }) => {
  const { entityMgr, autoPlay } = Global.model;
  const errand = errandOf(target);
  const player = entityMgr.getMainChar();
  if (!player || !errand?.targetPoint || errand.targetMapId !== target.dataInfo?.mapId) return FAILURE;
  if (!errand.isMainCharNear) {
    errand.isOver = false;
    return FAILURE;
  }
  if (groundDistance(player, target) >= behind(FOLLOW)) return FAILURE;
  const { tile_x, tile_y } = target.positionComponent;
  if (getDistance(tile_x, tile_y, errand.targetPoint.x, errand.targetPoint.y) > ARRIVED) return FAILURE;
  contributions.escort?.arrived();
  autoPlay.stopAutoYabiao();
  errand.isOver = true;
  return SUCCESS;
};

export const BiaoCheIsArrivedTransfer: BehaviorNode = ({ target }) => {
  const errand = errandOf(target);
  if (errand?.isTransfering) return SUCCESS;
  const mapId = target.dataInfo?.mapId;
  // The dead take no cart along: it waits for the player to stand again.
  if (!errand?.isMainCharNear || Global.model.user.death || mapId === errand.targetMapId) return FAILURE;
  const { tile_x, tile_y } = target.positionComponent;
  const teleport = Global.model.scene.isTeleport(tile_x, tile_y);
  if (!teleport) return FAILURE;
  ClientSocket.send(CS163_SwitchMapSchema, { id: String(teleport.id), mapId, type: BY_CART });
  errand.isTransfering = true;
  return SUCCESS;
};

export const BiaoCheIsCanMove: BehaviorNode = ({ target }) =>
  statusOf(
    !MapProxy.instance.isLoadMap && errandOf(target)?.isMainCharNear && !contributions.escort?.isHeld(),
  );

/** Asks about the player's cart, in whosever tree it stands. */
export const BiaoCheIsShowReward: BehaviorNode = () =>
  statusOf(errandOf(Global.model.entityMgr.getMainBiaoche())?.isOver);

// The player

/** Walks to where the server has last seen the cart, until he sees it. He sets out anew when a blow has stopped him. */
export function YaBiaoMove(): BehaviorNode {
  let nextStart = 0;
  return ({ target, time }) => {
    if (isMoving(target) || target.isJumping) return RUNNING;
    const { entityMgr, scene, systems } = Global.model;
    if (entityMgr.getMainBiaoche()) return SUCCESS;
    if (time < nextStart) return RUNNING;
    nextStart = time + RETRY;
    const place = contributions.escort?.place();
    if (!place) return RUNNING;
    const { mapId, x, y } = place;
    if (mapId === scene.currentMapID) systems.findPathSystem.currMapFindPath(null, { x, y }, standOff());
    else systems.findPathSystem.crossMapFindPath(null, mapId, { x, y }, standOff());
    return RUNNING;
  };
}

export const YaBiaoMoveToBiaoChe: BehaviorNode = ({ target }) => {
  const { entityMgr, systems } = Global.model;
  const cart = entityMgr.getMainBiaoche();
  if (!cart) return FAILURE;
  const [own, its] = [target.positionComponent, cart.positionComponent];
  const way = groundDistance(target, cart);
  // One that robbers hold up he comes up to.
  if (way < behind(contributions.escort?.isHeld() ? STAND_OFF : FOLLOW)) return FAILURE;
  // Up and down the map fewer pixels are as far, and the cart is as much shorter.
  const pixels = getDis(own.x, own.y, its.x, its.y) / way;
  systems.findPathSystem.currMapFindPath(null, tileOf(cart), standOff() * pixels);
  return SUCCESS;
};

export const YaBiaoEnd: BehaviorNode = () => {
  Global.model.autoPlay.stopAutoYabiao();
  return SUCCESS;
};
