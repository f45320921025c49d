/*
 * Hands the user models to the model facade and, once `start` has run, keeps the player's
 * `pkCombat` in step with one buff; `enter` sends two requests through `UserProxy`.
 */
import { BuffType } from '../../core/BuffType';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import { RoleLvUpModel } from './RoleLvUpModel';
import { UserModel } from './UserModel';
import { UserProxy } from './UserProxy';

export const models = { user: UserModel, userProxy: UserProxy, roleLvUp: RoleLvUpModel };

/** The server tells of a fight with another player by a buff. */
export function start() {
  MessageManager.on(EventEnum.BUFF_EVENT_UPDATE, null, ({ cm, buff }) => {
    const { IN_PK } = BuffType.PLAYER_BUFF;
    // The event is not read for gain or loss: the buff system tells what holds now. Buffs on other
    // characters leave the flag alone.
    if (cm.isMain && buff.id === IN_PK)
      UserModel.instance.data.pkCombat = Global.model.buffSystem.checkHasBuff(cm, IN_PK);
  });
}

export function enter() {
  UserProxy.instace.sendIconShowInfo();
  UserProxy.instace.sendSkillGiftBagInfo();
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
