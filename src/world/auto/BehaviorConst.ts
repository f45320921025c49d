import {
  atMostEvery,
  type BehaviorNode,
  BehaviorTree,
  inverter,
  memSequence,
  priority,
  sequence,
} from './BehaviorTree';
import * as cart from './nodes/cart';
import * as danger from './nodes/danger';
import * as elf from './nodes/elf';
import * as fight from './nodes/fight';
import * as pet from './nodes/pet';
import * as pickup from './nodes/pickup';
import * as prey from './nodes/prey';

export const Behavior_type = {
  autoFight: 'autoFight',
  yaBiao: 'yaBiao',
  pet: 'pet',
  elves: 'elves',
  biaoChe: 'biaoChe',
} as const;

/** Map pixels over the ground from the player: beyond them the pet leaves its fight, or its rest. */
const PET_LEASH = 800;
const PET_AT_HEEL = 160;
/** Milliseconds after which who follows takes a new aim. */
const FOLLOW_PERIOD = 400;

const trees: Record<string, (() => BehaviorNode) | undefined> = {
  // His life comes first. Loot comes before the fight, which would never end by itself. A cast walks into its own range.
  [Behavior_type.autoFight]: () =>
    priority(
      danger.MainCharRunsAside,
      danger.MainCharStepAside,
      memSequence(
        pickup.IsMainCharCanPickup,
        pickup.MainCharFinishCast,
        pickup.MainCharPickupStartMove,
        priority(pickup.isMainCharPickupNoMove, pickup.MainCharPickupMove),
        pickup.MainCharAwaitLanding,
        pickup.MainCharPickup,
      ),
      fight.MainCharHasPeace,
      sequence(
        fight.MainCharFindEnemy,
        fight.MainCharAttackMountOff(),
        fight.MainCharStandApart(),
        priority(fight.MainCharAttack(), memSequence(fight.IsMainCharCanMove, fight.MainCharAttackMove)),
      ),
      prey.MainCharSeekPrey(),
    ),

  [Behavior_type.yaBiao]: () =>
    priority(
      sequence(cart.BiaoCheIsShowReward, cart.YaBiaoEnd),
      sequence(cart.YaBiaoMove(), cart.YaBiaoMoveToBiaoChe),
    ),

  [Behavior_type.pet]: () =>
    priority(
      sequence(inverter(pet.PetDistance(PET_LEASH)), pet.PetFindAttackTarget, pet.PetAttacking),
      sequence(
        priority(pet.PetDistance(PET_AT_HEEL), pet.PetStandsInHim),
        atMostEvery(FOLLOW_PERIOD, pet.PetFollow),
      ),
    ),

  [Behavior_type.elves]: () => {
    const batch = elf.batchPickup();
    return priority(
      memSequence(
        elf.IsElvesNeedPickup,
        priority(
          sequence(batch.IsElvesBatchPickup, batch.ElvesBatchPickup),
          memSequence(elf.ElvesPickupMove, elf.ElvesAwaitLanding, elf.ElvesSinglePickup, elf.ElvesPickupEnd),
        ),
      ),
      atMostEvery(FOLLOW_PERIOD, elf.IsElvesNeedMove),
    );
  },

  [Behavior_type.biaoChe]: () =>
    priority(
      // The reward is offered once, and again when the player comes back.
      sequence(cart.BiaoCheIsShowReward, cart.BiaoCheIsCanMove),
      cart.BiaoCheIsArrivedEnd,
      cart.BiaoCheIsArrivedTransfer,
      sequence(cart.BiaoCheIsCanMove, cart.BiaoCheFindPath(), cart.BiaoCheMove),
      cart.BiaoCheWait,
    ),
};

/** The trees of the player's character and of his companions. */
export class BehaviorConst {
  /** A new one each time. */
  static getTreeObjByType(title: string): BehaviorTree {
    const root = trees[title]?.();
    if (!root) throw new Error(`找不到节点:${title}`);
    return new BehaviorTree(root);
  }
}
