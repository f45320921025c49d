/*
 * Hooks the rankings into the program: their models, their window, and the start that makes the
 * proxy listen. The declarations below take their types from these objects, so a model added here
 * is typed on the facade as well.
 */
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { RankModel } from './RankModel';
import { RankProxy } from './RankProxy';

export const models = { rank: RankModel, rankProxy: RankProxy };

/**
 * Imported when the window is asked for, not with this module.
 */
export const windows = { [UIEnum.PEAKRANK]: async () => (await import('./PeakRankModule')).PeakRankModule };

export const start = () => Global.model.rankProxy.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    RANK_MOBAI: [];
  }
}
