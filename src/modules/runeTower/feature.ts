/*
 * Hands the application what the tower consists of: its models, its page, its tracker and what has
 * to run at the start. The page and the tracker are imported only when their loaders are called,
 * while the model and the proxy come along with this module.
 */
import { GameEnum } from '../../core/GameEnum';
import type { Instances } from '../../core/ModelFacade';
import type { Tracker } from '../../ui/main/MainPart';
import { RuneTowerModel } from './RuneTowerModel';
import { RuneTowerProxy } from './RuneTowerProxy';

export const models = { runeTower: RuneTowerModel, runeTowerProxy: RuneTowerProxy };

export const pages = {
  NewRuneTowerMediator: async () => (await import('./NewRuneTowerMediator')).NewRuneTowerMediator,
};

export const trackers: Tracker[] = [
  {
    copyType: GameEnum.MAP_COPY_TYPE_RUNE_TOWER,
    load: async () => (await import('./NewRunetowerTrackMediator')).NewRunetowerTrackMediator,
  },
];

export const start = () => RuneTowerProxy.instance.init();

/**
 * Derived from `models`, so an entry added there is typed on the facade without a change here.
 */
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
/**
 * Each tuple lists the arguments that go with an event. An empty one means that listeners have to
 * read the news from the model.
 */
declare module '../../core/EventEnum' {
  interface EventData {
    TIANGUAN_RANK: [];
    SWEEP_INFO: [];
    TIANGUAN_DRAW_INFO: [];
    TIANGUAN_DRAW: [];
    REFRESH_MONSTER: [];
    CROSS_INFO: [];
    OUT_MAP: [];
    BEGING_RUNETOWER: [isNextLayer: boolean];
  }
}
