import type { Contributions } from '../../core/contributions';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { keepsToHelp } from './keepsToHelp';
import { FamilyHelpSend, FamilyHelpThanksReceive } from './terms';
import { PostStationModel } from './thanks/PostStationModel';
import { PostStationProxy } from './thanks/PostStationProxy';

export const models = { postStation: PostStationModel };

export const windows = {
  [UIEnum.FamilyHelp]: async () => (await import('./FamilyHelpModule')).FamilyHelpModule,
  [FamilyHelpSend]: async () => (await import('./thanks/FamilyHelpSendModule')).FamilyHelpSendModule,
  [FamilyHelpThanksReceive]: async () =>
    (await import('./thanks/FamilyHelpThanksReceiveModule')).FamilyHelpThanksReceiveModule,
};

export const truces: Contributions['truces'] = [keepsToHelp];

export const after = ['family'];
export const start = () => PostStationProxy.instance.init();
export const enter = () => PostStationProxy.instance.sendGetPostStationInfo();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
