/*
 * Hooks nobility into the rest of the game: its models, its window, and the allowances and lasting
 * bonus that it contributes. start sets the listener for the noble level and must run before
 * enter, which sends the request for it. The window's code is imported when the window is first
 * asked for.
 */
import { BuffType } from '../../core/BuffType';
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum } from '../../ui/UIEnum';
import { nobleBonus } from './lastingBonus';
import { NobleModel } from './NobleModel';
import { NobleProxy } from './NobleProxy';
import type { Allowance } from './tables';

export const models = { noble: NobleModel, nobleProxy: NobleProxy };

export const windows = { [UIEnum.NOBLE]: async () => (await import('./NobleModule')).NobleModule };

/**
 * Both functions read the model at each call, so a new level counts at once.
 */
export const allowances: Contributions['allowances'] = {
  today: (column) => Global.model.noble.getAllowance(column),
  atTop: (column) => Global.model.noble.getAllowance(column, Global.model.noble.MaxLv),
};

export const start = () => Global.model.nobleProxy.init();
export const enter = () => Global.model.nobleProxy.getNobleInfo();

export const lastingBonuses: Contributions['lastingBonuses'] = {
  [BuffType.PLAYER_BUFF.NOBLE]: nobleBonus,
};

/**
 * This and the declarations below merge the models, allowance columns and windows into shared
 * interfaces. They exist for type checking alone and leave nothing at run time.
 */
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}

declare module '../../ui/copy/EntryOffer' {
  interface Allowances extends Record<Allowance, number> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
