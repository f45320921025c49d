import type { Instances } from '../../core/ModelFacade';
import { FamilyModel } from './FamilyModel';
import { FamilyProxy } from './FamilyProxy';

export const models = { family: FamilyModel, familyProxy: FamilyProxy };

export const start = () => FamilyProxy.instance.init();
export const enter = () => FamilyProxy.instance.enter();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
