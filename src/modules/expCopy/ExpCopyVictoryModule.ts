import { TEXT_SECONDS } from '../../core/commonWords';
import { DateUtils } from '../../core/helpers/DateUtils';
import { Lang } from '../../core/Lang';
import { SECOND } from '../../core/timeUnits';
import { CopyResultWindow } from '../../ui/copy/CopyResultWindow';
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
    ui.img_title.skin = 'ExpTrailSettle/slsj.png';
    ui.btn_free.on('click', this, this.hide);
    return ui;
  }

  protected override fill([stayTime, exp, levels]: ExpResult) {
    const ui = this._view;
    ui.lb_time.text = stayTime ? DateUtils.countDownFormat1(Math.floor(stayTime / SECOND)) : '0';
    ui.fc_getValue.text = String(exp);
    ui.fc_addLv.text = String(levels);
  }

  protected override showSeconds(seconds: number) {
    this._view.lb_CountDown.text = seconds + Lang.get(TEXT_SECONDS);
  }
}
