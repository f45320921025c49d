import { Global } from '../../core/Global';
import { VictoryWindow } from '../../ui/copy/VictoryWindow';

/** The player has come to the top of the tower. */
export class DemonTowerEndMediator extends VictoryWindow {
  override get mdrName() {
    return 'DemonTowerEndMediator';
  }

  protected fill() {
    this._view.lb_text.text = '登顶九层妖塔';
    this._view.list_award.showItems(Global.model.demonTower.row?.rewardMagicAtt ?? '');
  }
}
