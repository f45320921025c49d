/*
 * Supplies the window for a lost layer with its countdown and its links, both read from the
 * tower's tables; the base class does the rest.
 */
import { Global } from '../../core/Global';
import { SECOND } from '../../core/timeUnits';
import { BossFailBaseMediator } from '../../ui/copy/BossFailBaseMediator';
import { readFailLinks } from '../../ui/copy/failLinks';

/** A layer of the rune tower is lost. Its tracker shows this by class. */
export class CopyFaileMediator extends BossFailBaseMediator {
  override get mdrName() {
    return 'CopyFaileMediator';
  }

  /**
   * A missing setting gives NaN, which is falsy like 0, so the base's seconds apply.
   */
  protected override get seconds() {
    return Number(Global.model.runeTower.runecontent.outTime?.content) / SECOND || super.seconds;
  }

  protected override upData() {
    this._view.btn_seek.visible = false;
  }

  /**
   * Undefined when the current layer has no row.
   */
  protected override getArray() {
    const { runeTower } = Global.model;
    const layer = runeTower.runeinfo[runeTower.currentchallenge];
    return layer && readFailLinks(layer.failgiftkey, layer.failgifticon, layer.failygiftlink);
  }
}
