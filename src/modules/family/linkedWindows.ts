import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

export const linkedWindows: Contributions['linkedWindows'] = {
  [UIEnum.FAMILY]: (params) => (Global.model.user.data.commonData.familyId ? params : [UIEnum.FAMILYNOIN]),
  FamilyWelcome: () => [UIEnum.FAMILY_WELCOME],
  FamilyNotice([, page]) {
    UIManager.show(UIEnum.FAMILY_NOTICE, page);
    return true;
  },
};
