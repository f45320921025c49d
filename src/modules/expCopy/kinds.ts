import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { SetType } from '../../core/SetType';
import { SECOND } from '../../core/timeUnits';
import { CopyBase } from '../../ui/copy/CopyBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { EXP_COPY_COUNT_DOWN, EXP_COPY_VICTORY, ExpTrailTip, WAVE_WARNING } from './terms';

const { keys, state } = SetType;
const HALL_PAGE = 1;
/** Says what becomes of the points that are left. */
const TIP_LEAVE_TRAIL = 796;

/** In both a hint names the bonus that he lacks. */
class WithBonuses extends CopyBase {
  override onExit() {
    super.onExit();
    UIManager.hide(ExpTrailTip);
  }
}

export class ExpTrailCopy extends WithBonuses {
  protected override readonly leaveTip = TIP_LEAVE_TRAIL;
}

/** What its monsters drop is picked up by itself, whatever the player has set. */
export class ExpCopy extends WithBonuses {
  protected override readonly lootTime = 2 * SECOND;
  protected override readonly resultWindow = EXP_COPY_VICTORY;
  private _stayTime = 0;

  protected override registerN() {
    super.registerN();
    this.subscribe(EventEnum.TRIAL_COPY_EXP_RESULT, ({ stayTime }) => {
      this._stayTime = stayTime;
      this.showResult();
    });
  }

  protected override onShowResult() {
    const { refreshTime, levelsGained } = Global.model.expCopy;
    UIManager.show(this.resultWindow, [this._stayTime, refreshTime, levelsGained]);
  }

  override onEnter() {
    super.onEnter();
    const { copy, expCopy, gameSetting, settings } = Global.model;
    // With the wave of the last stay, none of this one would be announced.
    copy.setWave(0);
    expCopy.monsterkillNum = expCopy.refreshTime = 0;
    expCopy.ischangeSet = settings.getData(keys.AUTO_PICK_UP) === state.off;
    if (expCopy.ischangeSet) gameSetting.setData(keys.AUTO_PICK_UP, state.on, false);
  }

  override onExit() {
    super.onExit();
    const { expCopy, gameSetting } = Global.model;
    if (expCopy.ischangeSet) gameSetting.setData(keys.AUTO_PICK_UP, state.off, false);
    expCopy.ischangeSet = false;
    UIManager.hide(EXP_COPY_COUNT_DOWN);
  }

  override onWave(wave: number) {
    if (wave > Global.model.copy.curMonIndex) UIManager.show(EXP_COPY_COUNT_DOWN, [WAVE_WARNING]);
  }

  /** Not after one that was finished. */
  override reopenEntrance() {
    if (!Global.model.expCopy.isActive) UIManager.jumpPage(UIEnum.COPY_HALL, HALL_PAGE);
  }
}
