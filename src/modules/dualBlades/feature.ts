/*
 * Gathers what the blades contribute to the program: models, window, page, grade names and a start
 * function. The declarations at the end add their types to the shared interfaces. Window and page
 * are imported on demand, while model and proxy load with this module.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { WindowsOf } from '../../ui/UIEnum';
import { DualBladesModel } from './DualBladesModel';
import { DualBladesProxy } from './DualBladesProxy';
import { DUAL_BLADES } from './terms';

export const models = { dualBlades: DualBladesModel, dualBladesProxy: DualBladesProxy };

export const windows = {
  [DUAL_BLADES]: async () => (await import('./DualBladesModule')).DualBladesModule,
};

export const pages = {
  DualBladesMediator: async () => (await import('./DualBladesMediator')).DualBladesMediator,
};

export const start = () => DualBladesProxy.instance.init();

/**
 * The model is looked up at each call, not at load; an unknown level gives an empty name.
 */
export const gradeNames: Contributions['gradeNames'] = {
  dualBlades: (level) => Global.model.dualBlades.dualbladesName(level),
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    GET_DUALBLADES_INFO: [];
    DUALBLADES_RESULT: [];
  }
}
