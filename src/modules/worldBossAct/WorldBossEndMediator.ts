import { Global } from '../../core/Global';
import { CopyResultWindow } from '../../ui/copy/CopyResultWindow';
import { RuneTowerVictoryUI } from '../../ui/copy/RuneTowerVictoryUI';

/** The world boss has fallen: the player's place, and what it brings. */
export class WorldBossEndMediator extends CopyResultWindow<InstanceType<typeof RuneTowerVictoryUI>> {
  override get mdrName() {
    return 'WorldBossEndMediator';
  }

  protected makeView() {
    const ui = new RuneTowerVictoryUI();
    ui.btn_combat.visible = false;
    ui.btn_sure.centerX = 0;
    ui.btn_sure.on('click', this, this.hide);
    return ui;
  }

  protected fill() {
    const { myInfo, reward } = Global.model.worldBossAct;
    this._view.lb_text.text = myInfo?.rank
      ? `魔王已伏诛 · 你的伤害排在第${myInfo.rank}名`
      : '魔王已伏诛 · 你未曾出手，没有奖励';
    this._view.list_award.showItems(reward);
  }

  protected override leave() {
    Global.model.copyProxy.reviveOrLeave();
  }
}
