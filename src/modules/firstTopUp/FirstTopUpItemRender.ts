import { Global } from '../../core/Global';
import { box, image, label, view } from '../../kit/display/layout';
import { color, text } from '../../ui/theme';
import { UIHelper } from '../../ui/UIHelper';
import { ClaimStatus } from '../../ui/widgets/ClaimButton';
import type { FirstTopUpVo } from './tables';

export const daySize = { width: 104, height: 72 } as const;

const tag = { ...text.hint, y: 42, width: daySize.width, align: 'center' } as const;

const FirstTopUpItemUI = view(
  'ui.modules.FirstTopUp.FirstTopUpItemUI',
  box(daySize, [
    image({ name: 'dayselectBtn', skin: 'Common/row.png', ...daySize }),
    label({ name: 'lb_day', ...text.heading, y: 12, width: daySize.width, align: 'center' }),
    label({ name: 'imgCur', ...tag, color: color.urgent, text: '今日' }),
    label({ name: 'imgHas', ...tag, color: color.enough, text: '已领取' }),
    label({ name: 'imgOverdue', ...tag, text: '已错过' }),
  ]),
);

/** A day of the strip. */
export class FirstTopUpItemRender extends FirstTopUpItemUI {
  private _row: FirstTopUpVo | undefined;

  get dataSource(): FirstTopUpVo | undefined {
    return this._row;
  }
  set dataSource(row: FirstTopUpVo | undefined) {
    this._row = row;
    this.visible = !!row;
    if (!row) return;
    const { CLAIMABLE, CLAIMED, RUNNING } = ClaimStatus;
    const { curDay, status, payStatus } = Global.model.firstTopUp;
    const { days } = row;
    const [free, extra] = [status[days - 1], payStatus[days - 1]];
    this.lb_day.text = `第${days}天`;
    this.imgCur.visible = days === curDay;
    // Its free gift waits for him, however late he comes.
    this.imgOverdue.visible = days < curDay && free === CLAIMED && extra === RUNNING;
    this.imgHas.visible = days < curDay && free === CLAIMED && extra === CLAIMED;
    UIHelper.showBtnRedPoint(this, extra === CLAIMABLE && free !== CLAIMABLE && days <= curDay);
  }

  markShown(day: number) {
    const isShown = this._row?.days === day;
    this.dayselectBtn.skin = isShown ? 'Common/rowLight.png' : 'Common/row.png';
    this.lb_day.color = isShown ? color.bright : color.caption;
  }
}
