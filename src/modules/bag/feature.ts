import { ItemContainerTypeEnum } from '#proto/item';
import { TEXT_USED } from '../../core/commonWords';
import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { PropTypeEnum } from '../../core/PropTypeEnum';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { PropsModel } from './PropsModel';
import { PropsProxy } from './PropsProxy';

export const models = { props: PropsModel, propsProxy: PropsProxy };
export const windows = { [UIEnum.BAG]: async () => (await import('./BagModule')).BagModule };
export const pages = { BagMediator: async () => (await import('./BagMediator')).BagMediator };

export const itemPlaces: Contributions['itemPlaces'] = {
  [ItemContainerTypeEnum.WAREHOUSE]: { actions: () => [GameEnum.ITEM_TIP_QUCHU] },
};

export const itemFacts: Contributions['itemFacts'] = {
  [PropTypeEnum.WAREHOURSE]: ({ useCountLife }) => ({
    uses: { text: TEXT_USED, count: Global.model.user.userData!.bagExpandCard, most: useCountLife },
  }),
};

export const start = () => PropsProxy.instance.init();
export const load = () => PropsProxy.instance.load();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** The warehouse page asks to be closed. */
    Warehouse_Hide: [needsPrivilege: boolean];
    /** The server was asked to use one. */
    ITEM_USED: [];
    /** One was used: so many milliseconds until the next that does the same. */
    ITEM_RESTS: [key: string, ms: number];
  }
}
