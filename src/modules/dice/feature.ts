/*
 * Registers the dice with the rest of the program: model, window, proxy start and the two lasting
 * bonuses, with the types that belong to them.
 */
import { BuffType } from '../../core/BuffType';
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { granting } from '../../ui/lastingBonuses';
import type { WindowsOf } from '../../ui/UIEnum';
import { USE_DICE } from './terms';
import { UseItemModel } from './UseItemModel';
import { UseItemProxy } from './UseItemProxy';

export const models = { useItem: UseItemModel };
export const windows = { [USE_DICE]: async () => (await import('./UseDiceModule')).UseDiceModule };

export const start = () => UseItemProxy.instance.init();

/**
 * The model is read inside functions, so each call sees the latest buffProperty. Before the server
 * has sent one, the optional access gives undefined instead of failing.
 */
export const lastingBonuses: Contributions['lastingBonuses'] = {
  [BuffType.PLAYER_BUFF.DICE]: granting(() => Global.model.useItem.buffProperty?.playPro),
  [BuffType.PLAYER_BUFF.PET_DICE]: granting(() => Global.model.useItem.buffProperty?.petPro),
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    DICE_PROPERTY_INFO: [];
  }
}
