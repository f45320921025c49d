/*
 * Declares what the privilege cards add to the game: models, tables, windows, an entry condition,
 * a notice action, lasting bonuses and the use of an item. These entries are mostly functions that
 * read `Global.model` when they are called, not while the module loads. Windows are imported on
 * demand, and the `declare module` blocks at the end make the models, tables and windows known to
 * the shared types.
 */
import { BuffType } from '../../core/BuffType';
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import type { Instances } from '../../core/ModelFacade';
import { PropTypeEnum } from '../../core/PropTypeEnum';
import type { Read } from '../../core/tables/readLater';
import { NoticeAction } from '../../ui/main/noticeButtons';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { cardBonus } from './cardBonus';
import { PrivilegeModel } from './PrivilegeModel';
import { PrivilegeProxy } from './PrivilegeProxy';
import { RewardCardModel } from './RewardCardModel';
import { privilegeTables } from './tables';
import { PREVILEGEEXPIRE, REWARDCARD } from './terms';

const TEXT_NEEDS_PRIVILEGE = 3741;
const BOSS_PRIVILEGE = 16;

export const models = {
  privilege: PrivilegeModel,
  privilegeProxy: PrivilegeProxy,
  rewardCard: RewardCardModel,
};
export const tables = privilegeTables;

export const windows = {
  [UIEnum.PRIVILEGE]: async () => (await import('./PrivilegeMediator')).PrivilegeMediator,
  [PREVILEGEEXPIRE]: async () => (await import('./PrevilegeExpireModule')).PrevilegeExpireModule,
  [REWARDCARD]: async () => (await import('./RewardCardModule')).RewardCardModule,
};

/**
 * The condition asks for privilege 16, which `cardOf` maps to the gold card, so it is met only
 * while that card runs.
 */
export const entryConditions: Contributions['entryConditions'] = {
  checkPrivilegesBoss: {
    isMet: () => Global.model.rewardCard.isPrevilegeValid(BOSS_PRIVILEGE),
    view: () => Lang.get(TEXT_NEEDS_PRIVILEGE),
  },
};

export const noticeActions: Contributions['noticeActions'] = {
  [NoticeAction.EXPIRED_PRIVILEGE]: () => {
    const { rewardCard } = Global.model;
    const [card] = rewardCard.getPrevilegeExpireList();
    // Cards whose end was already noted are not in the list, so there may be nothing to show.
    if (!card) return;
    // Noting the end takes this card off the list, so the next press shows the next expired card,
    // or nothing.
    rewardCard.noteExpiry(card.cardBagId);
    // Card types start at 1 and `index` at 0: type 2 gives index 1. `listIndex` is instead the
    // card's place in the player's own list.
    UIManager.show(PREVILEGEEXPIRE, { index: card.cardBagId - 1, listIndex: card.cardId });
  },
};

export const lastingBonuses: Contributions['lastingBonuses'] = {
  [BuffType.PLAYER_BUFF.GOLD]: cardBonus('GOLD'),
  [BuffType.PLAYER_BUFF.SILVER]: cardBonus('SILVER'),
  [BuffType.PLAYER_BUFF.COPPER]: cardBonus('COPPER'),
};

export const itemUses: Contributions['itemUses'] = {
  [PropTypeEnum.REWARDCARD]: {
    open({ id }, count) {
      // Must come before `show`, since the window reads the item from the model; only the count
      // travels as its parameter.
      Global.model.rewardCard.itemid = id;
      UIManager.show(REWARDCARD, count);
    },
  },
};

export const start = () => Global.model.privilegeProxy.init();

/** Before the world is seen: what opens only with a privilege may be pressed at once. */
export const load = () => Global.model.privilegeProxy.getPrivilegeInfo();

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
