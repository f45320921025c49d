// The player's elf. It flies, so its ways are straight.

import type { DropItemData } from '#proto/common';
import { Global } from '../../../core/Global';
import { getDis, type Place } from '../../../core/helpers/tiles';
import { numbers } from '../../../core/tables/derived';
import type { DropAvatar } from '../../drops/DropAvatar';
import { DropManager } from '../../drops/DropManager';
import { gainOf, Picker, PickupManager } from '../../drops/PickupManager';
import { ComponentConst } from '../../entity/ComponentConst';
import { ElvesState, SceneElvesData } from '../../entity/data/SceneElvesData';
import type { GameEntity } from '../../entity/GameEntity';
import { headingOf } from '../../entity/headingOf';
import { tileOf } from '../../entity/tileOf';
import { PointUtils } from '../../nav/PointUtils';
import { type BehaviorNode, FAILURE, RUNNING, type Status, statusOf, SUCCESS } from '../BehaviorTree';
import { isMoving, livingPlayer, mayPickUp, PickMode, standsInHim, walkStraight } from './measures';

/** A batch holds no more drops, and none that has lain fewer milliseconds. */
const BATCH_LIMIT = 30;
const BATCH_AGE = 500;
/** Milliseconds from one batch to the next. */
const BATCH_PERIOD = 1000;

/**
 * A key with no row gives an empty string, so callers can split or convert the result without a
 * check; as a number it becomes 0.
 */
const setting = (key: string) => Global.model.tabBase.tbElvesConfigData[key]?.content ?? '';

/** So many drops must lie for a batch, and these items go into one. */
function pickSettings() {
  // The text holds three parts parted by semicolons: "1,2;5;a,b" gives a count of 5 and the items
  // "a" and "b". With no text the count is NaN, and since no comparison with NaN holds, a batch is
  // then never due.
  const [jobs = '', count, items = ''] = setting('pickItem').split(';');
  return { petPickJob: numbers(jobs), petPickMaxCount: Number(count), petPickPropIDS: items.split(',') };
}

/**
 * Looked up anew by each node, because the drop can vanish or the choice be released between two
 * ticks.
 */
function chosen(): DropAvatar | undefined {
  return DropManager.instace.getSprite(PickupManager.instace.chosenBy(Picker.ELF));
}

function setState({ dataInfo }: GameEntity, state: number) {
  if (dataInfo instanceof SceneElvesData) dataInfo.curState = state;
}

/**
 * Replaces the elf's path with one straight leg, and notes the destination in its data at once,
 * while it is still on its way.
 */
function fly(elf: GameEntity, tile: Place) {
  walkStraight(elf, [tile]);
  // What the server was told last: the next drop is the nearest from there.
  if (!elf.dataInfo) return;
  elf.dataInfo.tile_x = tile.x;
  elf.dataInfo.tile_y = tile.y;
}

/**
 * Ends an errand and hands the given status through, so that a node can clean up and return in one
 * expression: FAILURE when the drop is lost, SUCCESS when the work is done.
 */
function rest(elf: GameEntity, status: Status): Status {
  PickupManager.instace.release(Picker.ELF);
  setState(elf, ElvesState.idle);
  return status;
}

/**
 * Chooses a drop and sets off for it in the same pass; ElvesPickupMove then only watches the
 * flight.
 */
export const IsElvesNeedPickup: BehaviorNode = ({ target }) => {
  const pickups = PickupManager.instace;
  // Released before the checks, so that an early FAILURE leaves no drop reserved for the elf.
  pickups.release(Picker.ELF);
  const player = livingPlayer();
  // The comparison is strict: a player without a pickItem value does not count as PLAYER_ONLY, and
  // the elf may go.
  if (!player || !pickups.dropIDS.length || player.dataInfo?.pickItem === PickMode.PLAYER_ONLY)
    return FAILURE;
  if (!mayPickUp() || !Global.model.scene.curMapPublic?.isElvesCanDrop) return FAILURE;
  const drop = pickups.choose(Picker.ELF) ? chosen() : undefined;
  // With the drop already in reach no flight is begun, and the node still succeeds.
  if (drop && !drop.isInReachOf(target)) fly(target, { x: drop.posX, y: drop.posY });
  return statusOf(drop);
};

