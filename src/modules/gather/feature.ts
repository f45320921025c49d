import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { CollectProxy } from './CollectProxy';
import { CAIJI_LOAD } from './terms';

export const models = { collect: CollectProxy };

export const windows = {
  [CAIJI_LOAD]: async () => (await import('./CaijiLoadMediator')).CaijiLoadMediator,
};

export const labours: Contributions['labours'] = [() => UIManager.isShow(CAIJI_LOAD)];

export function start() {
  const collect = CollectProxy.instance;
  collect.init();
  MessageManager.on(EventEnum.COLLECT_REACHED, collect, collect.sendCollectRequest);
  MessageManager.on(EventEnum.MAIN_CHAR_LEG, collect, () => collect.inCollection && collect.send653());
}
/** A gather does not outlast its connection. */
export const load = () => CollectProxy.instance.abandon();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
