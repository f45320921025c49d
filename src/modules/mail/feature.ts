/*
 * Registers the mails with the game: model, proxy, window and page, along with the types that
 * these add to the shared interfaces.
 */
import type { Instances } from '../../core/ModelFacade';
import type { WindowsOf } from '../../ui/UIEnum';
import { EmailModel } from './EmailModel';
import { EmailProxy } from './EmailProxy';
import { EMAIL } from './terms';

export const models = { email: EmailModel, emailProxy: EmailProxy };

export const windows = { [EMAIL]: async () => (await import('./EmailModule')).EmailModule };

/**
 * The same page as in the window, offered by name so that it can also be shown elsewhere.
 */
export const pages = { EmailMediator: async () => (await import('./EmailMediator')).EmailMediator };

/**
 * Has to run before the first answer arrives, as it sets up the listeners.
 */
export const start = () => EmailProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    EMAIL_INIT: [];
  }
}
