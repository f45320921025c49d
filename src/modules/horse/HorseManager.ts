import { Global } from '../../core/Global';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { getRideStatus } from '../../core/helpers/shortcuts';
import { Single, single } from '../../core/single';
import { timer } from '../../kit/time/Timer';
import { isMoving } from '../../world/auto/nodes/measures';
import { MarkedGround } from '../../world/combat/targets/MarkedGround';
import { EntityType } from '../../world/entity/EntityType';
import type { GameEntity } from '../../world/entity/GameEntity';
import { mayMount } from './terms';

const CHECK_EVERY = 1000;
const NOT_DUE = -1;
/** The server knows that he wants to ride. If it refuses, as on some maps, it isn't asked again there. */
const ASKED = Infinity;
/** Tiles from a rider's middle to whoever stands clear of his mount. */
const LENGTH = 4;

/** Takes the player off his mount in a fight or a talk, and puts him back on when it has been quiet for a while. */
export class HorseManager extends Single {
  static get instance(): HorseManager {
    return single(HorseManager);
  }

  /** By the local clock. At first it is due: who owns a mount enters the game riding. */
  autoRideTime = 0;
  private readonly _autoCD = gameSetNumber('AutoMountCD', 0);

  start() {
    timer.loop(CHECK_EVERY, this, this.check);
  }

  /** With true he gets off, and the wait begins anew; with false he tries to mount. */
  swapRide(dismount: boolean) {
    const { user, horseProxy } = Global.model;
    if (dismount) this.autoRideTime = Date.now() + this._autoCD;
    const { can, isRide } = getRideStatus();
    if (!can) return;
    if (!dismount) {
      const { commonData, pkCombat } = user.data;
      if (!mayMount({ death: commonData.death, pkCombat })) return;
      this.autoRideTime = isRide ? NOT_DUE : ASKED;
    }
    if (isRide === dismount) horseProxy.send_1157(isRide);
  }

  /** On each arrival. What was refused on one map may be granted on the next, and what a dying line took along nobody has heard. */
  resume() {
    if (this.autoRideTime === ASKED) this.autoRideTime = 0;
  }

  /** By the player's own hand: that lasts until the next blow. */
  toggle() {
    this.autoRideTime = NOT_DUE;
    Global.model.horseProxy.send_1157(getRideStatus().isRide);
  }

  /** While somebody speaks to him, whom his mount would hide. With the end of that he is soon back on. */
  listen() {
    if (this.autoRideTime === NOT_DUE && !getRideStatus().isRide) return;
    this.swapRide(true);
    this.autoRideTime = Date.now() + 2 * CHECK_EVERY;
  }

  /** Where he comes to stand. Who mounts there by his own hand stays mounted. */
  arrive() {
    if (isWithSomebody()) this.listen();
  }

  check() {
    // What is asked on a lost line reaches nobody.
    if (this.autoRideTime === NOT_DUE || !Global.isSocketConnect) return;
    // A blow that is about to fall belongs to the fight, though he may run from it.
    if (MarkedGround.instance.warnedUntil) this.autoRideTime = Date.now() + this._autoCD;
    if (this.autoRideTime < Date.now() && !isChoosing() && !isWithSomebody()) this.swapRide(false);
  }
}

/** He is before what he is to find, which his mount would hide. For a few steps nobody mounts, unless he has to hurry. */
function isChoosing(): boolean {
  const { entityMgr, taskProxy } = Global.model;
  return taskProxy.inSight.length > 0 && !(taskProxy.hurriedUntil && isMoving(entityMgr.getMainChar()!));
}

/** Who rides would hide whom he stands with, or what he is about to gather. */
function isWithSomebody(): boolean {
  const { entityMgr, task } = Global.model;
  const player = entityMgr.getMainChar();
  if (!player || isMoving(player)) return false;
  const { tile_x: x, tile_y: y } = player.positionComponent;
  const isNear = ({ positionComponent: { tile_x, tile_y } }: GameEntity) =>
    Math.abs(tile_x - x) < LENGTH && Math.abs(tile_y - y) < LENGTH;
  return (
    entityMgr.getEntityByType(EntityType.NPC).some(isNear) ||
    entityMgr.getEntityByType(EntityType.GATHER).some((one) => isNear(one) && task.asksFor(one))
  );
}
