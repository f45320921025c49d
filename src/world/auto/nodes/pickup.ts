// The player's character fetches loot.

import { Global } from '../../../core/Global';
import type { DropAvatar } from '../../drops/DropAvatar';
import { DropManager } from '../../drops/DropManager';
import { Picker, PickupManager } from '../../drops/PickupManager';
import { CharStateCheck } from '../../entity/CharStateCheck';
import { type BehaviorNode, FAILURE, RUNNING, type Status, statusOf, SUCCESS } from '../BehaviorTree';
import { isMoving, livingPlayer, picksUpHimself } from './measures';

function chosen(): DropAvatar | undefined {
  return DropManager.instace.getSprite(PickupManager.instace.chosenBy(Picker.PLAYER));
}

function giveUp(): Status {
  PickupManager.instace.release(Picker.PLAYER);
  return FAILURE;
}

/** Chooses what he fetches next; false when there is nothing. */
export function chooseLoot(): boolean {
  const pickups = PickupManager.instace;
  pickups.release(Picker.PLAYER);
  if (!livingPlayer() || !pickups.dropIDS.length || !picksUpHimself()) return false;
  return pickups.choose(Picker.PLAYER);
}

export const IsMainCharCanPickup: BehaviorNode = () => statusOf(chooseLoot());

/** Nobody runs off in the middle of a blow, nor while something holds him. */
export const MainCharFinishCast: BehaviorNode = ({ target }) => {
  if (!target.tryBreakCurAction()) return RUNNING;
  return CharStateCheck.canMove(target) ? SUCCESS : giveUp();
};

export const MainCharPickupStartMove: BehaviorNode = ({ target }) => {
  const drop = chosen();
  if (!drop) return giveUp();
  if (drop.isInReachOf(target)) return SUCCESS;
  Global.model.systems.findPathSystem.entityMove(target, { x: drop.posX, y: drop.posY });
  // No way leads there: it must not keep him from the others.
  if (!isMoving(target)) PickupManager.instace.putAside(drop.name);
  return SUCCESS;
};

export const MainCharPickupMove: BehaviorNode = ({ target }) => {
  const drop = chosen();
  if (!drop || !isMoving(target)) return giveUp();
  return drop.isInReachOf(target) ? SUCCESS : RUNNING;
};

export const isMainCharPickupNoMove: BehaviorNode = ({ target }) => {
  if (!livingPlayer()) return FAILURE;
  const drop = chosen();
  return drop ? statusOf(drop.isInReachOf(target)) : giveUp();
};

/** The player is to see what he gets. */
export const MainCharAwaitLanding: BehaviorNode = () => {
  const drop = chosen();
  if (!drop) return giveUp();
  return drop.isDropOver ? SUCCESS : RUNNING;
};

export const MainCharPickup: BehaviorNode = () => {
  DropManager.instace.recovery(PickupManager.instace.chosenBy(Picker.PLAYER));
  return SUCCESS;
};
