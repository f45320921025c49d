import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { EquipStrengThenModel } from './EquipStrengThenModel';
import { EquipStrengThenProxy } from './EquipStrengThenProxy';

export const models = {
  equipStrengThen: EquipStrengThenModel,
  equipStrengThenProxy: EquipStrengThenProxy,
};

export const windows = {
  [UIEnum.FORGING_TIPS]: async () => (await import('./ForgingTipsModule')).ForgingTipsModule,
};

export const start = () => EquipStrengThenProxy.instance.init();
/** Tooltips and the equipment's panel show the levels without asking. */
export const enter = () => EquipStrengThenProxy.instance.askAll();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
