import { TEXT_VACANT } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { Lang } from '../../core/Lang';
import { CopyTracker } from '../../ui/copy/CopyTracker';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { CountDownTimer } from '../../ui/widgets/CountDownTimer';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { ShobakTrackUI } from './ShobakTrackUI';
import { ShobakTip } from './terms';

/** A siege is no dungeon run: its news come by 692, and its end is the activity's. */
export class ShobakTrackMediator extends CopyTracker<InstanceType<typeof ShobakTrackUI>> {
  private _protection!: CountDownTimer;

  override get mdrName() {
    return 'ShobakTrackMediator';
  }

  protected makeView() {
    const ui = new ShobakTrackUI();
    new HelpNotesHandle(ui.btn_help, ShobakTip.RULES);
    this._protection = new CountDownTimer(ui, (left) => (ui.lb_time1.text = DateUtils.countDownFormat(left)));
    return ui;
  }

  protected override registerN() {
    this.subscribe(EventEnum.SHOBAK_TRACK_INFO, this.refresh);
  }

  protected override opened() {
    const siege = Global.model.shobak.nowShobakHuodong;
    if (siege) this._view.lb_time.until(siege.closeTime);
    this.refresh();
  }

  protected override refresh() {
    const ui = this._view;
    const info = Global.model.shobak.activityInfo;
    if (!info) return;
    ui.lb_gang.text = info.familyName || Lang.get(TEXT_VACANT);
    ui.lb_exp.text = String(info.totalScore);
    ui.lb_weiwang.text = String(info.totalGold);
    if (info.robCdTime > 0) return this._protection.until(info.robCdTime);
    this._protection.stop();
    ui.lb_time1.text = '未刷新';
  }

  protected override onBack() {
    SceneProxy.instance.realSendSwitchMap('');
  }
}
