import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';

/** The bounties on bosses. A jump may name the bounty to show, from 1. */
export class GoldRewardModule extends UIModule {
  protected override readonly pages = [async () => (await import('./GoldRewardMediator')).GoldRewardMediator];

  override jump(page: number, params?: unknown) {
    const { goldReward, newTehui } = Global.model;
    const place = Number([params].flat()[0]);
    if (!this.isShow) goldReward.curSubType = Number.isNaN(place) ? newTehui.curTrySubIndex : place - 1;
    super.jump(page, params);
  }
}
