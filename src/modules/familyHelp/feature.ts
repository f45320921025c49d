/*
 * Ties guild help and its thanks into the client: which models and windows there are, what keeps a
 * player from striking, and what happens at start and on entering. `start` registers the
 * listeners, and `enter` then asks the server for the current requests and post station records,
 * so `start` has to come first or the answers find no handler. Windows are loaded by dynamic
 * import when their loader is called.
 */
import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { FamilyHelpModel } from './FamilyHelpModel';
import { FamilyHelpProxy } from './FamilyHelpProxy';
import { keepsToHelp } from './keepsToHelp';
import { FamilyHelpSend, FamilyHelpThanksReceive } from './terms';
import { PostStationModel } from './thanks/PostStationModel';
import { PostStationProxy } from './thanks/PostStationProxy';

export const models = {
  familyHelp: FamilyHelpModel,
  familyHelpProxy: FamilyHelpProxy,
  postStation: PostStationModel,
};

export const windows = {
  [UIEnum.FamilyHelp]: async () => (await import('./FamilyHelpModule')).FamilyHelpModule,
  [FamilyHelpSend]: async () => (await import('./thanks/FamilyHelpSendModule')).FamilyHelpSendModule,
  [FamilyHelpThanksReceive]: async () =>
    (await import('./thanks/FamilyHelpThanksReceiveModule')).FamilyHelpThanksReceiveModule,
};

export const truces: Contributions['truces'] = [keepsToHelp];

export const after = ['family'];

export function start() {
  const { familyHelp, familyHelpProxy } = Global.model;
  PostStationProxy.instance.init();
  familyHelpProxy.init();
  // The model is passed as the caller, since `clearHelp` works on `this`. It also puts out the red
  // dot.
  MessageManager.on(EventEnum.FAMILY_LEFT, familyHelp, familyHelp.clearHelp);
}

export function enter() {
  Global.model.familyHelpProxy.send941_GetFamilyHelpInfo();
  PostStationProxy.instance.sendGetPostStationInfo();
}

/**
 * Types only: it makes the entries of `models` known on `Global.model`, so a new model needs no
 * second declaration.
 */
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
