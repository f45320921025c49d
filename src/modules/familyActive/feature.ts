import { GameEnum } from '../../core/GameEnum';
import type { Tracker } from '../../ui/main/MainPart';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const pages = {
  FamilyActiveMediator: async () => (await import('./FamilyActiveMediator')).FamilyActiveMediator,
};

export const windows = {
  [UIEnum.CopyReady]: async () => (await import('./fengmo/CopyReadyMediator')).CopyReadyMediator,
  [UIEnum.FAMILY_FENGMO_RESULT]: async () =>
    (await import('./fengmo/FamilyFengmoResultMediator')).FamilyFengmoResultMediator,
};

export const trackers: Tracker[] = [
  {
    copyType: GameEnum.MAP_COPY_TYPE_FAMILY_BOSS,
    load: async () => (await import('./boss/FamilyBossTrackMediator')).FamilyBossTrackMediator,
  },
  {
    copyType: GameEnum.MAP_COPY_TYPE_FAMILY_FENGMO,
    load: async () => (await import('./fengmo/FamilyFengmoTrackMediator')).FamilyFengmoTrackMediator,
  },
];

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
