import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

/** The windows of the time before the game: each comes when it is first shown. */
export const startWindows = {
  [UIEnum.ALERT]: async () => (await import('../../modules/tips/alert/AlertModule')).AlertModule,
  [UIEnum.LOADING]: async () => (await import('../../modules/login/LoadingMediator')).LoadingMediator,
  [UIEnum.CREATE_ROLE]: async () => (await import('../../modules/login/CreateRoleModule')).CreateRoleModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof startWindows> {}
}
