/*
 * Registers the rename window, whose code is imported only when asked for, and makes the use of a
 * rename card open it.
 */
import type { Contributions } from '../../core/contributions';
import { PropTypeEnum } from '../../core/PropTypeEnum';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

export const windows = {
  [UIEnum.CHANGE_NAME]: async () => (await import('./ChangeRoleNameMediator')).ChangeRoleNameMediator,
};

/** Whose name the dialog changes. */
const OWN_NAME = 1;

export const itemUses: Contributions['itemUses'] = {
  [PropTypeEnum.CHANG_ROLENAME]: {
    isBeforeLink: true,
    // The order is that of the window's parameters: the card, then the kind.
    use: (card) => UIManager.show(UIEnum.CHANGE_NAME, [card, OWN_NAME]),
  },
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
