import { Global } from '../../core/Global';
import { Single } from '../../core/single';
import { cardOf } from './VIPEnum';

/** What the player's privilege cards allow. */
export class RewardCardModel extends Single {
  /** The item that the window `REWARDCARD` works on. */
  itemid = '';

  /** 8: recycling anywhere; 9: the warehouse anywhere; 10: sweeping; 16: the bosses of the privileged; 21: automatic recycling. */
  isPrevilegeValid(privilege: number): boolean {
    const type = cardOf(privilege);
    return type !== undefined && Global.model.privilege.getPrivilegeInfo(type);
  }

  /** The cards that have run out, each with its type and its place in the player's list. */
  getPrevilegeExpireList(): { cardBagId: number; cardId: number }[] {
    const { privilege } = Global.model;
    return privilege.cards.flatMap(({ id, isActive }, cardId) =>
      isActive && !privilege.getPrivilegeInfo(id) ? [{ cardBagId: id, cardId }] : [],
    );
  }
}
