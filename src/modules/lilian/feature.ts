/*
 * Registers the trials with the rest of the program: model, tables, windows, main screen part and
 * start-up steps. Windows and the main part are imported dynamically, so their code loads when
 * first needed.
 */
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { DisplayFlag, type MainPart } from '../../ui/main/MainPart';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { LilianModel } from './LilianModel';
import { LilianProxy } from './LilianProxy';
import { lilianTables } from './tables';
import { LilianTip } from './terms';

export const models = { lilian: LilianModel };
export const tables = lilianTables;

export const windows = {
  [UIEnum.LI_LIAN]: async () => (await import('./VipLiLianModule')).VipLiLianModule,
  [LilianTip]: async () => (await import('./LilianTipModule')).LilianTipModule,
};

export const mainParts: MainPart[] = [
  {
    load: async () => (await import('./MainVipTargetMediator')).MainVipTargetMediator,
    stepsBack: true,
    flag: DisplayFlag.TASKS,
  },
];

/**
 * `start` sets up the listeners, so it has to come before `enter`, which asks for the tasks.
 */
export const start = () => LilianProxy.instance.init();
export const enter = () => LilianProxy.instance.LilianTaskShowRqst();

/**
 * The types are derived from the objects above, so a new entry there is typed here without further
 * change.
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
    LILIAN_TASK_INFO: [];
  }
}
