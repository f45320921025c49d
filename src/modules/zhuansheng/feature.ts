/*
 * Gathers what this feature gives the program: its models, its windows and two hooks. `start`
 * registers the handlers and has to come before `enter`, whose request they answer.
 */
import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { ZHUAN_SHENG_RESULT } from './terms';
import { ZhuanshengModel } from './ZhuanshengModel';
import { ZhuanshengProxy } from './ZhuanshengProxy';

export const models = { zhuansheng: ZhuanshengModel, zhuanshengProxy: ZhuanshengProxy };

/**
 * Each window's module is imported when its function is called.
 */
export const windows = {
  [UIEnum.ZhuanSheng]: async () => (await import('./ZhuanShengModule')).ZhuanShengModule,
  [ZHUAN_SHENG_RESULT]: async () => (await import('./ZhuanShengResultMediator')).ZhuanShengResultMediator,
};

export const start = () => ZhuanshengProxy.instance.init();
export const enter = () => ZhuanshengProxy.instance.send210_ZhuanShengInfo();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
/**
 * No arguments: listeners read the step from the model.
 */
declare module '../../core/EventEnum' {
  interface EventData {
    ZHUAN_SHENG_STEP: [];
  }
}
