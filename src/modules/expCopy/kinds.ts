import { Global } from '../../core/Global';
import { CopyBase } from '../../ui/copy/CopyBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

export class ExpTrailCopy extends CopyBase {
  override onExit() {
    super.onExit();
    UIManager.hide(UIEnum.ExpTrailTip);
  }
}

export class ExpCopy extends ExpTrailCopy {
  /** With the wave of the last stay, none of this one would be announced. */
  override onEnter() {
    super.onEnter();
    const { copy } = Global.model;
    copy.curMonIndex = copy.monsterkillNum = copy.refreshTime = 0;
  }

  override onExit() {
    super.onExit();
    UIManager.hide(UIEnum.EXP_COPY_COUNT_DOWN);
  }
}
