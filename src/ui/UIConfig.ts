import { dialogs } from '../kit/display/DialogManager';

export const UIConfig = {
  /** Alpha of the shade below dialogs, to which it returns when one of them has changed it. */
  get popupBgAlpha() {
    return dialogs.popupBgAlpha;
  },
} as const;
