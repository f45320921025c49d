import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { FashionModel } from './FashionModel';
import { FashionProxy } from './FashionProxy';

export const models = { fashion: FashionModel, fashionProxy: FashionProxy };

export const windows = {
  [UIEnum.FASHION]: async () => (await import('./FashionModule')).FashionModule,
  [UIEnum.CHANGEGUISE]: async () => (await import('./guise/ChangeGuiseModule')).ChangeGuiseModule,
};

export const start = () => FashionProxy.instance.init();

export function enter() {
  FashionProxy.instance.send1158_AppearanceSetHistory();
  FashionProxy.instance.getFashionInfo();
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    FASHION_INFO: [];
    FASHION_LOSE: [];
    CHANGE_GUISE_HONGDIAN: [];
    /** One of `WEAR_TYPE`. */
    FASHION_CHANGE: [action: number];
  }
}
