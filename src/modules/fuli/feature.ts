import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { DailyChargeModel } from './DailyChargeModel';
import { FuliModel } from './FuliModel';
import { FuliProxy } from './FuliProxy';

export const models = { fuli: FuliModel, fuliProxy: FuliProxy, dailyCharge: DailyChargeModel };

export const windows = {
  [UIEnum.FULI]: async () => (await import('./FuliModule')).FuliModule,
};

const boughtOnce = (gift: { readonly overBuyNum: number } | undefined) => (gift?.overBuyNum ?? 0) > 0;

export const requirements: Contributions['requirements'] = {
  checkBuyeveryDayGift: { isMet: (id) => boughtOnce(Global.model.fuli.everyDayRewardArr[id]) },
  checkBuyeveryWeekGift: { isMet: (id) => boughtOnce(Global.model.fuli.everyWeekRewardArr[id]) },
};

export const start = () => Global.model.fuliProxy.init();
/** Conditions anywhere may ask whether a pack was bought. */
export const enter = () => Global.model.fuliProxy.getPackInfo();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    FULI_PACK_INFO: [];
  }
}
