import type { Instances } from '../../core/ModelFacade';
import { CopyModel } from './CopyModel';
import { CopyProxy } from './CopyProxy';

export const models = { copy: CopyModel, copyProxy: CopyProxy };

export const start = () => CopyProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
