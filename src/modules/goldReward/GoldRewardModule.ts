import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';

/** The bounties on bosses. A jump may name the bounty to show, from 1. */
export class GoldRewardModule extends UIModule {
  protected override readonly pages = [async () => (await import('./GoldRewardMediator')).GoldRewardMediator];

  override jump(page: number, params?: unknown) {
    if (!this.isShow) Global.model.goldReward.curSubType = (Number([params].flat()[0]) || 0) - 1;
    super.jump(page, params);
  }
}
