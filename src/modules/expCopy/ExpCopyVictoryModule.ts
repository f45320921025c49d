/*
 * Fills the result window of the experience dungeon from the parameters it was shown with. Whether
 * the stay was won is not among them: it is worked out from the kills in the model, which must
 * therefore still be those of this stay.
 */
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { SECOND } from '../../core/timeUnits';
import { CopyResultWindow } from '../../ui/copy/CopyResultWindow';
import { resultLooks } from '../../ui/copy/resultFrame';
import { ExpTrailSettleUI } from './ExpTrailSettleUI';

/** The stay is in milliseconds. Only the trial spends points. */
export type ExpResult = readonly [stayTime: number, exp: number, levels: number, points?: number];

/** The end of the experience dungeon. */
export class ExpCopyVictoryModule extends CopyResultWindow<InstanceType<typeof ExpTrailSettleUI>, ExpResult> {
  override get mdrName() {
    return 'ExpCopyVictoryModule';
  }

  protected override makeView() {
    const ui = new ExpTrailSettleUI();
    ui.btn_free.on('click', this, this.hide);
    return ui;
  }

  /** Time may have run out before the last had fallen. */
  protected get isWon(): boolean {
    const { expCopy } = Global.model;
    // A constant without a number gives NaN, and the comparison is then false: the stay counts as
    // lost.
    return expCopy.monsterkillNum >= parseInt(expCopy.getexpConstantByKey('successNum'));
  }

  /**
   * The points are left out here, so their line stays hidden as the layout made it.
   */
  protected override fill([stayTime, exp, levels]: ExpResult) {
    const ui = this._view;
    const { won, lost } = resultLooks;
    ui.img_bg.skin = this.isWon ? won.ground : lost.ground;
    ui.img_title.skin = this.isWon ? 'ExpTrailSettle/slsj.png' : lost.title;
    // 154000 milliseconds become 154 seconds before they are formatted; a stay of 0 is shown as a
    // plain 0.
    ui.lb_time.text = stayTime ? DateUtils.countDownFormat1(Math.floor(stayTime / SECOND)) : '0';
    ui.fc_getValue.text = String(exp);
    ui.fc_addLv.text = String(levels);
  }
}
