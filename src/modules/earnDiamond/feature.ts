import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { EarnDiamondModel } from './EarnDiamondModel';
import { EarnDiamondProxy } from './EarnDiamondProxy';

export const models = { earnDiamond: EarnDiamondModel, earnDiamondProxy: EarnDiamondProxy };

export const windows = {
  [UIEnum.EARN_DIAMOND]: async () => (await import('./EarnDiamondModule')).EarnDiamondModule,
};

export const start = () => Global.model.earnDiamondProxy.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    ZHANLING_INFO: [];
    ZHANLING_REWARD: [];
    ZHANLING_TASK: [];
    ZHANLING_BASE_INFO: [];
  }
}
