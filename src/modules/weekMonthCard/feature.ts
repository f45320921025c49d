import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { WeekMonthCardModel } from './WeekMonthCardModel';
import { WeekMonthCardProxy } from './WeekMonthCardProxy';

export const models = { weekMonthCard: WeekMonthCardModel, weekMonthCardProxy: WeekMonthCardProxy };

export const windows = {
  [UIEnum.WEEK_MONTH_CARD]: async () => (await import('./WeekMonthCardModule')).WeekMonthCardModule,
};

export const start = () => Global.model.weekMonthCardProxy.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
