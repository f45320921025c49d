import { timer } from '../../../kit/time/Timer';
import { BossFailBaseMediator } from '../../../ui/copy/BossFailBaseMediator';
import { readFailLinks } from '../../../ui/copy/failLinks';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { personalBossOf, resultSeconds } from './personalBossOf';

/** Milliseconds in which the blow that has killed the player opens a revive window. */
const REVIVE_DELAY = 200;

export class PersonalFailMediator extends BossFailBaseMediator {
  override get mdrName() {
    return 'PersonalFailMediator';
  }

  protected override get seconds() {
    return resultSeconds();
  }

  protected override upData() {
    this._view.btn_seek.visible = false;
    timer.once(REVIVE_DELAY, this, this.hideReviveWindows);
  }

  protected override getArray() {
    const { row } = personalBossOf();
    return row && readFailLinks(row.giftKeys, row.icon, row.link);
  }

  private hideReviveWindows() {
    UIManager.hide(UIEnum.RELIVE);
    UIManager.hide(UIEnum.FIELD_BOSS_REVIVE);
  }

  override hide() {
    timer.clear(this, this.hideReviveWindows);
    super.hide();
  }
}
