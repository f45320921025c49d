/*
 * Decides on the client whether a cast may start, and gathers small helpers for aiming and for
 * picking targets. The main check runs its tests in turn and stops at the first that fails; the
 * conditions and costs come from parallel lists on the skill, where the parameters of a code sit
 * at the same index. Nothing here holds state: each call reads the entity, the buffs, the
 * cooldowns and the global model afresh.
 */
import { Global } from '../../../core/Global';
import { CDManager } from '../../../core/helpers/CDManager';
import type { Place } from '../../../core/helpers/tiles';
import { ComponentConst } from '../../entity/ComponentConst';
import type { GameEntity } from '../../entity/GameEntity';
import { SkillDataConst } from '../../entity/SkillDataConst';
import { BuffUtils } from '../buff/BuffUtils';
import { SkillManager } from '../skills/SkillManager';
import { type SkillVO } from '../skills/SkillVO';
import { getRangeTarget } from './getRangeTarget';
import { depthFactor } from './HitArea';

type Pars = readonly string[];

/** Whether somebody may cast, and whom a cast takes. A refusal is silent. */
export class SkillUtils {
  static checkCanUseSkill(caster: GameEntity | undefined, skill: SkillVO | undefined): boolean {
    if (!caster || !skill || caster.isDestroy()) return false;
    return (
      this.checkSkillCondition(caster, skill) &&
      this.checkStatus(caster) &&
      BuffUtils.checkBuffCanUseSkill(caster, skill.id) &&
      BuffUtils.checkBuffOnlyCanUseSkill(caster, skill.id) &&
      this.checkSkillCost(caster, skill) &&
      CDManager.isReady(skill.id) &&
      !caster.isJumping
    );
  }

  /**
   * Somebody whose info component or its data is absent counts as unable to cast, just like the
   * dead.
   */
  static checkStatus(caster: GameEntity): boolean {
    const data = caster.getComponent(ComponentConst.INFO)?.data;
    return !!data && !data.death;
  }

  static checkSkillCondition(caster: GameEntity, skill: SkillVO): boolean {
    const { conditionMagicList: codes, conditionMagicPars: pars } = skill;
    // All conditions must hold, and a skill without a list has none to fail.
    return !codes || codes.every((code, i) => meets(caster, skill, code, pars?.[i] ?? []));
  }

  /** Of the costs, only mana is the client's matter. */
  static checkSkillCost(
    caster: GameEntity,
    { id, costMagicList: codes, costMagicListPar: pars }: SkillVO,
  ): boolean {
    const mana = caster.dataInfo?.curMp ?? 0;
    // Only for the player's own character does the skill model adjust the cost; for others the
    // table's figure stands.
    const needOf = (usual: number) => (caster.isMain ? Global.model.skill.manaFor(id, usual) : usual);
    return (
      !codes ||
      codes.every((code, i) => {
        // At least 1 mana is asked even where the cost is 0 or can't be read: with 0 mana the cast
        // fails, with 1 it passes.
        if (code === SkillDataConst.CONDUM_MP)
          return mana >= Math.max(needOf(Number(pars?.[i]?.[0]) || 0), 1);
        // For this code any mana at all is enough, since the share isn't worked out here; costs of
        // other kinds pass.
        return code !== SkillDataConst.CONDUM_PERMP || mana >= 1;
      })
    );
  }

  /** Whether its aim ends at the first blocked tile. */
  static isFixMouse({ mainMagicId, crossBlock }: SkillVO): boolean {
    const { MAIN_MAGIC_BULLET, MAIN_ZhanWei } = SkillDataConst;
    // True for whatever doesn't cross blocked tiles; of those that do, only the two named kinds
    // give false.
    return !crossBlock || (mainMagicId !== MAIN_MAGIC_BULLET && mainMagicId !== MAIN_ZhanWei);
  }

  /** Names one cast: a fraction with so many decimals. */
  static getUniqueId(length = 6): string {
    return Math.random().toFixed(length);
  }

  static checkPlayEffect(_entityKey?: string): boolean {
    return Global.showParticle;
  }

  // Areas, in map pixels. Hit boxes are tried by `HitArea`.

  static readonly getRangeTarget = getRangeTarget;

  /** The share of a reach that counts in the direction from one point to another. */
  static pixFixer(from: Place, to: Place): number {
    return depthFactor(to.x - from.x, to.y - from.y);
  }
}

function meets(caster: GameEntity, skill: SkillVO, code: string, pars: Pars): boolean {
  const [par = ''] = pars;
  switch (code) {
    case SkillDataConst.CHECK_HAVEBUFF:
      return BuffUtils.checkHasBuff(caster, par);
    case SkillDataConst.CHECK_HAVENOBUFF:
      return !BuffUtils.checkHasBuff(caster, par);
    case SkillDataConst.CHECK_LEVEL:
      return (caster.dataInfo?.lv ?? 0) >= Number(par);
    case SkillDataConst.CHECK_SKILL:
      return !!SkillManager.getSkill(par);
    case SkillDataConst.CHECK_INCOMBAT:
      // Combat state and posture are tested for the player's own character alone; anybody else
      // passes.
      return !caster.isMain || caster.dataInfo?.player?.combat === Number(par);
    case SkillDataConst.CHECK_POSTURE:
      return !caster.isMain || hasPosture(caster, pars);
    default:
      // An unknown code passes, so a new condition in the tables blocks nothing until it has a
      // case here.
      return true;
  }
}

function hasPosture({ infoComponent: info }: GameEntity, postures: Pars): boolean {
  // One match among the listed postures is enough; an empty list matches none.
  return postures.some((posture) => Number(posture) === info.posture);
}
