import type { SC2_PlayerLogin } from '#proto/login';
import type { Instances } from '../../core/ModelFacade';
import { RoleLvUpModel } from './RoleLvUpModel';
import { UserModel } from './UserModel';
import { UserProxy } from './UserProxy';

export const models = { user: UserModel, userProxy: UserProxy, roleLvUp: RoleLvUpModel };

export function enter() {
  UserProxy.instace.sendIconShowInfo();
  UserProxy.instace.sendSkillGiftBagInfo();
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    ENTER_MAP: [login: SC2_PlayerLogin];
    SERVER_TIP: [id?: number];
    ZHI_XIAN_TASK_SUBMIT: [taskId: string];
  }
}
