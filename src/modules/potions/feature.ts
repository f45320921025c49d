import { TEXT_USED } from '../../core/commonWords';
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { PropTypeEnum } from '../../core/PropTypeEnum';
import { PromptKind } from '../../core/quickUse';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { FortifiersModel } from './FortifiersModel';
import { FortifiersProxy } from './FortifiersProxy';

export const models = { fortifiers: FortifiersModel, fortifiersProxy: FortifiersProxy };

export const windows = {
  [UIEnum.FORTIFIERS]: async () => (await import('./FortifiersModule')).FortifiersModule,
};

export const itemFacts: Contributions['itemFacts'] = {
  [PropTypeEnum.FORTIFIER]({ id }) {
    const { fortifiers } = Global.model;
    return { uses: { text: TEXT_USED, count: fortifiers.getValue(id), most: fortifiers.getMaxNum(id) } };
  },
};

/** What can still be drunk. */
export const ownPrompts: Contributions['ownPrompts'] = {
  [PromptKind.FORTIFIER]: {
    isFor: ({ subType }) => subType === PropTypeEnum.FORTIFIER,
    isWanted: ({ id, lv }) => lv <= Global.model.user.lv && !isFull(id),
    isSpent: isFull,
  },
};

function isFull(id: string): boolean {
  const { fortifiers, fortifiersProxy } = Global.model;
  if (!fortifiers.hasData) fortifiersProxy.sendFortifiersInfo();
  return fortifiers.getValue(id) >= fortifiers.getMaxNum(id);
}

export const start = () => FortifiersProxy.instance.init();

/** The bag offers only what can still be drunk. */
export const enter = () => FortifiersProxy.instance.sendFortifiersInfo();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    YAOSHUI_INFO: [];
    USE_YAOSHUI: [];
  }
}
