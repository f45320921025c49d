import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.FightBackAlert]: async () => (await import('./FightBackAlertMediator')).FightBackAlertMediator,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
