// The player's pet.

import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { EnmityManager, isSpared } from '../../combat/enmity/EnmityManager';
import { PKRelationManager } from '../../combat/targets/PKRelationManager';
import { ComponentConst } from '../../entity/ComponentConst';
import { PetAttackMode, ScenePetData } from '../../entity/data/ScenePetData';
import type { GameEntity } from '../../entity/GameEntity';
import { type BehaviorNode, RUNNING, statusOf, SUCCESS } from '../BehaviorTree';
import { groundDistance, isFighter, isMoving, livingPlayer, selected, standsInHim } from './measures';

/** Map pixels over the ground from the player within which the pet takes on somebody. */
const HUNTING_RANGE = 700;

const skillsOf = (pet: GameEntity) => pet.getComponent(ComponentConst.BEAUTY_SKILL, true);

/** Whether the pet is further than that from the player. */
export function PetDistance(dis: number): BehaviorNode {
  // Made once for each distance. The bound itself is not further: with 300, a pet at exactly 300
  // fails, and so does one without a player.
  return ({ target }) => {
    const player = Global.model.entityMgr.getMainChar();
    return statusOf(player && groundDistance(player, target) > dis);
  };
}

/** Whether it would rest in the player. */
export const PetStandsInHim: BehaviorNode = ({ target }) => {
  const player = Global.model.entityMgr.getMainChar();
  return statusOf(player && standsInHim(target, player));
};

/**
 * The selected foe comes first in either case. A hunting pet otherwise searches for one itself;
 * any other pet takes only the selected foe, and only while it stands still.
 */
function candidateFor(pet: GameEntity, isInReach: (one: GameEntity) => boolean): GameEntity | undefined {
  const { entityMgr } = Global.model;
  const chosen = selected();
  // Whoever looks at a boss has not yet begun a fight with it.
  const isFoe = chosen?.infoComponent.pkRelation === PKRelationManager.ENEMY && !isSpared(chosen);
  const opponent = isFoe && isFighter(chosen) ? chosen : undefined;
  if (pet.dataInfo instanceof ScenePetData && pet.dataInfo.attackModel === PetAttackMode.HUNTS) {
    // Wrapped in a function so that the search runs only when there is no selected opponent.
    const find = () => EnmityManager.getInstance().findTargetID(GameEnum.JOB_TYPE_PET, isInReach);
    return opponent ?? entityMgr.getEntity(find());
  }
  return isMoving(pet) ? undefined : opponent;
}

export const PetFindAttackTarget: BehaviorNode = ({ target }) => {
  const player = Global.model.entityMgr.getMainChar();
  // Measured from the player, not from the pet, which keeps it from being drawn away step by step:
  // 699 is in reach, 700 is not.
  const isInReach = (one: GameEntity) => !!player && groundDistance(player, one) < HUNTING_RANGE;
  const candidate = candidateFor(target, isInReach);
  const skills = skillsOf(target);
  // The range is tested here as well, because a selected opponent has not been through the search
  // with its test.
  if (candidate && isInReach(candidate)) skills.dealConfirmTargetPK(candidate);
  // Judged by the target the component holds, not by the candidate: one taken on in an earlier
  // pass still counts when nobody new is found.
  return statusOf(skills.attackTarget);
};

/**
 * Keeps running while there is a target, and drives the skill component once in each pass.
 */
export const PetAttacking: BehaviorNode = ({ target }) => {
  const player = livingPlayer();
  if (!player) return SUCCESS;
  const skills = skillsOf(target);
  // A jump calls the pet off: with the target cleared, the next line ends the attack.
  if (player.isJumping) skills.attackTarget = undefined;
  if (!skills.attackTarget) return SUCCESS;
  skills.tick();
  return RUNNING;
};

export const PetFollow: BehaviorNode = ({ target }) => {
  skillsOf(target).follow();
  return SUCCESS;
};
