/*
 * Sets up a window with four fixed pages that opens on the first. Each time it has opened, it asks
 * the server what can be claimed, and the answer reaches `OpenActivityModel` through the proxy.
 */
import { Global } from '../../core/Global';
import { ActivityModule } from '../../ui/activity/ActivityModule';
import { MainId } from '../../ui/activity/terms';
import { lentPage } from '../../ui/windows';
import { OPEN_ACTIVITY } from './terms';

/** The offers of a new server. */
export class OpenActivityModule extends ActivityModule {
  protected override readonly pages = [
    async () => (await import('./NewActivityLoginAwardMediator')).NewActivityLoginAwardMediator,
    lentPage('PetLimitBuyMediator'),
    lentPage('CumulativeConsumeMediator'),
    lentPage('CumulativeChargeMediator'),
  ];
  /**
   * Matched to `pages` by index, so both lists must change together: `MainId.CONSUME` at 2 belongs
   * to `CumulativeConsumeMediator`.
   */
  protected override readonly choices = [
    Global.model.tabBase.tbMainActivityData[MainId.LOGIN],
    undefined,
    MainId.CONSUME,
    MainId.CHARGE,
  ];
  protected override readonly keepsLateJump = true;

  protected override get firstPage(): number {
    return 0;
  }

  protected override opened() {
    const { openActivityProxy } = Global.model;
    this.inquire(() => openActivityProxy.canRewardIdsRqst(OPEN_ACTIVITY));
  }
}
