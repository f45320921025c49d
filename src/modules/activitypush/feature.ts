import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import type { HuodongTempVo } from '../daily/HuodongTempVo';
import { NEW_ACTIVITY } from './terms';

export const windows = {
  [UIEnum.ACTIVITY_PUSH]: async () => (await import('./ActivityPushModule')).ActivityPushModule,
  [NEW_ACTIVITY]: async () => (await import('./NewActivityOpenModule')).NewActivityOpenModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** A timed activity begins. */
    NEW_ACTIVITY_OPEN: [activity: HuodongTempVo];
  }
}
