import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { gameSetNumber } from '../../../core/helpers/gameSetNumber';
import { AppModule } from '../../../ui/AppModule';
import { UIEnum } from '../../../ui/UIEnum';
import { UiModel } from '../../../ui/UiModel';
import { FirstTopUpModel as Used } from '../FirstTopUpModel';

/** `FirstTopUpModel` with its window among those that open by themselves after the login. */
export class FirstTopUpModel extends Used {
  /** The revenue of the time away has been looked at. */
  is2600 = false;

  /** The main screen has made its button. */
  is29 = false;

  /** Queues the window, once both flags are set, for who has never topped up. */
  showFirstTopUp() {
    if (!this.is2600 || !this.is29 || UiModel.allMdr.OfflineRevenueMediator?.isShow) return;
    const { systemPrem, user } = Global.model;
    const isOldEnough = user.lv >= gameSetNumber('firstRechargeLv');
    if (isOldEnough && systemPrem.checkIsShowBtn(GameEnum.ID_FIRST_CHARGE))
      AppModule.getInstance().addOpenView(UIEnum.FIRST_CHARGE);
  }
}
