import type { Instances } from '../../core/ModelFacade';
import { WeekMonthCardModel } from './WeekMonthCardModel';

export const models = { weekMonthCard: WeekMonthCardModel };

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
