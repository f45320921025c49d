/*
 * Declares what the arena adds to the program: its models, tables, windows, page, kind of copy,
 * sale of entries and grade names, and the start that registers its listeners. The module
 * declarations at the end derive types from these same objects, so a new model, table or window is
 * typed by being added here.
 */
import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { CopyKinds } from '../../ui/copy/CopyBase';
import type { WindowsOf } from '../../ui/UIEnum';
import { ArenaModel } from './ArenaModel';
import { ArenaProxy } from './ArenaProxy';
import { ArenaCopy } from './fight/ArenaCopy';
import { arenaTables } from './tables';
import { ARENA_RANK, ARENA_END } from './terms';

export const models = { arena: ArenaModel, arenaProxy: ArenaProxy };
export const tables = arenaTables;

/**
 * The imports run only when a window is asked for, which keeps its code out of the first load.
 */
export const windows = {
  [ARENA_RANK]: async () => (await import('./ranking/ArenaRankModule')).ArenaRankModule,
  [ARENA_END]: async () => (await import('./fight/ArenaEndMediator')).ArenaEndMediator,
};

export const pages = { ArenaMediator: async () => (await import('./page/ArenaMediator')).ArenaMediator };

export const copyKinds: CopyKinds = { [GameEnum.MAP_COPY_TYPE_ARENA]: ArenaCopy };

const BUY_ARENA = 1;

/**
 * The counts are read when the sale is opened, while priceOf and buy go to the model and the proxy
 * at each call.
 */
export const entrySales: Contributions['entrySales'] = {
  [BUY_ARENA]() {
    const { arena, arenaProxy, noble } = Global.model;
    return {
      title: '竞技场',
      bought: arena.arenaInitInfo?.buyCount ?? 0,
      mostPerDay: noble.getAllowance('arenaBuy'),
      priceOf: (n) => arena.getPriceByNum(n),
      buy: (count) => arenaProxy.arenaByCount(count),
    };
  },
};

export const gradeNames: Contributions['gradeNames'] = {
  arena: (id) => Global.model.tabBase.tbArenaLevelData[id]?.lvTxt,
};

/**
 * Creates the proxy if need be and registers its handlers.
 */
export const start = () => ArenaProxy.instance.init();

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
    ARENA_MATCH: [];
    ARENA_CHALLENGE_REWARD: [];
  }
}
