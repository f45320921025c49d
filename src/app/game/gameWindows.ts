import { UIEnum } from '../../ui/UIEnum';
import type { WindowLoader } from '../../ui/windows';

/**
 * The game's windows: a name and where the code is, so that each comes when it is first shown. The gallery and the
 * test of what windows leave behind go through this list, too.
 */
export const gameWindows: Record<string, WindowLoader> = {
  [UIEnum.BAG]: async () => (await import('../../modules/bag/BagModule')).BagModule,
};
