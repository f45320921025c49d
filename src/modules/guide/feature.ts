import type { Instances } from '../../core/ModelFacade';
import { GuideManager } from './GuideManager';
import { GuideModel } from './GuideModel';

export const models = { guide: GuideModel, guideManager: GuideManager };

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    GUIDE_HIDE: [guideId: number, showNext: boolean];
    GUIDE_TOOLBAR: [isShown: boolean];
    GUIDE_TO_TASK: [isOn: boolean];
    /** A kind of pet and the row to raise it to, joined by ",". */
    PET_ONE_KEY_UP: [target: string];
    BOUNTY_TASK_OPT: [value: number];
    MATERIAL_COPY_AUTO: [copyId: string];
  }
}
