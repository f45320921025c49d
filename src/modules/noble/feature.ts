import { BuffType } from '../../core/BuffType';
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum } from '../../ui/UIEnum';
import { nobleBonus } from './lastingBonus';
import { NobleModel } from './NobleModel';
import { NobleProxy } from './NobleProxy';

export const models = { noble: NobleModel, nobleProxy: NobleProxy };

export const windows = { [UIEnum.NOBLE]: async () => (await import('./NobleModule')).NobleModule };

export const start = () => Global.model.nobleProxy.init();
export const enter = () => Global.model.nobleProxy.getNobleInfo();

export const lastingBonuses: Contributions['lastingBonuses'] = {
  [BuffType.PLAYER_BUFF.NOBLE]: nobleBonus,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
