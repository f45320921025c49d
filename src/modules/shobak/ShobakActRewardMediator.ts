import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { UIBase } from '../../ui/UIBase';
import { SiegeHegemonyUI } from './SiegeHegemonyUI';
import { SiegeReward } from './terms';

export class ShobakActRewardMediator extends UIBase<InstanceType<typeof SiegeHegemonyUI>> {
  override get mdrName() {
    return 'ShobakActRewardMediator';
  }

  protected override initMdr() {
    this._view = new SiegeHegemonyUI();
  }

  protected override registerN() {
    this.subscribe(EventEnum.SHOBAK_REWARD_INFO, this.showRewards);
  }

  protected override opened() {
    this._view.lb_time.text = Global.model.shobak.nextShobakTime;
    Global.model.shobakProxy.SandCityRewardInfoRqst();
    this.showRewards(0, SiegeReward.NONE, SiegeReward.NONE);
  }

  private showRewards(rowId: number, claimable: number, claimed: number) {
    this._view.list_join.array = Global.model.shobak
      .rewardsOf(rowId)
      .map((data, i) => ({ index: i + 1, data, status: claimable === i + 1, isClaimed: claimed === i + 1 }));
  }
}
