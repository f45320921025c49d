import { Global } from '../../core/Global';
import { SetType } from '../../core/SetType';
import { CopyBase } from '../../ui/copy/CopyBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

export class ExpTrailCopy extends CopyBase {
  override onExit() {
    super.onExit();
    UIManager.hide(UIEnum.ExpTrailTip);
  }
}

const { keys, state } = SetType;

/** What its monsters drop is picked up by itself, whatever the player has set. */
export class ExpCopy extends ExpTrailCopy {
  override onEnter() {
    super.onEnter();
    const { copy, gameSetting, settings } = Global.model;
    // With the wave of the last stay, none of this one would be announced.
    copy.curMonIndex = copy.monsterkillNum = copy.refreshTime = 0;
    copy.ischangeSet = settings.getData(keys.AUTO_PICK_UP) === state.off;
    if (copy.ischangeSet) gameSetting.setData(keys.AUTO_PICK_UP, state.on, false);
  }

  override onExit() {
    super.onExit();
    const { copy, gameSetting } = Global.model;
    if (copy.ischangeSet) gameSetting.setData(keys.AUTO_PICK_UP, state.off, false);
    copy.ischangeSet = false;
    UIManager.hide(UIEnum.EXP_COPY_COUNT_DOWN);
  }
}
