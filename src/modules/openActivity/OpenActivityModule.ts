import { Global } from '../../core/Global';
import { ActivityModule } from '../../ui/activity/ActivityModule';
import { MainId } from '../../ui/activity/terms';
import { lentPage } from '../../ui/windows';
import { OPEN_ACTIVITY, GENIUS_LEASE } from './terms';

/** The offers of a new server. */
export class OpenActivityModule extends ActivityModule {
  protected override readonly pages = [
    async () => (await import('./NewActivityLoginAwardMediator')).NewActivityLoginAwardMediator,
    async () => (await import('../petLimit/PetLimitBuyMediator')).PetLimitBuyMediator,
    lentPage('CumulativeConsumeMediator'),
    lentPage('CumulativeChargeMediator'),
  ];
  protected override readonly choices = [
    Global.model.tabBase.tbMainActivityData[MainId.LOGIN],
    undefined,
    MainId.CONSUME,
    MainId.CHARGE,
  ];
  protected override readonly keepsLateJump = true;

  override jump(page: number, params?: unknown) {
    if (params) Global.model.openActivity.curSubType = Number([params].flat()[0]) - 1;
    super.jump(page, params);
  }

  protected override get firstPage(): number {
    return 0;
  }

  protected override opened() {
    const { systemPrem, openActivity, openActivityProxy } = Global.model;
    systemPrem.setSysBtn(GENIUS_LEASE, !openActivity.hasGeniusLease);
    this.inquire(() => openActivityProxy.canRewardIdsRqst(OPEN_ACTIVITY));
  }
}
