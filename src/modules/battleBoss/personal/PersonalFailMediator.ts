/*
 * Fits the shared defeat window to a solo boss: its seconds come from a setting, its offers from
 * the current map's boss row, and without a row there are none.
 */
import { BossFailBaseMediator } from '../../../ui/copy/BossFailBaseMediator';
import { readFailLinks } from '../../../ui/copy/failLinks';
import { personalBossOf, resultSeconds } from './personalBossOf';

export class PersonalFailMediator extends BossFailBaseMediator {
  override get mdrName() {
    return 'PersonalFailMediator';
  }

  protected override get seconds() {
    return resultSeconds();
  }

  protected override upData() {
    this._view.btn_seek.visible = false;
  }

  protected override getArray() {
    const { row } = personalBossOf();
    return row && readFailLinks(row.giftKeys, row.icon, row.link);
  }
}
