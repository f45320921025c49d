import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.CHANGE_NAME]: async () => (await import('./ChangeRoleNameMediator')).ChangeRoleNameMediator,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
