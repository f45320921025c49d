// Questions about skills that nothing asks yet.
import { CS361_LearnSkillSchema } from '#proto/skill';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { CDManager } from '../../../core/helpers/CDManager';
import { ClientSocket } from '../../../net/ClientSocket';
import { SkillDataConst } from '../../../world/entity/SkillDataConst';
import type { SkillData } from '../SkillData';

const JOBS = [GameEnum.JOB_TYPE_ZHANSHI, GameEnum.JOB_TYPE_FASHI, GameEnum.JOB_TYPE_DAOSHI];
const FIRST_LEVEL = '001';

export const isNeedTarget = ({ baseData }: SkillData) => baseData?.rangeType !== SkillDataConst.RANGE_T10;

export const isCanAtt = ({ isActivation, ID }: SkillData) => isActivation && CDManager.isReady(ID);

/** Whether it is a later stage of its slot. */
export const isContinue = ({ pos }: { readonly pos: string }) => Number(pos.split('_')[1]) > 1;

/** The plain attacks of all jobs. */
export const skillCommIDS = () =>
  new Set(JOBS.flatMap((job) => Global.model.skill.getAttackSkillid(job) ?? []));

/** A skill's id with its level. */
export function getSkillRealID(id: string): string | undefined {
  const { skill, user } = Global.model;
  return skillCommIDS().has(id) ? skill.getAttackSkillid(skill.curJob, user.lv) : id + FIRST_LEVEL;
}

/** Learns a skill for what it costs. The window uses its book instead. */
export const sendUpLevelSkill = (id: string) => ClientSocket.send(CS361_LearnSkillSchema, { id, job: 1 });
