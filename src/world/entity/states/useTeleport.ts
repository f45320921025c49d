import { CS163_SwitchMapSchema } from '#proto/common';
import { TIP_ESCORTING } from '../../../core/commonWords';
import { contributions } from '../../../core/contributions';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import type { TbTeleport } from '../../../core/tables/TbTeleport';
import { timer } from '../../../kit/time/Timer';
import { ClientSocket } from '../../../net/ClientSocket';
import { MapModel } from '../../map/MapModel';
import { ComponentConst } from '../ComponentConst';

/** Milliseconds until the same teleport is asked again: who steers by the joystick passes it for many frames. */
const PAUSE = 1000;
const asked = { id: '', until: 0 };
/** Until then he knows that his cart keeps him, as long as he steers against the gate. */
let toldUntil = 0;

/** The server has put the player somewhere. Answers whether he had asked for a teleport, which is over with that. */
export function endTeleport(): boolean {
  const wasAsked = !!asked.id;
  asked.id = '';
  return wasAsked;
}

/** Asks to be taken through a teleport. Who escorts a cart lets the cart lead through it, unless he `leavesCart`. */
export function useTeleport({ id, targetMapId }: TbTeleport, { leavesCart = false } = {}) {
  const { tabBase, entityMgr, scene } = Global.model;
  // Who holds the stick while the map loads isn't sent back by its first gate.
  if (scene.isRockerMoving && targetMapId === scene.heldFrom && targetMapId !== scene.currentMapID) return;
  const isCopy = tabBase.tbMapPublicData[targetMapId]?.type >= GameEnum.MAP_TYPE_COPY;
  if (!isCopy && !leavesCart && entityMgr.getMainBiaoche()) return stayWithCart();
  const now = timer.currTimer;
  if (id === asked.id && now < asked.until) return;
  asked.id = id;
  asked.until = now + PAUSE;
  if (isCopy) contributions.copies?.sendInCopyMap(targetMapId);
  else ClientSocket.send(CS163_SwitchMapSchema, { id, mapId: MapModel.instance.mapID });
}

/**
 * A route that leads on behind the gate ends here: he would run on the spot until the escort's time is up. Who only follows his
 * cart is not told.
 */
function stayWithCart() {
  const { autoPlay, entityMgr, systems, tips } = Global.model;
  const player = entityMgr.getMainChar();
  const isLed = !!player?.getComponent(ComponentConst.MOVE)?.autoMapPath.length;
  if (!isLed && autoPlay.myState !== GameEnum.HAND_CONTROL) return;
  if (isLed) {
    systems.findPathSystem.stopEntityMove(player);
    autoPlay.stopMove();
  }
  if (isLed || timer.currTimer >= toldUntil) tips.showTip(TIP_ESCORTING);
  toldUntil = timer.currTimer + PAUSE;
}
