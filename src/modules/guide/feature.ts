import type { Instances } from '../../core/ModelFacade';
import { GuideManager } from './GuideManager';
import { GuideModel } from './GuideModel';

export const models = { guide: GuideModel, guideManager: GuideManager };

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** Ends a step of the guide. */
    GUIDE_HIDE: [guideId: number, showNext: boolean];
    /** Shows or hides the steps of the task toolbar. */
    GUIDE_TOOLBAR: [isShown: boolean];
  }
}
