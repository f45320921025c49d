import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { SkillIconView } from '../../ui/cells/SkillIconView';
import { loadCode } from '../../ui/loadAtlases';
import type { WindowsOf } from '../../ui/UIEnum';
import { SkillModel } from './SkillModel';
import { SkillProxy } from './SkillProxy';
import { skillTables } from './tables';
import { SKILL_ACTIVATION, ROLE_SKILL } from './terms';

export const models = { skill: SkillModel, skillProxy: SkillProxy };
export const tables = skillTables;

export const pages = {
  RoleSkillActivationMediator: async () =>
    (await import('./RoleSkillActivationMediator')).RoleSkillActivationMediator,
};

export const windows = {
  [ROLE_SKILL]: async () => (await import('./RoleSkillModule')).RoleSkillModule,
  [SKILL_ACTIVATION]: async () => (await import('./SkillActivationModule')).SkillActivationModule,
};

export function start() {
  SkillProxy.instance.init();
  const tip = async () => (await import('./SkillDescTipMediator')).SkillDescTipMediator;
  void loadCode(tip, 'the tooltip of skills').then((type) => (SkillIconView.tipType = type));
}

export function enter() {
  // One that was learned just as the connection was lost is known to the new login alone.
  SkillProxy.instance.learn(Global.model.user.userData!.learnedSkillData);
  SkillProxy.instance.sendSecretData();
  SkillProxy.instance.sendSecretTuJianData();
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** A branch was raised. */
    ROLE_SKILL_UPDATE_LEVEL: [];
    /** Another branch was selected. */
    ROLE_SKILL_UPDATE_TYPE: [];
    /** Other books are worn. */
    SKILL_SECRET_UPDATE: [];
    /** A skill was learned, or the levels of the branches have come. */
    ROLE_SKILL_UPDATE: [newSkillId?: string];
  }
}
