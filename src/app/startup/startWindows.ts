import { UIEnum } from '../../ui/UIEnum';
import type { WindowLoader } from '../../ui/windows';

/** The windows of the time before the game: each comes when it is first shown. */
export const startWindows: Record<string, WindowLoader> = {
  [UIEnum.ALERT]: async () => (await import('../../modules/tips/alert/AlertModule')).AlertModule,
  [UIEnum.LOADING]: async () => (await import('../../modules/login/LoadingMediator')).LoadingMediator,
  [UIEnum.CREATE_ROLE]: async () => (await import('../../modules/login/CreateRoleModule')).CreateRoleModule,
};
