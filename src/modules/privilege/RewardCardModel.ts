import { Global } from '../../core/Global';
import { Single } from '../../core/single';
import { storage } from '../../kit/host/Storage';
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

  /**
   * The cards that have run out, each with its type and its place in the player's list, the latest first. Without those of
   * whose end he knows: who has let one go doesn't want it.
   */
  getPrevilegeExpireList(): { cardBagId: number; cardId: number }[] {
    const { privilege } = Global.model;
    return privilege.cards
      .map(({ id, isActive, endTime }, cardId) => ({ id, isActive, endTime, cardId }))
      .filter(
        ({ id, isActive, endTime }) => isActive && !privilege.getPrivilegeInfo(id) && !isKnown(id, endTime),
      )
      .sort((a, b) => b.endTime - a.endTime)
      .map(({ id, cardId }) => ({ cardBagId: id, cardId }));
  }

  /** He is told that this card has run out. */
  noteExpiry(type: number) {
    const card = Global.model.privilege.cards.find(({ id }) => id === type);
    if (card) storage.set(keyOf(type), String(card.endTime));
  }
}

const keyOf = (type: number) => `privilegeEnd_${Global.model.user.id}_${type}`;
const isKnown = (type: number, endTime: number) => storage.get(keyOf(type)) === String(endTime);
