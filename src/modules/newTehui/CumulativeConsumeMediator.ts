import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { Lang } from '../../core/Lang';
import { CumulativePage } from './CumulativePage';
import { CumulativeConsumeRender } from './rows';

const [TEXT_GOLD, TEXT_DAYS, TEXT_HOURS, TEXT_MINUTES] = [1056, 1070, 1071, 1072];

export class CumulativeConsumeMediator extends CumulativePage {
  override get mdrName() {
    return 'CumulativeConsumeMediator';
  }

  protected get total() {
    return `${this._panelVo.totalConsume ?? 0}${Lang.get(TEXT_GOLD)}`;
  }

  protected override initMdr() {
    super.initMdr();
    const ui = this._view;
    ui.list_item.itemRender = CumulativeConsumeRender;
    ui.lb_text1.text = '活动期间已消费：';
    ui.btn_charge.visible = false;
  }

  protected override showHeading() {
    super.showHeading();
    const { endTime } = this;
    if (endTime === undefined) return;
    const left = Math.max(endTime - Global.serverTime, 0);
    const pattern = `d${Lang.get(TEXT_DAYS)}h${Lang.get(TEXT_HOURS)}m${Lang.get(TEXT_MINUTES)}`;
    this._view.lb_time.text = DateUtils.secondsDateFormat(pattern, Math.floor(left / 1000));
  }
}
