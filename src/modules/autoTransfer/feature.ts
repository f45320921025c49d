/*
 * Registers the teleport window under its key, with its code loaded on demand.
 */
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.AUTO_TRANSFER]: async () => (await import('./AutoTransferModule')).AutoTransferModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
