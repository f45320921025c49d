import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { CopyResultWindow } from '../../../ui/copy/CopyResultWindow';
import { RuneTowerVictoryUI } from '../../../ui/copy/RuneTowerVictoryUI';
import { personalBossOf, resultSeconds } from './personalBossOf';

const TEXT_WON = 3608;

export class PersonalRewardMediator extends CopyResultWindow<InstanceType<typeof RuneTowerVictoryUI>> {
  override get mdrName() {
    return 'PersonalRewardMediator';
  }

  protected override get seconds() {
    return resultSeconds();
  }

  protected makeView() {
    const ui = new RuneTowerVictoryUI();
    ui.btn_combat.visible = false;
    ui.btn_sure.centerX = 0;
    ui.btn_sure.on('click', this, this.hide);
    return ui;
  }

  protected fill() {
    this._view.list_award.showItems(Global.model.battleBoss.personalBossReward.join(';'));
    this._view.lb_text.text = Lang.get(TEXT_WON, personalBossOf().name);
  }
}
