import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { BubblePointModel } from './BubblePointModel';
import { BubblePointProxy } from './BubblePointProxy';

export const models = { bubblePoint: BubblePointModel, bubblePointProxy: BubblePointProxy };

export const start = () => Global.model.bubblePointProxy.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
