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
