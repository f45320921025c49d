import { CopyBase } from '../../ui/copy/CopyBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

/** A layer of the tower. */
export class EmpyrealCopy extends CopyBase {
  override onEnter() {
    super.onEnter();
    UIManager.show(UIEnum.EMPYREAL_TRACK);
  }

  override onExit() {
    UIManager.hide(UIEnum.EMPYREAL_TRACK);
    super.onExit();
  }
}
