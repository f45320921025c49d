import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';

export const linkedWindows: Contributions['linkedWindows'] = {
  /** An item that leads to an event which does not run is simply used. */
  [UIEnum.OPERATION_ACTIVITY](params, [activity, , system, itemId]) {
    const { systemPrem, tabBase, propsProxy } = Global.model;
    const row = tabBase.tbMainMenuData[Number(system)];
    if (systemPrem.checkSysOpen(Number(system)) && row && String(row.data) === String(activity))
      return params;
    if (itemId) propsProxy.usePropByBaseID(String(itemId));
    return false;
  },
};
