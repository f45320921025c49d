/*
 * Fits the shared victory window to a solo boss: the rewards kept in the boss model are joined
 * with ";" for the list, and the current map gives the boss's name.
 */
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { VictoryWindow } from '../../../ui/copy/VictoryWindow';
import { personalBossOf, resultSeconds } from './personalBossOf';

const TEXT_WON = 3608;

export class PersonalRewardMediator extends VictoryWindow {
  override get mdrName() {
    return 'PersonalRewardMediator';
  }

  protected override get seconds() {
    return resultSeconds();
  }

  protected fill() {
    this._view.list_award.showItems(Global.model.battleBoss.personalBossReward.join(';'));
    this._view.lb_text.text = Lang.get(TEXT_WON, personalBossOf().name);
  }
}
