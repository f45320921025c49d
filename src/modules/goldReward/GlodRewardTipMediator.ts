import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { CloseHandle } from '../../ui/CloseHandle';
import { giveWayToPrompts } from '../../ui/giveWay';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { gap } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { BOUNTY, GlodRewardTipUI } from './GlodRewardTipUI';
import { LINK_ID_BOUNTIES } from './terms';

const TEXT_GO = 2053;
const TEXT_REWARDS = 3818;
/** Left of the buttons at the right edge, and above the prompt to fight back. */
const PLACE = { x: -248, y: mainPlaces.sideGrid.top };

/** The bosses of this map whose bounty is still to be earned. A click on one leads to him. */
export class GlodRewardTipMediator extends UIBase<InstanceType<typeof GlodRewardTipUI>, void> {
  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'GlodRewardTipMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new GlodRewardTipUI());
    new CloseHandle(this, ui.closeBtn);
    ui.goBtn.text = Lang.get(TEXT_REWARDS);
    ui.goBtn.on('click', this, () => Global.model.assist.toLink(LINK_ID_BOUNTIES));
    this.mobileScaleShow(ui);
    LayoutManager.add(ui, 2, 0, PLACE.x, PLACE.y);
  }

  protected override registerN() {
    this.subscribe(EventEnum.GET_GOLD_REWARD_INFO, this.setData);
    giveWayToPrompts(this);
  }

  protected override opened() {
    this.setData();
  }

  override hide() {
    super.hide();
    Global.model.goldRewardProxy.setOrCancelTanHao();
  }

  private setData() {
    const { goldReward, goldRewardProxy, scene } = Global.model;
    const ui = this._view;
    const bosses = goldReward.monsterListKill;
    if (!bosses.length) return this.hide();
    ui.list.renderHandler = (cell, index) => {
      cell.bossName.text = scene.monsterTemps[bosses[index].id].name;
      cell.goTxt.text = Lang.get(TEXT_GO);
    };
    ui.list.clickHandler = (_cell, index) => goldRewardProxy.sendGetYBRewardTaskXY(bosses[index].id);
    ui.list.height = Math.min(bosses.length, BOUNTY.rows) * (BOUNTY.row + gap.tight) - gap.tight;
    ui.list.array = bosses;
    ui.height = BOUNTY.head + ui.list.height + BOUNTY.foot;
    goldRewardProxy.setOrCancelTanHao();
  }
}
