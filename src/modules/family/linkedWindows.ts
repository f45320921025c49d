/*
 * Maps window links of the guild to what opens: an entry returns the window's parameters, or opens
 * the window itself and returns true.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { FAMILY_NOTICE, FAMILY_WELCOME } from './terms';

export const linkedWindows: Contributions['linkedWindows'] = {
  // Without a `familyId` (0 or unset) the link leads to `FAMILYNOIN`, and the original parameters
  // are dropped.
  [UIEnum.FAMILY]: (params) => (Global.model.user.data.commonData.familyId ? params : [UIEnum.FAMILYNOIN]),
  FamilyWelcome: () => [FAMILY_WELCOME],
  FamilyNotice([, page]) {
    UIManager.show(FAMILY_NOTICE, page);
    return true;
  },
};
