import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { CopyModel } from './CopyModel';
import { CopyProxy } from './CopyProxy';

export const models = { copy: CopyModel, copyProxy: CopyProxy };

export const copies: Contributions['copies'] = {
  sendInCopyMap: (mapId) => Global.model.copyProxy.sendInCopyMap(mapId),
  sendOutCopyMap: () => Global.model.copyProxy.sendOutCopyMap(),
  reviveOrLeave: () => Global.model.copyProxy.reviveOrLeave(),
  isInformed: () => Global.model.copy.copyInfoFlag,
  endTime: () => Global.model.copy.endTime,
};

export const start = () => CopyProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