export const ElvesPickupMove: BehaviorNode = ({ target }) => {
  const drop = chosen();
  if (drop?.isInReachOf(target)) return SUCCESS;
  // A flight that stopped short, or a drop that is gone, ends the errand; waiting on would never
  // finish.
  return drop && isMoving(target) ? RUNNING : rest(target, FAILURE);
};

export const ElvesAwaitLanding: BehaviorNode = ({ target }) => {
  const drop = chosen();
  if (!drop) return rest(target, FAILURE);
  return drop.isDropOver ? SUCCESS : RUNNING;
};

export const ElvesSinglePickup: BehaviorNode = ({ target }) => {
  setState(target, ElvesState.pick);
  // The choice is kept after the request, because ElvesPickupEnd finds the drop through it to see
  // whether an answer is pending.
  DropManager.instace.recovery(PickupManager.instace.chosenBy(Picker.ELF));
  return SUCCESS;
};

/** A refusal has no answer: the elf waits only so long. */
export const ElvesPickupEnd: BehaviorNode = ({ target }) =>
  chosen()?.isAskedFor ? RUNNING : rest(target, SUCCESS);

/** Two nodes that share a batch: many drops of the common kinds fly to the player at once. */
export function batchPickup() {
  // Read once, when the pair of nodes is made; both keep these values for as long as they live.
  const { petPickMaxCount, petPickPropIDS } = pickSettings();
  // Filled by the condition and spent by the action, so the action must run right after a
  // successful condition.
  let batch: DropItemData[] = [];
  let nextBatchPickDropTime = 0;

  const IsElvesBatchPickup: BehaviorNode = ({ time }) => {
    const { entityMgr, props } = Global.model;
    const drops = DropManager.instace;
    const pickups = PickupManager.instace;
    // The batch is built around the drop that the elf has already chosen; without a choice there
    // is none.
    const first = drops.allDrop.get(pickups.chosenBy(Picker.ELF));
    const isDue =
      entityMgr.getMainChar()?.dataInfo?.elfOneKeyPickItem &&
      time >= nextBatchPickDropTime &&
      pickups.dropIDS.length >= petPickMaxCount;
    if (!first || !isDue || !petPickPropIDS.includes(first.itemId)) return FAILURE;
    // The set keeps the chosen one at its head.
    batch = [...new Set([first.id, ...pickups.dropIDS])]
      .flatMap((id) => (pickups.isFetchable(id) ? (drops.allDrop.get(id) ?? []) : []))
      .filter(({ dropCd, itemId }) => time - dropCd > BATCH_AGE && petPickPropIDS.includes(itemId))
      .slice(0, BATCH_LIMIT);
    // Together they need more than each.
    while (batch.length > 1 && !props.hasRoom(batch.map(gainOf))) batch.pop();
    for (const { id } of batch) drops.getSprite(id)?.appearHandler();
    // Nothing is left when the filters reject every drop, for instance when all have lain 500
    // milliseconds or less. The loop for room stops at one drop and so never empties the batch.
    return statusOf(batch.length);
  };

  const ElvesBatchPickup: BehaviorNode = ({ target, time }) => {
    DropManager.instace.tryPickUpDrops(batch);
    // Counted from the request: a batch at 10000 lets the next one through at 11000.
    nextBatchPickDropTime = time + BATCH_PERIOD;
    return rest(target, SUCCESS);
  };

  return { IsElvesBatchPickup, ElvesBatchPickup };
}

/**
 * Follows the player only while his move component has a target, and leaves the elf where it is
 * when it is near enough and does not cover him.
 */
export const IsElvesNeedMove: BehaviorNode = ({ target }) => {
  const player = Global.model.entityMgr.getMainChar();
  if (!player?.getComponent(ComponentConst.MOVE)?.target) return FAILURE;
  const [own, his] = [target.positionComponent, player.positionComponent];
  const distance = getDis(own.x, own.y, his.x, his.y);
  const leeway = Number(setting('MobileDistance'));
  if (distance <= leeway && !standsInHim(target, player)) return FAILURE;
  // With a leeway of 100, a distance of 150 means follow and 201 means back; exactly 200 is still
  // follow.
  setState(target, distance > 2 * leeway ? ElvesState.back : ElvesState.follow);
  const tile = PointUtils.getElvesPoint(his.tile_x, his.tile_y, headingOf(player));
  // An elf already on its tile gets no new path, yet the node succeeds.
  if (tile && !PointUtils.equals(tile, tileOf(target))) fly(target, tile);
  return statusOf(tile);
};
