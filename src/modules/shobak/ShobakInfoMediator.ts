import type { SC691_SandCityInfo } from '#proto/sandcity';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { ShobakShowUI } from './ShobakShowUI';
import { ShobakTip, TRANSFER_ID_SHOBAK, TRANSFER_ID_SHOBAK_TREASURE } from './terms';

/** The holders of the castle, the rewards, and the way into the siege. */
export class ShobakInfoMediator extends UIBase<InstanceType<typeof ShobakShowUI>> {
  /** The guild that holds the castle; nothing until the server has told it to this showing. */
  private _holderId: string | undefined;

  override get mdrName() {
    return 'ShobakInfoMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new ShobakShowUI());
    ui.lb_rules.text = Global.model.tips.getModuleFuncTip(ShobakTip.RULES)?.replaceAll('\\n', '\n') ?? '';
    ui.box_help.on('click', this, () => this.showRules(true));
    ui.btn_fanhui.on('click', this, () => this.showRules(false));
    ui.enter_btn.on('click', this, this.enter);
    ui.btn_treasure.on('click', this, this.enterTreasury);
  }

  protected override registerN() {
    this.subscribe(EventEnum.SHOBAK_SHOW_INFO, this.showHolders);
    this.subscribe(EventEnum.SHOBAK_REWARD_INFO, this.showRewards);
  }

  protected override opened() {
    const { shobakProxy } = Global.model;
    this._holderId = undefined;
    shobakProxy.sendShobakShowInfo();
    shobakProxy.SandCityRewardInfoRqst();
    this.showRules(false);
    this.showRewards(0);
  }

  private showRules(isShown: boolean) {
    this._view.box_info.visible = !isShown;
    this._view.box_rule.visible = isShown;
  }

  private showRewards(rowId: number) {
    const { list_1, list_2, list_3 } = this._view;
    const rewards = Global.model.shobak.rewardsOf(rowId);
    [list_1, list_2, list_3].forEach((list, i) => list.showItems(rewards[i] ?? ''));
  }

  private showHolders({ familyId, familyName, playerData }: SC691_SandCityInfo) {
    const ui = this._view;
    this._holderId = familyId;
    const holders = playerData.toSorted((a, b) => a.pos - b.pos);
    ui.lb_holder.text = familyName;
    ui.lb_startTime.text = Global.model.shobak.whenFought;
    [ui.slot1, ui.slot2, ui.slot3, ui.slot4, ui.slot5].forEach((slot, i) => slot.show(holders[i]));
  }

  private enter() {
    const { scene, shobak, tips, user } = Global.model;
    // He looks at it in the siege itself.
    if (scene.isInShobak) UIManager.hide(UIEnum.SHOBAK_SHOW);
    else if (!shobak.nowShobakHuodong) tips.showTip(ShobakTip.CLOSED);
    else if (!user.data.commonData.familyId) {
      tips.showTip(ShobakTip.NO_GUILD);
      UIManager.show(UIEnum.FAMILYNOIN);
    } else transfer(TRANSFER_ID_SHOBAK);
  }

  private enterTreasury() {
    const { tips, user } = Global.model;
    if (this._holderId === undefined) return;
    if (this._holderId && this._holderId === user.data.commonData.familyId)
      transfer(TRANSFER_ID_SHOBAK_TREASURE);
    else tips.showTip(ShobakTip.NOT_A_HOLDER);
  }
}

/** The realm may refuse: the window goes with the map. */
const transfer = (id: string) => void SceneProxy.instance.sendSwitchMapFree(id);
