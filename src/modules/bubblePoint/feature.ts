/*
 * Contributes the bubble map's model and proxy, keeps its activity without a button, and begins
 * listening on start.
 */
import { ActivityIds } from '../../core/ActivityIds';
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { BubblePointModel } from './BubblePointModel';
import { BubblePointProxy } from './BubblePointProxy';

export const models = { bubblePoint: BubblePointModel, bubblePointProxy: BubblePointProxy };

export const activityRules: Contributions['activityRules'] = {
  [ActivityIds.BUBBLE_POINT]: { hasNoButton: true },
};

export const start = () => Global.model.bubblePointProxy.init();

/**
 * Merges the keys of `models` into the facade's type, so `start` can reach the proxy with its type
 * known.
 */
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
