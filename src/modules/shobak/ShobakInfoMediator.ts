import type { SC691_SandCityInfo } from '#proto/sandcity';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { ShobakShowUI } from './ShobakShowUI';
import { ShobakTip } from './terms';

const TEXT_NEXT_SIEGE = 3860;

/** The holders of the castle, the rewards, and the way into the siege. */
export class ShobakInfoMediator extends UIBase<InstanceType<typeof ShobakShowUI>> {
  override get mdrName() {
    return 'ShobakInfoMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new ShobakShowUI());
    ui.box_help.on('click', this, () => this.showRules(true));
    ui.btn_fanhui.on('click', this, () => this.showRules(false));
    ui.enter_btn.on('click', this, this.enter);
  }

  protected override registerN() {
    this.subscribe(EventEnum.SHOBAK_SHOW_INFO, this.showHolders);
    this.subscribe(EventEnum.SHOBAK_REWARD_INFO, this.showRewards);
  }

  protected override opened() {
    const { shobakProxy } = Global.model;
    shobakProxy.sendShobakShowInfo();
    shobakProxy.SandCityRewardInfoRqst();
    this.showRules(false);
    this.showRewards(-1);
  }

  private showRules(isShown: boolean) {
    this._view.box_info.visible = !isShown;
    this._view.box_rule.visible = isShown;
  }

  private showRewards(rowId: number) {
    const { list_1, list_2, list_3 } = this._view;
    const rewards = Global.model.shobak.rewardsOf(rowId < 0 ? undefined : rowId);
    [list_1, list_2, list_3].forEach((list, i) => list.showItems(rewards[i] ?? ''));
  }

  private showHolders({ familyName, playerData }: SC691_SandCityInfo) {
    const ui = this._view;
    const holders = playerData.toSorted((a, b) => a.pos - b.pos);
    ui.lb_holder.text = familyName;
    ui.lb_startTime.text = Lang.get(TEXT_NEXT_SIEGE) + Global.model.daily.nextShobakTime;
    [ui.slot1, ui.slot2, ui.slot3, ui.slot4, ui.slot5].forEach((slot, i) => slot.show(holders[i]));
  }

  private enter() {
    const { daily, tips } = Global.model;
    if (!daily.nowShobakHuodong) tips.showTip(ShobakTip.CLOSED);
    else if (SceneProxy.instance.sendSwitchMapFree(GameEnum.TRANSFER_ID_SHOBAK))
      UIManager.hide(UIEnum.SHOBAK_SHOW);
  }
}
