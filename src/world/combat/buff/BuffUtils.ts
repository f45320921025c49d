import type { BuffInfo } from '#proto/common';
import { Global } from '../../../core/Global';
import { nested } from '../../../core/tables/derived';
import { ComponentConst } from '../../entity/ComponentConst';
import type { GameEntity } from '../../entity/GameEntity';
import { BuffCfgMgr } from './BuffCfgMgr';
import { forbidsSkill } from './BuffRes';
import { BuffVo } from './BuffVo';

/** They tell which client somebody plays with, and are no buffs. */
const MARKS = ['miniClient', 'noMiniClient'];
const NONE: readonly BuffVo[] = [];

/** In the order in which they came. */
export function buffsOf(entity: GameEntity): readonly BuffVo[] {
  return entity.getComponent(ComponentConst.BUFF)?.buffs ?? NONE;
}

const limitsCasts = (buff: BuffVo) => !!buff.onlyUseSkillIds?.length;
const limitsHits = (buff: BuffVo) => !!buff.affectSkillIds?.length;

/** Puts the server's buffs on entities, and tells which skills they allow. */
export class BuffUtils {
  /** A buff that the table lacks is logged and left out. */
  static doBuffArray(buffers: readonly BuffInfo[] | undefined, entity: GameEntity) {
    for (const info of buffers ?? []) {
      const res = info.id && !MARKS.includes(info.id) && BuffCfgMgr.singleton.getResByID(info.id);
      if (!res) continue;
      const buff = new BuffVo(info, res);
      if (info.lastTime) buff.cd = info.lastTime;
      buff.lastTime = Math.max(buff.lastTime, buff.cd ?? 0);
      buff.addTime = Global.serverTime;
      buff.count = info.count;
      buff.counter = info.counter;
      if (info.pars) buff.pars = nested(info.pars);
      entity.getComponent(ComponentConst.BUFF, true).doBuff(buff);
    }
  }

  /** By the id of its kind. */
  static checkHasBuff(entity: GameEntity, buffId: string): boolean {
    return !!entity.getComponent(ComponentConst.BUFF)?.getBuffByResId(buffId);
  }

  /** Whether no buff forbids that skill; without one, whether none forbids all. */
  static checkBuffCanUseSkill(entity: GameEntity, skillId?: string): boolean {
    const buffs = buffsOf(entity);
    if (!buffs.length) return true;
    const attackId = skillId && entity.infoComponent.getDefaultSkillId();
    for (let i = 0; i < buffs.length; i++) if (forbidsSkill(buffs[i].res, skillId, attackId)) return false;
    return true;
  }

  /** Of the buffs that allow only some skills, the first decides. */
  static checkBuffOnlyCanUseSkill(entity: GameEntity, skillId: string): boolean {
    return buffsOf(entity).find(limitsCasts)?.onlyUseSkillIds?.includes(skillId) ?? true;
  }

  /** The first buff that lets only some skills hit its carrier. */
  static checkAffectBuffExecute(entity: GameEntity): BuffVo | undefined {
    return buffsOf(entity).find(limitsHits);
  }

  /** Whether one of the skills can hit the entity. */
  static checkUseSkill(
    entity: GameEntity | undefined,
    skills: readonly (string | { readonly id: string })[],
  ): boolean {
    if (!entity) return false;
    const allowed = this.checkAffectBuffExecute(entity)?.affectSkillIds;
    return !allowed || skills.some((skill) => allowed.includes(typeof skill === 'string' ? skill : skill.id));
  }
}
