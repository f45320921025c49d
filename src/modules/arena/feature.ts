import { GameEnum } from '../../core/GameEnum';
import type { Instances } from '../../core/ModelFacade';
import type { CopyKinds } from '../../ui/copy/CopyBase';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { ArenaModel } from './ArenaModel';
import { ArenaProxy } from './ArenaProxy';
import { ArenaCopy } from './fight/ArenaCopy';

export const models = { arena: ArenaModel, arenaProxy: ArenaProxy };

export const windows = {
  [UIEnum.ARENA_RANK]: async () => (await import('./ranking/ArenaRankModule')).ArenaRankModule,
  [UIEnum.ARENA_END]: async () => (await import('./fight/ArenaEndMediator')).ArenaEndMediator,
};

export const pages = { ArenaMediator: async () => (await import('./page/ArenaMediator')).ArenaMediator };

export const copyKinds: CopyKinds = { [GameEnum.MAP_COPY_TYPE_ARENA]: ArenaCopy };

export const start = () => ArenaProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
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
