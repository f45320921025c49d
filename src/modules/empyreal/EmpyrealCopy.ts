/*
 * Ties the tower's track window to a layer: shown after the base class enters, hidden before it
 * leaves.
 */
import { CopyBase } from '../../ui/copy/CopyBase';
import { UIManager } from '../../ui/UIManager';
import { EMPYREAL_TRACK } from './terms';

/** A layer of the tower. */
export class EmpyrealCopy extends CopyBase {
  override onEnter() {
    super.onEnter();
    UIManager.show(EMPYREAL_TRACK);
  }

  override onExit() {
    UIManager.hide(EMPYREAL_TRACK);
    super.onExit();
  }
}
