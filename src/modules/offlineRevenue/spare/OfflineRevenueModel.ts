import { Global } from '../../../core/Global';
import type { FirstTopUpModel } from '../../firstTopUp/spare/FirstTopUpModel';
import { OfflineRevenueModel as Used } from '../OfflineRevenueModel';
import { ID_OFFLINE_REVENUE } from '../terms';

/** `OfflineRevenueModel` with the turn of the first top-up, which opens nothing by itself today. */
export class OfflineRevenueModel extends Used {
  /** Asks for the revenue; where there can be none, the offer for the first top-up has its turn. */
  showOffline() {
    const { systemPrem, offlineRevenueProxy, firstTopUp } = Global.model;
    if (systemPrem.checkSysOpen(ID_OFFLINE_REVENUE)) return offlineRevenueProxy.getInfo();
    // Its door must lend the spare model then.
    const offer = firstTopUp as FirstTopUpModel;
    offer.is2600 = true;
    offer.showFirstTopUp();
  }
}
