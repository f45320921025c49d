import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import type { NewAvatar } from './NewAvatar';

export const windows = {
  [UIEnum.GET_AVATAR]: async () => (await import('./GetAvatarModule')).GetAvatarModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** Send it with `UIManager.dispatch(UIEnum.GET_AVATAR, …)`, which makes the window that listens. */
    GET_NEW_AVATAR: NewAvatar;
  }
}
