/*
 * Declares what the treasure hunt adds to the rest of the program: its models, tables, window,
 * currency, conditions and the actions on stored items. The values are given as functions that
 * read the model when called, so they follow the server's latest answer. The module declarations
 * at the end give the same additions their types.
 */
import { ItemContainerTypeEnum } from '#proto/item';
import type { LotteryLogEnum } from '#proto/lottery';
import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { atLeast } from '../../core/helpers/entryConditions';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { treasureTables } from './tables';
import { TreasureModel } from './TreasureModel';
import { TreasureProxy } from './TreasureProxy';

export const models = { treasure: TreasureModel, treasureProxy: TreasureProxy };
export const tables = treasureTables;
/**
 * The import runs only when the window is asked for, which keeps its code out of the first load.
 */
export const windows = { [UIEnum.TREASURE]: async () => (await import('./TreasureModule')).TreasureModule };

export const purses: Contributions['purses'] = { lotteryScore: () => Global.model.treasure.integral };
/**
 * The arguments are turned into numbers first; without that, the strict comparison of a pool '2'
 * with curID 2 would fail.
 */
export const requirements: Contributions['requirements'] = {
  consumLotteryScore: { isMet: (score) => Global.model.treasure.integral >= Number(score) },
  checkTreasureID: { isMet: (pool) => Global.model.treasure.curID === Number(pool) },
};
export const entryConditions: Contributions['entryConditions'] = {
  checkLotteryCount: atLeast(() => Global.model.treasure.myCount),
};

export const itemPlaces: Contributions['itemPlaces'] = {
  [ItemContainerTypeEnum.LotteryStore]: {
    actions: () => [GameEnum.ITEM_TIP_QUCHU],
    nobleToTakeOut: () => Global.model.treasure.storeNeedNoble,
  },
};

/**
 * Sets up the listeners, which must be in place before enter asks for the state, or its answer
 * would find no receiver.
 */
export const start = () => TreasureProxy.instance.init();
export const enter = () => TreasureProxy.instance.sendLotteryInfo();

/**
 * Derived from the models object, so a model added there is typed here without a further edit.
 */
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
    TREASURE_UPDATE_ID: [];
    TREASURE_UPDATE_DATA: [];
    TREASURE_UPDATE_WISH: [];
    TREASURE_RECORD: [kind: LotteryLogEnum];
  }
}
