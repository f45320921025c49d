import type { Instances } from '../../core/ModelFacade';
import { CheckPlayerMediator } from './CheckPlayerMediator';

export const models = { checkPlayer: CheckPlayerMediator };

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
